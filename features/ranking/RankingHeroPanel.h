#pragma once
#include "features/ranking/Ranking.h"
#include "features/ranking/RankingItem.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TabPanel.h"

class RankingHeroItem : public RankingItem {  // data: U11108RankList
 public:
  RankingHeroItem() : RankingItem({.x = 124, .w = 234}) {}
  void update() override;
  void touch(Touch& touch) override;
  void clicked(const ButtonEvent& event) override;

 private:
  bool wasChosen_ = false;
  GameText& hero_ = column(350, 130, Style::name.middle());
  GameText& level_ = column(478, 84, Style::body.middle().brush());
  GameText& quality_ = column(574, 84, Style::body.middle());
  GameText& troop_ = column(664, 64, Style::body.middle());
  Image& icon_ = add(UITools::createImage("common/goods/medium_fight", {.x = 736, .y = 12}));
  GameText& fight_ = column(784, 114, Style::name.brush());
};

class RankingHeroPanel : public TabPanel {
 public:
  RankingHeroPanel();
  void panelRefresh() override;

 protected:
  void addedToStage() override;

 private:
  ScrollScreen& list_ = add(UITools::createList<RankingHeroItem>(RankingUi::longList, {.gap = 4}));
};
