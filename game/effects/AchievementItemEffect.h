#pragma once
#include "game/effects/ParticleEffectNew.h"
#include "game/effects/ParticleType.h"
#include "runtime/core/Action.h"

// The glow over a row whose reward has just been claimed.
//   glow_.callBack = [this] { showNext(); };
//   glow_.start(430);
class AchievementItemEffect : public Sprite {
 public:
  Action<> callBack;  // when a run ends by itself

  void start(float endX) {
    if (!effect_) effect_ = make<ParticleEffectNew>(ParticleType::ACHIEVE_20004);
    effect_->moveTo(endX, 30);
    add(effect_);
    effect_->createParticle({this, &AchievementItemEffect::ended});
  }
  void clear() {
    if (effect_) effect_->clear(), effect_->removeFromParent();
  }
  const char* kind() const override { return "AchievementItemEffect"; }

 private:
  void ended() {
    clear();
    callBack();
  }
  Ref<ParticleEffectNew> effect_;
};
