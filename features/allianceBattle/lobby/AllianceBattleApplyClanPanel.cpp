/*
 * Lists the alliances that applyAllianceList gives, with their leaders and troops. On opening it
 * calls ask() and shows what is already known; a CLASH_PANEL_UPDATE heard while it is shown fills
 * the list again.
 */
#include "features/allianceBattle/lobby/AllianceBattleApplyClanPanel.h"

#include "features/allianceBattle/AllianceBattle.h"
#include "game/core/StringTool.h"

AllianceBattleApplyClanItem::AllianceBattleApplyClanItem() {
  add(UITools::createScale9Image("common/window/line_1", {.x = 8, .y = size.y - 3, .w = size.x - 16}));
}

// A record without a clan gives a grey placeholder and two empty texts. The colour is set on both
// branches, so a row can change from one kind to the other.
void AllianceBattleApplyClanItem::update() {
  const auto& alliance = data<AllianceBattleJoinClanVo>();
  const bool had = static_cast<bool>(alliance.clan);
  name_.setText(had ? alliance.name : "暂无");
  name_.setColour(had ? ColorUtils::WHITE : ColorUtils::GREY);
  leader_.setText(had ? "盟主：" + alliance.leaderName : "");
  troops_.setText(had ? StringTool::changeTxt("联盟兵力：{0}/{1}", alliance.troops, alliance.troopsMax) : "");
}

AllianceBattleApplyClanPanel::AllianceBattleApplyClanPanel() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("allianceBattleClanClash/title");
  hearWhileShown(AllianceBattleMsg::CLASH_PANEL_UPDATE, {this, &AllianceBattleApplyClanPanel::update});
}

void AllianceBattleApplyClanPanel::open() {
  AllianceBattleFacade::ask();
  update();
}

void AllianceBattleApplyClanPanel::update() {
  constexpr size_t leastRows = 6;
  auto alliances = AllianceBattleFacade::proceedDataManager.applyAllianceList();
  // The list gets at least six rows: 1 alliance is followed by 5 empty records, while 9 stay as
  // they are.
  alliances.resize(std::max(alliances.size(), leastRows));
  list_.setDataSource(alliances);
}
