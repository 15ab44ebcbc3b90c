#pragma once
#include "game/assets/BaseAssetManager.h"
#include "game/effects/ParticlePlayEffect.h"

// A particle effect by its name in the particle data. Place it, add it and call createParticle(), again for each further play.
// The end of a play is told exactly once, also when the effect, its data or a picture is missing.
//   effect_ = &add(make<ParticleEffectNew>(ParticleType::ICON_FLY_20018));
//   effect_->createParticle({this, &Panel::landed}, ParticleMoveVo{.targetList = {counter}, .speed = 5});
class ParticleEffectNew : public Sprite {
 public:
  // With `isAutoManager` it freezes while it is off the stage, as in a pool.
  explicit ParticleEffectNew(std::string particleName, bool isAutoManager = false);
  const std::string& particleName() const { return particleName_; }

  void createParticle(Callback<> complete = {}, std::optional<ParticleMoveVo> move = {});  // replaces the call of a running play
  void stop();   // particles in flight live out their lives
  void clear();  // at once
  void dispose();
  const char* kind() const override { return "ParticleEffectNew"; }

 protected:
  void addedToStage() override;
  void removedFromStage() override;

 private:
  void readData();
  void onLoaded();
  void start();
  void onPlayEnd();

  const std::string particleName_;
  const bool isAutoManager_, isSkill_;
  bool isLoaded_;
  Ref<BaseAssetManager> textures_;  // its own, but for skills: these share what is resident
  ParticlePlayVo playVo_;
  Ref<ParticlePlayEffect> player_;
  Callback<> complete_;
  std::optional<ParticleMoveVo> move_;
};
