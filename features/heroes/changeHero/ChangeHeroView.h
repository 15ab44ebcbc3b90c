#pragma once
#include "features/heroes/heroHome/HeroHome.h"
#include "game/card/HeroCardItem.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

class ChangeHeroItem : public HeroCardItem {
 protected:
  void update() override;
};

struct ChangeHeroViewUi {
  Sprite& at;
  ScrollScreen& heroes = at.add(UITools::createList<ChangeHeroItem>(
      {.x = 53, .y = 76, .w = 850, .h = 480}, {.layout = ScrollType::ROWS, .gap = {40, 20}, .none = "您没有可以上阵的武将"}));
  Scale9Image& bar = at.add(UITools::createScale9Image("common/window/resources_bg", {.x = 5, .y = 564, .w = 946, .h = 60}));
  GameText& count = at.add(UITools::createTxt("", {.x = 30, .y = 583, .w = 300, .h = 30}, Style::body));
  BitmapButton& change = at.add(UITools::createBitmapButton("changeHero/changeBtn", {.x = 776, .y = 568}));
};

// Lets the player choose a hero, with whom the window that it was opened from is opened again. Opened with `true` for the army,
// where the same hero can't serve twice.
class ChangeHeroView : public BaseWindow {
 public:
  ChangeHeroView();
  const char* kind() const override { return "ChangeHeroView"; }

 protected:
  void open() override;

 private:
  void showHeroes();
  void choose(const HeroHomeHeroVo& entry);
  void change();
  ChangeHeroViewUi ui_{content()};
};
