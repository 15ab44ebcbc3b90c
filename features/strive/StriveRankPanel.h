/*
 * Lays out the rank page: a row for one player of the ladder, a struct with the page's parts and
 * the panel that fills them. The struct adds each part to the panel as it is initialised, so the
 * panel's constructor finds them in place and has just to wire them up. The rows are made by the
 * list and read their StriveRankVo in update().
 */
#pragma once
#include "features/strive/Strive.h"
#include "game/card/CareerImageItem.h"
#include "game/list/ClaimItem.h"
#include "game/list/PlayerItem.h"
#include "game/list/RewardRow.h"
#include "game/ui/Countdown.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TabPanel.h"

class StriveRankItem : public PlayerItem {  // data: StriveRankVo
 public:
  static constexpr Point size{906, 68};
  StriveRankItem();
  void update() override;

 private:
  CareerImageItem& medal_ = add(make<CareerImageItem>("strive"));
  GameText& career_ = add(UITools::createTxt("", {.x = 144, .y = 38, .w = 210, .h = 24}, Style::note.in(ColorUtils::YELLOW)));
  // The columns follow one another without overlap: the name ends at 354, level_ runs from 360 to
  // 440, clan_ to 616, fight_ from 624 to 768, and the button starts at 776. Widening one means
  // moving those after it.
  GameText& level_ = cell({.x = 360, .w = 80, .style = Style::body});
  GameText& clan_ = cell({.x = 440, .w = 176, .style = Style::note});
  GameText& fight_ = cell({.x = 624, .w = 144, .style = Style::body.brush(), .icon = "common/goods/small_fight"});
  BitmapButton& challenge_ = add(UITools::createBitmapButton("strive/btn_challenge", {.x = 776, .y = 10}));
};

struct StriveRankPanelUi {
  // Must stay the first member: the initialisers below call at.add, and members are initialised in
  // the order of their declaration.
  Sprite& at;
  Image& title = at.add(UITools::createImage("strive/title_Image", {.x = 34, .y = 114}));
  GameText& rankYesterdayText =
      at.add(UITools::createTxt("", {.x = 34, .y = 146, .w = 174, .h = 28}, Style::body.in(ColorUtils::YELLOW)));
  GameText& caption = at.add(UITools::createTxt("可领取奖励:", {.x = 34, .y = 174, .w = 110, .h = 28}, Style::body));
  RewardRow& gains =
      at.add(UITools::createRewards({.x = 210, .y = 120, .w = 256}, {.side = 76, .named = false, .middle = false}));
  // Shown in place of gains when the reward is empty; showReward() switches it.
  GameText& nothing =
      at.add(UITools::createTxt("暂无奖励", {.x = 146, .y = 174, .w = 120, .h = 28}, Style::body.in(ColorUtils::GREY)));
  ClaimButton& gainBtn = at.add(make<ClaimButton>(ClaimLook{.ready = "strive/canReceive"}));
  GameText& chanceText = at.add(UITools::createTxt("", {.x = 630, .y = 124, .w = 176, .h = 28}, Style::note));
  Countdown& nextRecoverText =
      at.add(UITools::createCountdown("下次恢复：{0}", {.x = 630, .y = 160, .w = 176, .h = 28}, Style::note));
  BitmapButton& guardBtn = at.add(UITools::createBitmapButton("strive/garrison", {.x = 812, .y = 130}));
  // A row takes 68 and its gap 4, so the 416 of height hold five whole rows (5 * 72 = 360) and 56
  // of the sixth.
  ScrollScreen& scrollScreen =
      at.add(UITools::createList<StriveRankItem>({.x = 24, .y = 206, .w = 908, .h = 416}, {.gap = 4, .none = "暂无排名"}));
};

class StriveRankPanel : public TabPanel {
 public:
  StriveRankPanel();
  void panelRefresh() override;

 protected:
  void addedToStage() override;

 private:
  void showRanks();
  void showChances();
  void showReward();
  // Passing *this is sound here because the TabPanel base is complete before the members are
  // initialised.
  StriveRankPanelUi ui_{*this};
  // The rank to which the list was last scrolled; 0 until the player's own row has been seen.
  uint32_t ownRank_ = 0;
};
