/*
 * Declares the troop window and its fixed parts. The struct sets the frame in which the view puts
 * a varying number of items; costs, arrows and the note about the highest level are created once
 * and then shown or hidden. The view links the items to the costs through chosen_, the index of
 * the item that advance and reset refer to.
 */
#pragma once
#include "features/growth/GrowthCosts.h"
#include "features/growth/troopAdvance/TroopAdvanceItem.h"
#include "game/window/BaseWindow.h"

struct TroopAdvanceViewUi {
  // Items and arrows are centred on middle; options is the y at which the row of items starts.
  static constexpr float middle = 478, options = 63;

  Sprite& at;
  Image& sign = at.add(UITools::createImage("common/window/tattoo_bg", {.x = middle - 120, .y = 150}));
  Image& ground = at.add(UITools::createImage("troopAdvance/ground", {.x = 10, .y = 60}));
  Sprite& troops = at.add(make<Sprite>());
  Image& previous = at.add(UITools::createImage("troopAdvance/arrow_1", {.x = middle - 42, .y = 246}));
  Image& next = at.add(UITools::createImage("troopAdvance/arrow_2", {.x = middle + 4, .y = 246}));
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/input_bg", {.x = 130, .y = 484, .w = 620, .h = 136}));
  GameText& label = at.add(UITools::createTxt("进阶消耗：", {.x = 142, .y = 534, .w = 110, .h = 30}, Style::body));
  GrowthCosts& costs = at.add(make<GrowthCosts>("troopAdvance/bg_AssetsNeed"));
  GameText& highest = at.add(UITools::createTxt("兵种当前已经最高级", {.x = 130, .y = 536, .w = 620, .h = 32},
                                                Style::name.middle().in(ColorUtils::YELLOW)));
  BitmapButton& reset = at.add(UITools::createBitmapButton("troopAdvance/btn_reset", {.x = 14, .y = 524}));
  BitmapButton& advance = at.add(UITools::createBitmapButton("troopAdvance/btn_Advance", {.x = 768, .y = 522}));
};

// The kinds of troops that a hero's may rise to, side by side, and what the chosen one costs.
class TroopAdvanceView : public BaseWindow {
 public:
  TroopAdvanceView();
  const char* kind() const override { return "TroopAdvanceView"; }

 protected:
  void open() override;

 private:
  void panelUpdate();
  void showOptions(const Ref<GoodsItemVo>& hero);
  void chooseItem(size_t index);
  void bottomUpdate();
  void advance();
  void reset();
  // Needs a filled items_ and a chosen_ within it. showOptions ensures both by ending with
  // chooseItem.
  const TroopAdvanceVo& chosen() const { return items_[chosen_]->troopVo(); }

  TroopAdvanceViewUi ui_{content()};
  // The stage of the hero that items_ were built for; panelUpdate compares with it to tell whether
  // they still fit.
  HeroStage shown_;
  // The same items are children of ui_.troops, so both have to be cleared and filled together.
  std::vector<Ref<TroopAdvanceItem>> items_;
  size_t chosen_ = 0;
};
