#pragma once
#include "features/ladder/Ladder.h"
#include "game/card/CareerImageItem.h"
#include "game/list/PlayerItem.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

struct LadderRankVo {
  U11109RankList record;
  std::string window;  // where the player's menu leads back to
};

struct LadderRankItem : PlayerItem {  // data: LadderRankVo
  static constexpr Point size{910, 62};
  LadderRankItem();
  void update() override;

 private:
  CareerImageItem& badge_ = add(make<CareerImageItem>("throughRanking/icon_Medal", "throughRanking/allianceLev"));
  GameText* columns_[4];
  GameText& clan_ = add(UITools::createTxt("", {.x = 330, .y = 16, .w = 200, .h = 30}, Style::note));
};

// Who has come furthest, and the reward for the player's own rank.
class LadderRankingPanel : public BaseWindow {
 protected:
  explicit LadderRankingPanel(LadderKind kind);
  void open() override;

 private:
  void update();
  void showReward();

  Ladder& ladder_;
  ScrollScreen& list_ = content().add(
      UITools::createList<LadderRankItem>({.x = 22, .y = 160, .w = 914, .h = 400}, {.layout = ScrollType::VERTICAL, .gap = 4}));
  Sprite& gains_ = content().add(make<Sprite>());
  BitmapButton& claim_ = content().add(UITools::createBitmapButton("throughRanking/getRewardBtn", {.x = 790, .y = 64}));
  GameText* own_[4];
};

struct ThroughRankingPanel : LadderRankingPanel {
  ThroughRankingPanel() : LadderRankingPanel(LadderKind::THROUGH) {}
};
struct ClimbTowerRankPanel : LadderRankingPanel {
  ClimbTowerRankPanel() : LadderRankingPanel(LadderKind::CLIMBTOWER) {}
};
