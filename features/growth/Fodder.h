#pragma once
#include "game/card/HeroCardItem.h"

// A hero who could be given up for another. The mark is his own: the cards of a list pass from hero to hero.
struct Fodder : Object {
  explicit Fodder(Ref<GoodsItemVo> hero) : hero(std::move(hero)) {}
  const Ref<GoodsItemVo> hero;
  bool isSelect = false;
};
using FodderList = std::vector<Ref<Fodder>>;

class FodderItem : public HeroCardItem {
  void update() override {
    const Ref<Fodder> fodder = data<Ref<Fodder>>();
    show(fodder->hero);
    mark(fodder->isSelect ? chosen : unchosen);
  }
};

inline constexpr const char* noFodder = "您当前没有符合条件的武将";
