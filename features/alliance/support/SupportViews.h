/*
 * Lets a player call on his allies for support, and answer such a call with a hero. One window
 * takes the words of the call and a confirmation; the other keeps the call's board entry, a list
 * of heroes, a line about troops and its own button. The list's cells share the choice through one
 * static id.
 */
#pragma once
#include "features/alliance/AllianceRule.h"
#include "game/card/HeroCardItem.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

// Calls for the allies' support.
class SupportAskView : public BaseWindow {
 public:
  SupportAskView();

 protected:
  void open() override;
  void onCloseHandler() override;

 private:
  void ask();

  // Members are initialised in the order of declaration, so the ground is added to content()
  // before the input that lies within its bounds.
  Scale9Image& ground_ =
      content().add(UITools::createScale9Image("common/window/input_bg", {.x = 50, .y = 96, .w = 450, .h = 60}));
  TextInput& words_ = content().add(UITools::createTxtInput("", {.x = 64, .y = 104, .w = 422, .h = 44}, Style::name.sized(26)));
  BitmapButton& confirm_ = content().add(UITools::createBitmapButton("common/btn/confirmBtn", {.x = 205, .y = 262}));
};

class SupportCardItem : public HeroCardItem {
 public:
  // One value for all cells, and it outlives them: a window opened later finds the last choice
  // unless it is set anew.
  static inline int32_t chosenId = 0;

 protected:
  void update() override;
};

// Answers such a call with one of the player's heroes. Its data is the call's entry on the board.
class SupportCardView : public BaseWindow {
 public:
  SupportCardView();

 protected:
  void open() override;
  void onCloseHandler() override;

 private:
  void update();
  void showTroops(int troops);
  void choose(const Ref<GoodsItemVo>& hero);
  void lend();

  uint32_t entry_ = 0;
  SupportVo support_;
  ScrollScreen& heroes_ = content().add(UITools::createList<SupportCardItem>({.x = 48, .y = 70, .w = 880, .h = 484},
                                                                             {.layout = ScrollType::ROWS, .gap = {56, 20}}));
  Scale9Image& bar_ =
      content().add(UITools::createScale9Image("common/window/resources_bg", {.x = 5, .y = 564, .w = 946, .h = 60}));
  GameText& troops_ = content().add(UITools::createTxt("", {.x = 40, .y = 578, .w = 500, .h = 34}, Style::name));
  BitmapButton& confirm_ = content().add(UITools::createBitmapButton("allianceSupportCard/btn_confirm", {.x = 776, .y = 568}));
};
