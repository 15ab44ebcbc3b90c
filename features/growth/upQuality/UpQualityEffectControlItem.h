#pragma once
#include <vector>

#include "game/effects/ParticleEffectNew.h"
#include "runtime/motion/Tween.h"

// Stars fly to the one that is being lit; the lord rises in a burst of light. Nothing of it outlasts clear().
class UpQualityEffectControlItem : public Sprite {
 public:
  void playUpQualitySuccess(int starNum, Point from, Point to, Callback<> onFlyComplete, Callback<> onComplete);
  void playUpQualitySuccess2(Point at, Callback<> onComplete);
  void clear();
  const char* kind() const override { return "UpQualityEffectControlItem"; }

 private:
  ParticleEffectNew& idleStar();
  void putAway();  // the stars and their light
  void play(Ref<ParticleEffectNew>& burst, const char* name, Point at, Callback<> onComplete);

  std::vector<Ref<ParticleEffectNew>> stars_;  // those that fly are on the layer
  Ref<ParticleEffectNew> lighting_, rise_;
  Tween landing_;
};
