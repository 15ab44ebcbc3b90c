#pragma once
#include "game/card/GoodsHead.h"
#include "game/effects/BaseEffect.h"
#include "game/goods/ArmyVo.h"

struct BattleActionItemUi {
  static constexpr float width = 96, height = 123;
  static constexpr LabelStyle nameLook{.align = Align::Middle, .color = ColorUtils::WHITE, .size = 20, .down = Align::End};

  Sprite& at;
  Image& background = at.add(UITools::createImage("battle/action/army_item_bg"));
  GoodsHead& head = at.add(UITools::createHead({.x = 5, .y = 5, .w = 86}, {.showName = false}));
  Image& atkImage = at.add(UITools::createImage("battle/action/atk_image", {.x = -10, .y = -10}));
  Image& flame = at.add(UITools::createImage("battle/action/can_skill", {.x = -8, .y = -12, .w = 112, .h = 138}));
  GameText& name = at.add(UITools::createTxt("", {.x = 2, .y = 74}, nameLook));
  Sprite& effects = at.add(make<Sprite>());
  Image& deathBg = at.add(UITools::createImage("battle/action/deatf_bg"));
  Image& death = at.add(UITools::createImage("battle/action/deatf", {.y = 34}));
  Image& alliance = at.add(UITools::createImage("battle/action/alliance_bg", {.x = 66, .y = -4}));
};

// One of the own heroes: whether it's his turn, and whether he can let his fury go.
class BattleActionItem : public SpriteButton {
 public:
  explicit BattleActionItem(const Ref<ArmyVo>& unit);
  const ArmyVo& unit() const { return *unit_; }
  bool toSkill() const { return queued_; }
  void setShownAt(float scale);  // his name can be read, however small he is
  void furyChange();
  void setToSkill();  // the server has accepted his skill: it comes with his next turn
  void setIsSellArmy(bool isTurn);
  void armyDeath();  // he is struck out, and goes
  void touch(Touch& touch) override;
  const char* kind() const override { return "BattleActionItem"; }

 protected:
  void clicked(const ButtonEvent& event) override;
  void removedFromStage() override;

 private:
  bool canToSkill() const;
  void burst();
  void effectsEnd();

  const Ref<ArmyVo> unit_;
  BattleActionItemUi ui_{*this};
  Tween pulse_;
  Ref<BaseEffect> charging_, burst_;
  bool isTurn_ = false, queued_ = false;
};
