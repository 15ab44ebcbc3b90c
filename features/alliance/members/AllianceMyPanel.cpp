/*
 * Shows the player's own alliance with its members and lets him quit or open the settings. Each
 * ALLIANCE_MYALLIANCE_UPDATE redraws all of it from the data held.
 */
#include "features/alliance/members/AllianceMyPanel.h"

#include "game/core/GameManager.h"
#include "game/window/Alert.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Alliance.h"

AllianceMyPanel::AllianceMyPanel() {
  head_.moveTo(20, 116);
  setting_.onClick = [] { WindowManager::openWindow(WindowName::ALLIANCESETTING_VIEW); };
  quit_.onClick = [this] { askToQuit(); };
  hearWhileShown(AllianceMsg::ALLIANCE_MYALLIANCE_UPDATE, {this, &AllianceMyPanel::panelRefresh});
}

void AllianceMyPanel::panelRefresh() {
  const AllianceDataManager& data = AllianceFacade::dataManager;
  const AllianceVo& mine = GameManager::alliance;
  head_.show(mine.name, data.members().size(), mine.honor, data.terms);
  members_.setDataSource(rowsOf(data.members(), true));
  // Relies on higher posts having greater values, so that the leader passes too.
  setting_.setVisible(mine.post >= AlliancePost::DEPUTY);
}

void AllianceMyPanel::askToQuit() {
  // The leader is also warned that he gives up the alliance. The request is sent only from the
  // alert's callback.
  const std::string leads = GameManager::alliance.post >= AlliancePost::LEADER ? "退出即放弃您的联盟！\n" : "";
  Alert::showMsg(leads + "退出联盟后联盟贡献将会变为0，是否确定退出联盟？",
                 {this, [this] { AllianceFacade::quit.send({}, &quit_); }},
                 {.goesBy = [] { return GameManager::alliance.post; }});
}
