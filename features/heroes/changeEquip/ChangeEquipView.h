#pragma once
#include "features/heroes/changeEquip/ChangeEquipItem.h"
#include "game/ui/GameTab.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

struct ChangeEquipViewUi {
  Sprite& at;
  GameTab& tab;
  ScrollScreen& equips = at.add(UITools::createList<ChangeEquipItem>(
      {.x = 12, .y = 114, .w = 932, .h = ChangeEquipItemUi::height}, {.layout = ScrollType::HORIZONTAL, .gap = 5}));
  Scale9Image& bar = at.add(UITools::createScale9Image("common/window/resources_bg", {.x = 5, .y = 562, .w = 946, .h = 62}));
  Image& coinIcon = at.add(UITools::createImage("common/goods/medium_coin", {.x = 30, .y = 573}));
  GameText& coin = at.add(UITools::createTxt("", {.x = 78, .y = 583, .w = 130, .h = 30}, Style::body));
  Image& foodIcon = at.add(UITools::createImage("common/goods/medium_food", {.x = 220, .y = 573}));
  GameText& food = at.add(UITools::createTxt("", {.x = 268, .y = 583, .w = 130, .h = 30}, Style::body));
  BitmapButton& book = at.add(UITools::createBitmapButton("changeEquip/bookBtn", {.x = 612, .y = 567}));
  BitmapButton& refining = at.add(UITools::createBitmapButton("changeEquip/refiningBtn", {.x = 776, .y = 567}));
};

// What the player owns for one of a hero's six places, to give it to him.
class ChangeEquipView : public BaseWindow {
 public:
  ChangeEquipView();
  void goBack() override;
  const char* kind() const override { return "ChangeEquipView"; }

 protected:
  void open() override;

 private:
  void update();
  void updateTabs();
  void playerVoUpdate();
  ChangeEquipViewUi ui_;
};
