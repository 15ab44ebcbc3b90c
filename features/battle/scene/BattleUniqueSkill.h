#pragma once
#include "game/card/HeadImage.h"
#include "game/core/GameManager.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/goods/ArmyVo.h"
#include "game/tables/Goods.h"
#include "game/ui/UITools.h"
#include "game/window/BaseWindow.h"

// A hero lets his fury go: the battle darkens, his card comes in from his side, and what he does is told in large letters.
class BattleUniqueSkill : public BaseSprite {
 public:
  BattleUniqueSkill(const ArmyVo& hero, const SkillRow& skill, Callback<> complete);  // complete: in any case, unless disposed
  void dispose() override;
  const char* kind() const override { return "BattleUniqueSkill"; }

 private:
  void comeIn();
  void flash();
  void goOut();
  void end();

  const bool left_;
  const float screen_ = GameManager::viewRect.w;
  Sprite& holder_;
  ParticleEffectNew& light_;
  BigCardImage& card_;
  Sprite& words_;
  TimerManager timer_;
  Callback<> complete_;
};
