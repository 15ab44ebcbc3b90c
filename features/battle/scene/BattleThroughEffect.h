#pragma once
#include "game/core/GameManager.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/window/BaseWindow.h"

// Before a fight at a gate or on a floor of the tower: two bands close, and between them stands which one it is.
class BattleThroughEffect : public BaseSprite {
 public:
  BattleThroughEffect(const char* banner, int level, Callback<> complete);
  void dispose() override;

 private:
  Ref<Sprite> plate(int level) const;
  void showPlate();
  void burst();
  void part();
  void end();

  const float width_ = GameManager::viewRect.w, half_ = std::floor(GameManager::viewRect.h / 2);
  Sprite& upper_ = add(make<Sprite>());
  Sprite& lower_ = add(make<Sprite>());
  Ref<Sprite> plate_;
  Ref<ParticleEffectNew> burst_;
  TimerManager timer_;
  Callback<> complete_;
};
