/*
 * Shows the queues of the clicked city as a list of pairings, with each side's troops and a button
 * to recruit below. Everything is read anew from the data manager on opening and on each
 * CLASH_PANEL_UPDATE, so the window keeps no state of the war itself. Recruiting leads on to the
 * barracks, but for the player's own side only.
 */
#include "features/allianceBattle/clash/AllianceBattleClashPanel.h"

#include "features/allianceBattle/AllianceBattle.h"
#include "game/core/StringTool.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Alliance.h"
#include "game/window/names/AllianceWar.h"

namespace {
AllianceBattleProceedDataManager& war() { return AllianceBattleFacade::proceedDataManager; }
constexpr float half = 456;
// Each bar is 456 wide, so the left one ends at 470 and the right one runs from 486 to 942.
constexpr float leftOf(uint32_t realm) { return realm == WarRealm::ATTACK ? 14 : 486; }
}  // namespace

// The attackers on the left, the defenders on the right; the time stands between their headings.
AllianceBattleClashPanel::Side::Side(Sprite& at, uint32_t realm, const char* heading, uint32_t colour)
    : whose(at.add(UITools::createTxt("", {.x = realm == WarRealm::ATTACK ? 156.f : 700, .y = 84, .w = 100, .h = 32},
                                      realm == WarRealm::ATTACK ? Style::name.level() : Style::name.end().level()))),
      bar(at.add(UITools::createScale9Image("allianceBattleClash/btnBg", {.x = leftOf(realm), .y = 558, .w = half, .h = 66}))),
      troops(
          at.add(UITools::createTxt("", {.x = leftOf(realm) + 16, .y = 560, .w = 300, .h = 62}, Style::body.in(colour).level()))),
      recruit(at.add(UITools::createBitmapButton("allianceBattleClash/addBtn"))) {
  at.add(UITools::createImage(heading, {.x = realm == WarRealm::ATTACK ? 24.f : 810, .y = 78}));
  // Set 14 in from the bar's right end and centred on its height: the bar begins at 558 and is 66
  // high, hence 591.
  recruit.placeAt(leftOf(realm) + half - recruit.width() - 14, 591 - recruit.height() / 2);
}

AllianceBattleClashPanel::AllianceBattleClashPanel() : BaseWindow({.close = true}) {
  setTitleImage("allianceBattleClash/title");
  attk_.recruit.onClick = [this] { recruit(WarRealm::ATTACK); };
  def_.recruit.onClick = [this] { recruit(WarRealm::DEFEND); };
  hearWhileShown(AllianceBattleMsg::CLASH_PANEL_UPDATE, {this, &AllianceBattleClashPanel::update});
}

void AllianceBattleClashPanel::update() {
  const AllianceBattleBuildVo* city = war().targetClickVo();
  // With no city chosen an empty clash stands in, which empties the list and brings both totals to
  // 0.
  const AllianceBattleClash clash = city ? war().clashOf(*city) : AllianceBattleClash();
  list_.setDataSource(clash.list);
  // Comes before the return below, so that the time is right even for a player who has no part in
  // the war.
  showTime();
  const auto& own = war().myJoinRoleVo;
  if (!own) return;
  for (const auto& [side, realm, total] :
       {std::tuple(&attk_, WarRealm::ATTACK, clash.attkTotalTroops), std::tuple(&def_, WarRealm::DEFEND, clash.defTotalTroops)}) {
    // The player's own realm decides which side is called ours, so the words can stand on either
    // side.
    const bool isOwn = own->realm == realm;
    side->whose.setText(isOwn ? "(我方)" : "(敌方)");
    side->whose.setColour(isOwn ? ColorUtils::WHITE : ColorUtils::RED);
    // If the player's alliance isn't among those known, the troops text is left as it is.
    if (war().getJoinClanVo(own->clan))
      side->troops.setText(
          StringTool::changeTxt("自  身  联盟兵力值：{0}/{1}\n联盟兵营总兵力值：{2}", own->troops, own->troopsMax, total));
  }
}

// The words and the countdown share one place, so at most one shows: words while a contested city
// is being fought over, the countdown before that, and neither if it isn't contested.
void AllianceBattleClashPanel::showTime() {
  const AllianceBattleBuildVo* city = war().targetClickVo();
  const bool contested = city && city->isContested();
  state_.setText(contested && city->isFighting() ? "双方交战中，可查看" : "");
  time_.setVisible(contested && !city->isFighting());
  // This also guards city: the countdown is made visible only if contested holds, and that needs a
  // city.
  if (time_.visible()) time_.show(city->buildData->ts);
}

// Without a part in the war a click does nothing. On the enemy's side it only brings a message and
// the window stays; on the player's own side the barracks open and this window closes.
void AllianceBattleClashPanel::recruit(uint32_t realm) {
  if (!war().myJoinRoleVo) return;
  if (war().myJoinRoleVo->realm != realm) return Message::show("主公，不能给敌方阵营招募兵力喔");
  WindowManager::openWindow(WindowName::ALLIANCE_BARRACK, {}, WindowName::ALLIANCE_BATTLE_CLASH);
  closeThis();
}
