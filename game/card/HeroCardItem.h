#pragma once
#include "game/card/CardCommon.h"
#include "game/ui/ListRender.h"

// A hero's card in a list, with a mark that says whether it is chosen. The choice is kept with the heroes, not here.
class HeroCardItem : public ListRender {
 public:
  static constexpr Point size{171, 225};
  HeroCardItem() { showEffect = true; }

 protected:
  void show(const Ref<GoodsItemVo>& hero) {
    if (std::exchange(shown_, hero) != hero) card_.setItemVo(hero);
  }
  void mark(std::string_view texture) { UITools::setTexture(mark_, texture); }
  void clean() override { card_.clear(), shown_.reset(); }

  static constexpr const char *chosen = "common/card/icon_Chosed", *unchosen = "common/card/icon_UnChosed";

 private:
  CardCommon& card_ = add(UITools::createCard({.x = 7, .scale = 0.64f}));
  Ref<GoodsItemVo> shown_;
  Image& mark_ = add(UITools::createImage("", {.x = 112, .y = 2}));
};
