/*
 * Puts the lobby together from three tabs and makes sure, before they are shown, that they don't
 * work with old figures.
 */
#include "features/allianceBattle/lobby/AllianceBattlePanel.h"

#include "features/allianceBattle/AllianceBattle.h"
#include "features/allianceBattle/lobby/AllianceBattleGradeRankView.h"
#include "features/allianceBattle/lobby/AllianceBattleRankViews.h"

namespace {
// Built at the first call and kept from then on, so the reference stays valid for every window
// made later.
const std::vector<TabWindow::Page>& pages() {
  static const std::vector<TabWindow::Page> all{{"allianceBattle/tab_rank", TabWindow::panel<AllianceBattleGradeRankView>},
                                                {"allianceBattle/tab_alliance", TabWindow::panel<AllianceBattleClanRankView>},
                                                {"allianceBattle/tab_person", TabWindow::panel<AllianceBattleRoleRankView>}};
  return all;
}
}  // namespace

AllianceBattlePanel::AllianceBattlePanel() : TabWindow(pages(), AllianceBattleFacade::dataManager.targetLabel) {
  setTitleImage("allianceBattle/title");
}

void AllianceBattlePanel::open() {
  AllianceBattleDataManager& data = AllianceBattleFacade::dataManager;
  if (!data.u13000) AllianceBattleFacade::ask();
  // Must come before TabWindow::open(): the ranking tabs send a request only while their answer is
  // missing, so old ones have to be gone by then.
  if (data.isRunning()) data.forgetRankings();  // by now others may lead
  TabWindow::open();
}
