#pragma once
#include "features/ranking/Ranking.h"
#include "features/ranking/RankingItem.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TabPanel.h"

inline auto identityOf(const U11108RankList& is) { return std::pair(is.player, is.baseId); }

class RankingHeroItem : public RankingItem {  // data: U11108RankList
 public:
  static constexpr Column columns[] = {{"名次", 4, 80},
                                       {"主公名字", 124, 222, Style::name},
                                       {"武将名", 350, 130, Style::name.middle()},
                                       {"武将等级", 478, 84, Style::body.middle().brush()},
                                       {"武将品质", 574, 84},
                                       {"兵种", 664, 64},
                                       {"武将战力", 736, 162, Style::name.brush(), "common/goods/medium_fight"}};
  RankingHeroItem() : RankingItem(columnOf(columns, "主公名字")) {}
  void update() override;
  void touch(Touch& touch) override;
  void clicked(const ButtonEvent& event) override;

 private:
  bool wasChosen_ = false;
  GameText& hero_ = cell(columnOf(columns, "武将名"));
  GameText& level_ = cell(columnOf(columns, "武将等级"));
  GameText& quality_ = cell(columnOf(columns, "武将品质"));
  GameText& troop_ = cell(columnOf(columns, "兵种"));
  GameText& fight_ = cell(columnOf(columns, "武将战力"));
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
