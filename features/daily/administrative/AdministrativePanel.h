#pragma once
#include "features/daily/administrative/Administrative.h"
#include "game/card/CareerImageItem.h"
#include "game/list/RewardRow.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

struct AdministrativeItemUi {
  Sprite& at;
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/item_frame_1", {.w = 920, .h = 100}));
  Image& badgeBg = at.add(UITools::createImage("position/bg_huizhang", {.x = 12, .y = 8, .scale = 0.7f}));
  RankBadge& badge = at.add(make<RankBadge>("position"));
  Image& plate = at.add(UITools::createImage("common/window/nameBg", {.x = 104, .y = 32, .w = 170, .h = 36}));
  GameText& name = at.add(UITools::createTxt("", {.x = 104, .y = 32, .w = 170, .h = 36}, Style::name.middle().level()));
  Image& caption = at.add(UITools::createImage("position/icon_salary1", {.x = 288, .y = 33}));
  RewardRow& salary =
      at.add(UITools::createRewards({.x = 384, .y = 12, .w = 288}, {.side = 76, .gap = 12, .named = false, .middle = false}));
  GameText& need = at.add(UITools::createTxt("", {.x = 676, .y = 32, .w = 226, .h = 36}, Style::body.end().level()));
};

class AdministrativeItem : public ListRender {  // data: AdministrativeConfig
 public:
  static constexpr Point size{920, 100};
  AdministrativeItem();

 protected:
  void update() override;
  void clean() override { ui_.salary.clear(); }

 private:
  AdministrativeItemUi ui_{*this};
};

struct AdministrativePanelUi {
  Sprite& at;
  Image& desk = at.add(UITools::createImage("position/desk", {.x = 16, .y = 60}));
  Image& badgeBg = at.add(UITools::createImage("position/bg_huizhang", {.x = 44, .y = 70}));
  RankBadge& badge = at.add(make<RankBadge>("position"));
  Image& plate = at.add(UITools::createImage("common/window/titleBg_1", {.x = 176, .y = 78, .w = 220, .h = 42}));
  GameText& name = at.add(UITools::createTxt("", {.x = 176, .y = 78, .w = 220, .h = 42},
                                             Style::title.sized(27).middle().level().in(ColorUtils::GOLD)));
  GameText& prestige = at.add(UITools::createTxt("", {.x = 176, .y = 134, .w = 220, .h = 30}, Style::body.middle()));
  Image& caption = at.add(UITools::createImage("position/icon_salary1", {.x = 402, .y = 108}));
  RewardRow& salary =
      at.add(UITools::createRewards({.x = 498, .y = 82, .w = 264}, {.side = 82, .gap = 8, .named = false, .middle = false}));
  BitmapButton& get = at.add(UITools::createBitmapButton("position/btn_gainSalary", {.x = 772, .y = 98}));
  Image& gained = at.add(UITools::createImage("position/btn_gained", {.x = 772, .y = 90}));
  ScrollScreen& ranks = at.add(
      UITools::createList<AdministrativeItem>({.x = 18, .y = 212, .w = 920, .h = 408}, {.gap = 6, .none = "主公已位极人臣"}));
};

// The player's official rank with its salary, and what higher ones would bring.
class AdministrativePanel : public BaseWindow {
 public:
  AdministrativePanel();

 protected:
  void open() override;
  void clear() override { ui_.salary.clear(); }

 private:
  void onCareerUpdateHandler();
  AdministrativePanelUi ui_{content()};
};
