/*
 * Lists the player's fights on the ladder. Coming on stage asks for the reports of the kind
 * StriveFacade::reports, and the loaded message hands the manager's challengeList to the list.
 * Each row turns its record into a StriveReport, which settles who the rival was and who won, and
 * takes the rest from the record itself.
 */
#include "features/strive/StriveRecordPanel.h"

#include "features/battle/BattleFacade.h"
#include "features/strive/StriveReport.h"
#include "game/socket/GameSocketManager.h"
#include "game/window/names/Contests.h"

StriveRecordItem::StriveRecordItem() {
  add(UITools::createImage("common/goods/small_fight", {.x = 602, .y = 120}));
  add(UITools::createImage("common/goods/small_medal", {.x = 602, .y = 152}));
  units_.moveTo(8, 80);
  replay_.onClick = [this] { BattleFacade::replay(static_cast<int>(data<U10546List>().id), WindowName::STRIVE_PANEL); };
}

void StriveRecordItem::update() {
  const auto& log = data<U10546List>();
  // Built anew at each update, so the row keeps no state that could fall behind its record. The
  // name, clan, units and story below are the rival's view of it, whichever side he fought on.
  const StriveReport report(log);
  const U10546Attacker& rival = report.rival;
  name_.setText(rival.name + " lv." + std::to_string(rival.lev));
  clan_.setText(rival.clanName.empty() ? "" : (report.challenged ? "联盟： " : "所属联盟： ") + rival.clanName);
  time_.show(log.ts, 2);
  story_.setHtml(report.story);
  fight_.setText(std::to_string(rival.fight)), honor_.setText(std::to_string(rival.honor));
  units_.show(report.units);
  UITools::setTexture(result_, report.won ? "strive/icon_Win" : "strive/icon_Lose");
  stars_.show(log.star);
  // A record without the flag keeps its button in place, but grey and deaf to touch. Both are set
  // in either case, so a row that gets another record does not keep the old look.
  replay_.setTouchable(log.flag);
  replay_.setFilter(log.flag ? Filter() : FilterTools::grayFilter());
}

StriveRecordPanel::StriveRecordPanel() {
  hearWhileShown(StriveMsg::CHALLENGE_RECORD_LOADED, {this, &StriveRecordPanel::panelRefresh});
}

void StriveRecordPanel::addedToStage() {
  TabPanel::addedToStage();
  App::socket.send(P10546{.type = StriveFacade::reports});
}

void StriveRecordPanel::panelRefresh() { list_.setDataSource(StriveFacade::dataManager.challengeList); }
