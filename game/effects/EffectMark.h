#pragma once
#include "game/assets/HeadAssetManager.h"
#include "game/effects/BaseEffect.h"
#include "runtime/display/Sprite.h"

// A clip that runs for as long as something is so: blades over a fight, a letter over who has written.
class EffectMark : public Sprite {
 public:
  EffectMark(std::string effect, Milliseconds delay, BaseAssetManager& assets = HeadAssetManager::instance());
  void show(bool show);
  bool isShown() const { return static_cast<bool>(clip_); }

 private:
  const std::string effect_;
  const Milliseconds delay_;
  BaseAssetManager& assets_;
  Ref<BaseEffect> clip_;
};
