/*
 * Shows the alliances of the attackers and the defenders in two lists side by side. Opening the
 * window sends P13001 and at once fills the lists with what the data manager already holds; each
 * CLASH_PANEL_UPDATE heard while it is shown fills them again. Short lists are padded with empty
 * records, which the rows turn into a placeholder.
 */
#include "features/allianceBattle/clash/AllianceBattleClanClashPanel.h"

#include "features/allianceBattle/AllianceBattle.h"
#include "game/core/StringTool.h"

namespace {
constexpr float panelWidth = 430;
}

AllianceBattleClanClashItem::AllianceBattleClanClashItem() {
  add(UITools::createImage("allianceBattleClanClash/line", {.x = (size.x - 290) / 2, .y = size.y - 4}));
  for (GameText* text : {&name_, &leader_, &troops_, &none_}) text->setShrink(true);
}

// A record without a clan is padding. Leader and troops are then set to empty text, so that
// nothing of an earlier alliance stays in the row.
void AllianceBattleClanClashItem::update() {
  const auto& alliance = data<AllianceBattleJoinClanVo>();
  const bool had = static_cast<bool>(alliance.clan);
  none_.setVisible(!had);
  name_.setText(alliance.name);
  leader_.setText(had ? "盟主：" + alliance.leaderName : "");
  troops_.setText(had ? StringTool::changeTxt("兵力：{0}/{1}", alliance.troops, alliance.troopsMax) : "");
  troops_.setColour(alliance.realm == WarRealm::ATTACK ? 0xFFC900 : 0x84DEFF);
}

AllianceBattleClanClashPanel::AllianceBattleClanClashPanel() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("allianceBattleClanClash/title");
  blades_.moveTo((mw() - blades_.width()) / 2, 330);
  hearWhileShown(AllianceBattleMsg::CLASH_PANEL_UPDATE, {this, &AllianceBattleClanClashPanel::update});
}

// Runs while the members are being initialised, so it may use content() but none of the panel's
// own fields. The heading is centred over its background: with x = 14 and a picture 100 wide it
// lands at 14 + (430 - 100) / 2 = 179.
ScrollScreen& AllianceBattleClanClashPanel::side(float x, const char* heading) {
  content().add(UITools::createScale9Image("allianceBattleClanClash/bg", {.x = x, .y = 122, .w = panelWidth, .h = 498}));
  Image& title = content().add(UITools::createImage(heading, {.y = 76}));
  title.setX(x + (panelWidth - title.width()) / 2);
  return content().add(UITools::createList<AllianceBattleClanClashItem>({.x = x + 14, .y = 134, .w = 402, .h = 474}));
}

void AllianceBattleClanClashPanel::open() {
  App::socket.send(P13001());
  update();
}

void AllianceBattleClanClashPanel::update() {
  constexpr size_t leastRows = 6;
  for (const auto& [list, realm] : {std::pair(&attk_, WarRealm::ATTACK), std::pair(&def_, WarRealm::DEFEND)}) {
    auto alliances = AllianceBattleFacade::proceedDataManager.alliancesOf(realm);
    // Pads but never cuts: 2 alliances become 6 rows, 4 of them without a clan, while 8 stay 8.
    alliances.resize(std::max(alliances.size(), leastRows));
    list->setDataSource(alliances);
  }
}
