#pragma once
#include "features/heroes/heroHome/HeroHome.h"
#include "game/card/CombineItem.h"
#include "game/card/GoodsHead.h"
#include "game/card/HeroCardItem.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TabPanel.h"
#include "game/ui/ToggleButton.h"

// One tab of the mansion: a list, below it a bar with what can be done.
class HeroHomePanel : public TabPanel {
 public:
  static constexpr Box cards{.x = 53, .y = 116, .w = 850, .h = 455};  // two whole rows
  static inline const ScrollOptions cardRows{.layout = ScrollType::ROWS, .gap = {40, 6}};

 protected:
  static Ref<Scale9Image> bar() {
    return UITools::createScale9Image("common/window/resources_bg", {.x = 18, .y = 572, .w = 920, .h = 54});
  }
};

class HeroHomeHeroItem : public HeroCardItem {
  void update() override { show(data<HeroHomeHeroVo>().heroVo); }
};

// All of the player's heroes.
class HeroHomeHeroPanel : public HeroHomePanel {
 public:
  HeroHomeHeroPanel();
  void panelRefresh() override;

 private:
  ScrollScreen& heroes_ = add(UITools::createList<HeroHomeHeroItem>(cards, cardRows));
  Scale9Image& bar_ = add(bar());
  GameText& heroNumText_ = add(UITools::createTxt("", {.x = 600, .y = 589, .w = 320, .h = 30}, Style::body.end()));
};

class HeroHomeSoulItem : public CombineItem {
 public:
  static constexpr Point size{448, 165};
  HeroHomeSoulItem() : CombineItem(size, "heroHome/soul/icon_NoCollect", "heroHome/commonBtn") {}

 private:
  void update() override;
  void combine(BitmapButton& button) override;
};

// Souls: so many of them make a hero.
class HeroHomeSoulPanel : public HeroHomePanel {
 public:
  void panelRefresh() override;

 private:
  ScrollScreen& souls_ = add(UITools::createList<HeroHomeSoulItem>(
      {.x = 25, .y = 118, .w = 906, .h = 500}, {.layout = ScrollType::ROWS, .gap = 8, .none = "您当前没有任何将魂"}));
};

class HeroHomeBookItem : public ListRender {
 public:
  static constexpr Point size{110, 140};
  HeroHomeBookItem() { showEffect = true, blackBg_.setAlpha(0.6f); }

 protected:
  void update() override;
  void clean() override { hero_.cleanHead(); }

 private:
  GoodsHead& hero_ = add(UITools::createHead({.x = 5, .w = 100}, {.showName = true}));
  Image& blackBg_ = add(UITools::createImage("common/window/blackBg2", {.x = 14, .y = 9, .w = 82, .h = 82}));
};

// The codex: every hero there is, those in the dark whom the player has never had.
class HeroHomeBookPanel : public HeroHomePanel {
 public:
  HeroHomeBookPanel();
  void panelRefresh() override;

 private:
  ScrollScreen& heroes_ = add(UITools::createList<HeroHomeBookItem>({.x = 43, .y = 120, .w = 870, .h = 446},
                                                                    {.layout = ScrollType::ROWS, .gap = {16, 8}}));
  Scale9Image& bar_ = add(bar());
  Ref<TogglePool> troops_;
  GameText& openText_ = add(UITools::createTxt("", {.x = 640, .y = 589, .w = 280, .h = 30}, Style::body.end()));
};

class HeroHomeRebornItem : public HeroCardItem {
  void update() override;
};

// Who has been raised may begin anew; most of what he has cost comes back.
class HeroHomeRebornPanel : public HeroHomePanel {
 public:
  HeroHomeRebornPanel();
  void panelRefresh() override;

 private:
  void reborn();
  ScrollScreen& heroes_ = add(UITools::createList<HeroHomeRebornItem>(cards, cardRows));
  Scale9Image& bar_ = add(bar());
  BitmapButton& rebornBtn_ = add(UITools::createBitmapButton("heroHome/rebornBtn", {.x = 776, .y = 573}));
};
