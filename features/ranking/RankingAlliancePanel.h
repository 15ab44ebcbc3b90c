/*
 * Declares the page of alliances and its row. The columns describe both the heads and the cells,
 * so the two stay aligned.
 */
#pragma once
#include "features/ranking/Ranking.h"
#include "features/ranking/RankingItem.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TabPanel.h"

class RankingAllianceItem : public RankingItem {  // data: U11103RankList
 public:
  // The headings also serve as keys for columnOf: whoever renames one must rename it in the
  // lookups too.
  static constexpr Column columns[] = {{"名次", 4, 80},
                                       {"联盟名称", 190, 220, Style::name},
                                       {"盟主", 418, 170},
                                       {"成员", 600, 110, Style::body.middle().brush()},
                                       {"联盟声望", 726, 172, Style::name.brush(), "common/goods/medium_medal"}};
  RankingAllianceItem() : RankingItem(columnOf(columns, "联盟名称")) {}
  void update() override;

 private:
  Image& war_ = add(UITools::createImage("", {.x = 124, .y = 9}));  // its place in the last war
  GameText& leader_ = cell(columnOf(columns, "盟主"));
  GameText& members_ = cell(columnOf(columns, "成员"));
  GameText& honor_ = cell(columnOf(columns, "联盟声望"));
};

class RankingAlliancePanel : public TabPanel {
 public:
  RankingAlliancePanel();
  void panelRefresh() override;

 protected:
  void addedToStage() override;

 private:
  ScrollScreen& list_ = add(UITools::createList<RankingAllianceItem>(RankingUi::list, {.gap = 4}));
  // Set in the constructor; the panel's children own the texts, these just point to them.
  GameText* own_[3];
  // Tells an empty ranking from one that hasn't arrived.
  bool came_ = false;
};
