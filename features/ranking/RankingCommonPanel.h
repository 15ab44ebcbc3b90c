/*
 * Declares what the rankings of players share. RankingVo is the common form of a row,
 * RankingCommonItem draws it, and RankingCommonPanel holds the list and the strip. The three
 * panels at the end differ in heading, message, request, records and own figure.
 */
#pragma once
#include "features/ranking/Ranking.h"
#include "features/ranking/RankingItem.h"
#include "game/card/CareerImageItem.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TabPanel.h"

// Players by one of their figures.
struct RankingVo {
  // rowsOf fills this struct by position, so new fields need a matching change there.
  uint32_t idx = 0, lastIdx = 0;
  PlayerId player;
  std::string name, clanName;
  uint32_t lev = 0, honor = 0, value = 0;
  // Not owned: the text must outlive the row, as the literals passed by the panels do.
  const char* icon = "";  // of the value
};

class RankingCommonItem : public RankingItem {  // data: RankingVo
 public:
  // The last heading is empty and still a key: value_ finds its column by it. The panel writes its
  // figure into a copy, so the lookup keeps working.
  static constexpr Column columns[] = {{"名次", 4, 80},
                                       {"官职", 172, 96, Style::note.in(ColorUtils::YELLOW)},
                                       {"等级", 268, 62, Style::body.middle().brush()},
                                       {"玩家名字", 336, 238, Style::name},
                                       {"联盟", 576, 144, Style::note.middle()},
                                       {"", 726, 172, Style::name.brush(), ""}};  // the panel's figure
  RankingCommonItem();
  void update() override;

 private:
  CareerImageItem& medal_ = add(make<CareerImageItem>("ranking"));
  GameText& career_ = cell(columnOf(columns, "官职"));
  GameText& level_ = cell(columnOf(columns, "等级"));
  GameText& clan_ = cell(columnOf(columns, "联盟"));
  // Without a picture until update, since it depends on the page.
  Image& icon_ = add(UITools::createImage("", {.x = 726, .y = 12}));
  GameText& value_ = cell(columnOf(columns, ""));
};

class RankingCommonPanel : public TabPanel {
 public:
  void panelRefresh() override;

 protected:
  // Calls neither ranks nor own, which don't exist yet while the base is being constructed; they
  // are first needed in panelRefresh.
  RankingCommonPanel(const char* figure, const Msg<>& loaded);
  virtual std::vector<RankingVo> ranks() const = 0;
  virtual int64_t own() const = 0;  // the player's own figure as it is now

 private:
  // Kept because each refresh writes it before the player's figure, as in 战力：5200.
  const std::string figure_;
  ScrollScreen& list_ = add(UITools::createList<RankingCommonItem>(RankingUi::list, {.gap = 4}));
  // Rank, title, level and figure, in this order.
  GameText* own_[4];
  bool came_ = false;
};

// Ranked by honour; the player's own figure comes from his cup.
struct RankingReputationPanel : RankingCommonPanel {
  RankingReputationPanel() : RankingCommonPanel("声望", RankingMsg::REPUTATION_DATA_LOADED) {}
  void addedToStage() override;
  std::vector<RankingVo> ranks() const override;
  int64_t own() const override;
};
struct RankingFightPanel : RankingCommonPanel {
  RankingFightPanel() : RankingCommonPanel("战力", RankingMsg::FIGHT_DATA_LOADED) {}
  void addedToStage() override;
  std::vector<RankingVo> ranks() const override;
  int64_t own() const override;
};
struct RankingWealthPanel : RankingCommonPanel {
  RankingWealthPanel() : RankingCommonPanel("财富", RankingMsg::WEALTH_DATA_LOADED) {}
  void addedToStage() override;
  std::vector<RankingVo> ranks() const override;
  int64_t own() const override;
};
