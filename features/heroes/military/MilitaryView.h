/*
 * Declares the army window and its layout: the roster on the left with the count below, and three
 * panels to the right of it. The window itself stores no choice; choose() writes it to the data
 * manager, and showChosen() lets the panels follow.
 */
#pragma once
#include "features/heroes/military/MilitaryChooseItem.h"
#include "features/heroes/military/MilitaryHeroPanel.h"
#include "features/heroes/military/MilitaryInfoPanel.h"
#include "features/heroes/military/MilitaryVicePanel.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

struct MilitaryViewUi {
  Sprite& at;
  Scale9Image& column = at.add(UITools::createScale9Image("common/window/input_bg", {.x = 12, .y = 64, .w = 126, .h = 516}));
  // Each item gets a MilitaryHeroVo, the same type that tapPlace() receives.
  ScrollScreen& places = at.add(UITools::createList<MilitaryChooseItem>({.x = 20, .y = 70, .w = 110, .h = 504}, {.gap = 1}));
  Image& countIcon = at.add(UITools::createImage("common/goods/small_barracks", {.x = 34, .y = 590}));
  GameText& count = at.add(UITools::createTxt("", {.x = 64, .y = 588, .w = 70, .h = 30}, Style::name));
  // The three panels are created without a position; the constructor of the window moves them into
  // place.
  MilitaryHeroPanel& hero = at.add(make<MilitaryHeroPanel>());
  MilitaryInfoPanel& info = at.add(make<MilitaryInfoPanel>());
  MilitaryVicePanel& vice = at.add(make<MilitaryVicePanel>());
};

// The roster of the player's army: its places, the chosen hero with all that he wears and knows, and the deputies.
class MilitaryView : public BaseWindow {
 public:
  MilitaryView();
  const char* kind() const override { return "MilitaryView"; }

 protected:
  void open() override;

 private:
  void panelUpdate();
  void showChosen();
  // Sets the choice and the kind of panel together, then redraws; id 0 goes with the deputies,
  // where no hero is chosen.
  void choose(int32_t heroId, bool vice);
  void tapPlace(const MilitaryHeroVo& place);
  void tapEmptyPlace(const MilitaryHeroVo& place);
  void changeHero();
  void openChangeHero(int index);

  // Built on the window's content(), which the base class has to provide before this member is
  // created.
  MilitaryViewUi ui_{content()};
};
