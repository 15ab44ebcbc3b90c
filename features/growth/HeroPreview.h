#pragma once
#include "game/goods/GoodsItemVo.h"

// A hero at certain levels.
struct HeroStage {
  int32_t id = 0, lev = 0, extLev = 0, subTroop = 0, starLev = 0;
  static HeroStage of(const GoodsItemVo& hero) { return {hero.id, hero.lev(), hero.extLev, hero.subTroop(), hero.starLev}; }
  bool operator==(const HeroStage&) const = default;
};

// A hero as a step will make him, worked out by the server. Every screen hears each answer; this takes only its own.
//   HeroStage next = HeroStage::of(*hero);
//   ++next.starLev;
//   preview_.ask(*hero, next);  // then, at MilitaryMsg::REQUEST_MILITARY_ATTR and whenever the screen is drawn: preview_.hero()
class HeroPreview {
 public:
  void ask(const GoodsItemVo& hero, const HeroStage& next);
  bool recall(const GoodsItemVo& hero, const HeroStage& next);  // the last one asked for, if it is he
  const Ref<GoodsItemVo>& hero();                               // null until he has come
  void forget() { *this = {}; }

 private:
  HeroStage wanted_;
  std::string name_;
  Ref<GoodsItemVo> hero_;
};
