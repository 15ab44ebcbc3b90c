#pragma once
#include "features/strive/Strive.h"
#include "game/card/CareerImageItem.h"
#include "game/list/ClaimItem.h"
#include "game/list/PlayerItem.h"
#include "game/ui/Countdown.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TabPanel.h"

class StriveRankItem : public PlayerItem {  // data: StriveRankVo
 public:
  static constexpr Point size{906, 68};
  StriveRankItem();
  void update() override;

 private:
  GameText& column(const Box& box, const LabelStyle& style) { return add(UITools::createTxt("", box, style)); }
  CareerImageItem& medal_ = add(make<CareerImageItem>("strive/icon_Medal", "strive/allianceLev"));
  GameText& career_ = column({.x = 144, .y = 38, .w = 210, .h = 24}, Style::note.in(ColorUtils::YELLOW));
  GameText& level_ = column({.x = 360, .y = 20, .w = 80, .h = 30}, Style::body);
  GameText& clan_ = column({.x = 440, .y = 22, .w = 176, .h = 26}, Style::note);
  GameText& fight_ = column({.x = 664, .y = 20, .w = 100, .h = 30}, Style::body.brush());
  BitmapButton& challenge_ = add(UITools::createBitmapButton("strive/btn_challenge", {.x = 776, .y = 10}));
};

struct StriveRankPanelUi {
  Sprite& at;
  GameText& rankYesterdayText =
      at.add(UITools::createTxt("", {.x = 34, .y = 120, .w = 300, .h = 30}, Style::body.in(ColorUtils::YELLOW)));
  GameText& caption = at.add(UITools::createTxt("可领取奖励:", {.x = 34, .y = 162, .w = 110, .h = 30}, Style::body));
  Sprite& gains = at.add(make<Sprite>());
  ClaimButton& gainBtn = at.add(make<ClaimButton>(ClaimLook{.ready = "strive/canReceive"}));
  GameText& chanceText = at.add(UITools::createTxt("", {.x = 630, .y = 124, .w = 176, .h = 28}, Style::note));
  Countdown& nextRecoverText =
      at.add(UITools::createCountdown("下次恢复：{0}", {.x = 630, .y = 160, .w = 176, .h = 28}, Style::note));
  BitmapButton& guardBtn = at.add(UITools::createBitmapButton("strive/garrison", {.x = 812, .y = 130}));
  ScrollScreen& scrollScreen = at.add(UITools::createList<StriveRankItem>({.x = 24, .y = 206, .w = 908, .h = 416}, {.gap = 4}));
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
  StriveRankPanelUi ui_{*this};
};
