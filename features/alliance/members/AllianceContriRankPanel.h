/*
 * Pairs each record of the ranking with its place and declares the row and the tab that show them.
 */
#pragma once
#include "features/alliance/AllianceRule.h"
#include "game/card/CareerImageItem.h"
#include "game/list/PlayerItem.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TabPanel.h"

struct AllianceContriVo {
  U10860RankList record;
  int idx = 0;  // from 1
};
// The player identifies the row, not his place, which may change from one ranking to the next.
inline auto identityOf(const AllianceContriVo& is) { return is.record.player; }

class AllianceContriItem : public PlayerItem {
 public:
  static constexpr Point size{906, 66};
  // Each caption is also the key by which columnOf() finds the cell's column. The player's name
  // has no cell member below, as PlayerItem is given its column in the constructor.
  static constexpr Column columns[] = {{"名次", 4, 80},
                                       {"官职", 146, 120, Style::note.in(ColorUtils::YELLOW)},
                                       {"等级", 266, 90, Style::body.middle().brush()},
                                       {"玩家", 368, 226, Style::name},
                                       {"累计贡献", 600, 140, Style::name.middle().brush()},
                                       {"声望", 760, 130, Style::name.middle().brush()}};
  AllianceContriItem();
  void update() override;

 private:
  CareerImageItem& badge_ = add(make<CareerImageItem>("alliance/icon"));
  GameText& career_ = cell(columnOf(columns, "官职"));
  GameText& level_ = cell(columnOf(columns, "等级"));
  GameText& given_ = cell(columnOf(columns, "累计贡献"));
  GameText& honor_ = cell(columnOf(columns, "声望"));
};

// Who has given most to the alliance.
class AllianceContriRankPanel : public TabPanel {
 public:
  AllianceContriRankPanel();
  void panelRefresh() override;

 private:
  void update();
  ScrollScreen& list_ = add(UITools::createList<AllianceContriItem>(
      RankingUi::list, {.gap = 4, .none = "盟友们还没有贡献", .sign = "alliance/tattoo_bg"}));
  // Filled in the constructor's body, before update() can write to them.
  GameText* own_[4];
};
