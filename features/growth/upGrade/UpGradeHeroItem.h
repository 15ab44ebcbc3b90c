#pragma once
#include "game/card/GoodsHead.h"
#include "game/effects/BaseEffect.h"

// A place for a hero who is to be devoured: he stands there, or a sign that somebody may.
class UpGradeHeroItem : public Sprite {
 public:
  static constexpr float side = 74;
  UpGradeHeroItem();
  void update(const Ref<GoodsItemVo>& hero);  // null: nobody
  void playEffect();                          // he goes up in light
  void clear();
  const Ref<GoodsItemVo>& itemVo() const { return hero_; }
  Action<> onClick;
  const char* kind() const override { return "UpGradeHeroItem"; }

 private:
  BitmapButton& add_ = add(UITools::createBitmapButton("heroUpGrade/chooseBg", {.w = side, .h = side}));
  GoodsHead& head_ = add(UITools::createHead({.w = side}));
  Ref<GoodsItemVo> hero_;
  Ref<BaseEffect> effect_;
};
