#pragma once
#include <functional>

#include "game/effects/ParticleLayerPlayManager.h"
#include "runtime/core/Action.h"
#include "runtime/display/Sprite.h"

// Plays the layers of one effect, pass after pass, and says when the play has ended. Whoever hears of it stops the player.
class ParticlePlayEffect : public Sprite {
 public:
  using Textures = std::function<Ref<Texture>(const std::string& name)>;

  Action<> onEnd;

  void init(const ParticlePlayVo& playVo, const Textures& getTexture);  // once, before the first play
  void replay(std::optional<ParticleMoveVo> move);                      // from the beginning
  void stop();

  // Off the stage a player that follows it freezes and costs nothing.
  void addToStage();
  void removeToStage();
  const char* kind() const override { return "ParticlePlayEffect"; }

 private:
  void nextPlay();
  void step(Seconds passed);
  bool isOver(bool passOver);

  std::vector<Ref<ParticleLayerPlayManager>> layers_;
  ParticleLayerPlayManager::Move move_;
  bool isBuilt_ = false, isCount_ = false;
  double length_ = 0;  // seconds or passes; 0: without end
  double clock_ = 0;
  int passes_ = 0;
};
