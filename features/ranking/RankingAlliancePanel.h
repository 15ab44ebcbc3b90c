#pragma once
#include "features/ranking/Ranking.h"
#include "features/ranking/RankingItem.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TabPanel.h"

class RankingAllianceItem : public RankingItem {  // data: U11103RankList
 public:
  RankingAllianceItem() : RankingItem({.x = 190, .w = 220}) {}
  void update() override;

 private:
  void select(bool) override {}                                     // there is nothing to do with an alliance here
  Image& war_ = add(UITools::createImage("", {.x = 124, .y = 9}));  // its place in the last war
  GameText& leader_ = column(418, 170, Style::body.middle());
  GameText& members_ = column(600, 110, Style::body.middle().brush());
  Image& icon_ = add(UITools::createImage("common/goods/medium_medal", {.x = 726, .y = 12}));
  GameText& honor_ = column(774, 124, Style::name.brush());
};

class RankingAlliancePanel : public TabPanel {
 public:
  RankingAlliancePanel();
  void panelRefresh() override;

 protected:
  void addedToStage() override;

 private:
  ScrollScreen& list_ = add(UITools::createList<RankingAllianceItem>(RankingUi::list, {.gap = 4}));
  GameText* own_[3];
};
