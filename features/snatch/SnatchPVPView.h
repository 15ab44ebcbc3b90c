/*
 * Lays out the rival window: a notice on top, a scrolling list of rows in the middle, and a foot
 * with count, countdown and the button for other rivals. The layout struct creates the parts as
 * children of the window's content, and the window's methods only change their texts, data and
 * filter.
 */
#pragma once
#include "features/snatch/Snatch.h"
#include "game/card/CareerImageItem.h"
#include "game/list/PlayerItem.h"
#include "game/ui/Countdown.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"
#include "game/window/names/Contests.h"

// Somebody to take the wanted piece from. Data: SnatchPVPVo
class SnatchPVPItem : public PlayerItem {
 public:
  // As wide as the list that holds it. With the list's gap of 8 a row takes 84, so a height of 446
  // shows five rows and the top of a sixth.
  static constexpr Point size{908, 76};
  SnatchPVPItem();

 protected:
  void update() override;

 private:
  CareerImageItem& careerImage_ = add(make<CareerImageItem>("snatchPVP"));
  // The columns must not overlap: 72 to 148, 150 to 466, 470 to 634, 640 to 750, then the button
  // at 768. Widening one means shifting those after it.
  GameText& levTx_ = cell({.x = 72, .w = 76, .style = Style::body.brush()});
  GameText& clanNameTx_ = add(UITools::createTxt("", {.x = 150, .y = 42, .w = 316, .h = 28}, Style::note.in(ColorUtils::YELLOW)));
  GameText& fightTx_ = cell({.x = 470, .w = 164, .style = Style::name.brush(), .icon = "common/goods/small_fight"});
  GameText& probability_ = cell({.x = 640, .w = 110, .style = Style::name.middle()});
  BitmapButton& snatchBtn_ = add(UITools::createBitmapButton("snatchPVP/btn_snatch", {.x = 768, .y = 13}));
};

// Members are initialised in the order of their declaration and each adds itself to the parent, so
// this order is also the drawing order: a background has to stand before the text that lies on it.
struct SnatchPVPViewUi {
  Sprite& at;
  Image& topBg = at.add(UITools::createImage("snatchPVP/label_topBg", {.x = 18, .y = 62}));
  GameText& notice =
      at.add(UITools::createTxt("每天00:00至10:00   被其他玩家掠夺不会损失秘宝碎片", {.x = 32, .y = 62, .w = 880, .h = 44},
                                Style::body.level().in(ColorUtils::YELLOW)));
  ScrollScreen& scrollScreen = at.add(
      UITools::createList<SnatchPVPItem>({.x = 24, .y = 114, .w = 908, .h = 446}, {.gap = 8, .none = "暂时没有拥有碎片的玩家"}));
  Scale9Image& foot = at.add(UITools::createScale9Image("common/window/input_bg", {.x = 18, .y = 568, .w = 920, .h = 58}));
  GameText& label = at.add(UITools::createTxt("剩余挑战次数:", {.x = 36, .y = 568, .w = 140, .h = 58}, Style::body.level()));
  GameText& timesText = at.add(UITools::createTxt("0/10", {.x = 178, .y = 568, .w = 90, .h = 58}, Style::name.level().brush()));
  Countdown& timeText =
      at.add(UITools::createCountdown("{0}", {.x = 290, .y = 568, .w = 130, .h = 58}, Style::name.level().brush()));
  BitmapButton& changeRivalBtn = at.add(UITools::createBitmapButton("snatchPVP/btn_change", {.x = 776, .y = 572}));
};

class SnatchPVPView : public BaseWindow {
 public:
  SnatchPVPView();
  const char* kind() const override { return "SnatchPVPView"; }

 protected:
  void open() override;
  std::string wayBack() const override { return WindowName::SNATCH_VIEW; }

 private:
  void panelUpdate();
  void listUpdate();
  void changeBtnStyle();
  void changeRival();

  // Built before the constructor's body runs, which already sets texts and handlers on these
  // parts.
  SnatchPVPViewUi ui_{content()};
};
