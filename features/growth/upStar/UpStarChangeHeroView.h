/*
 * Declares the window that lists the copies for a place on the wheel, with its layout in a struct
 * of its own.
 */
#pragma once
#include "features/growth/Fodder.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

struct UpStarChangeHeroViewUi {
  Sprite& at;
  // The list ends at 70 + 484 = 554, ten above the bar that holds the count and the button.
  ScrollScreen& heroes = at.add(UITools::createList<FodderItem>({.x = 53, .y = 70, .w = 850, .h = 484},
                                                                {.layout = ScrollType::ROWS, .gap = {40, 20}, .none = noFodder}));
  Scale9Image& bar = at.add(UITools::createScale9Image("common/window/resources_bg", {.x = 18, .y = 564, .w = 920, .h = 62}));
  GameText& heroNum = at.add(UITools::createTxt("", {.x = 40, .y = 580, .w = 420, .h = 30}, Style::body));
  BitmapButton& change = at.add(UITools::createBitmapButton("upChangeHero/changeBtn", {.x = 776, .y = 569}));
};

// The player chooses which copy of a hero takes a place on the wheel.
class UpStarChangeHeroView : public BaseWindow {
 public:
  UpStarChangeHeroView();
  // Overridden to leave a note in the manager before the window goes.
  void goBack() override;
  const char* kind() const override { return "UpStarChangeHeroView"; }

 protected:
  void open() override;

 private:
  void change();
  // Built on the window's content, so the constructor can already attach its handlers to the
  // parts.
  UpStarChangeHeroViewUi ui_{content()};
};
