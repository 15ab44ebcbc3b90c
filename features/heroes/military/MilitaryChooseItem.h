#pragma once
#include "features/heroes/military/MilitaryHeroVo.h"
#include "game/card/GoodsHead.h"
#include "game/ui/ListRender.h"

struct MilitaryChooseItemUi {
  static constexpr float side = 92;
  Sprite& at;
  Image& chooseImg = at.add(UITools::createImage("military/bg_HeadLineChose", {.w = 110, .h = 100}));
  Sprite& modelLayer = at.add(make<Sprite>());
  Image& noneHeadIcon = modelLayer.add(UITools::createImage("military/headBg", {.w = side, .h = side}));
  GoodsHead& headIcon = modelLayer.add(UITools::createHead({.w = side}));
  Image& addBtn = modelLayer.add(UITools::createImage("military/icon_HeadAdd", {.x = 21, .y = 21}));
  Image& lock = modelLayer.add(UITools::createImage("military/icon_Lock", {.x = 24, .y = 20}));
  Image& alliance = modelLayer.add(UITools::createImage("military/alliance_bg", {.x = -2, .y = 58}));
  Image& viceImage = at.add(UITools::createImage("military/viceHero", {.x = 9, .y = 4}));
  GameText& itemText = at.add(UITools::createTxt("", {.x = 9, .y = 4, .w = side, .h = side}, Style::note.middle().level()));
};

// One place of the army in the roster's column, whatever stands there.
class MilitaryChooseItem : public ListRender {
 public:
  static constexpr Point size{110, 100};
  MilitaryChooseItem();

 protected:
  void update() override;
  void clean() override { ui_.headIcon.cleanHead(); }

 private:
  void showHelp();  // whether allies can be asked, counted down while they can't
  MilitaryChooseItemUi ui_{*this};
};
