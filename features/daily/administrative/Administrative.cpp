/*
 * Tracks when the player's next salary is due and which rank he holds. The server's reply sets the
 * time, and a call booked for that moment runs changed() again, so the icon and the listeners
 * learn that the salary waits without another reply. Claiming goes through a request; when it
 * succeeds, paid() removes the mark, and salaryTime itself changes with the next reply.
 */
#include "features/daily/administrative/Administrative.h"

#include <algorithm>

#include "features/daily/administrative/AdministrativePanel.h"
#include "features/hud/MainFacade.h"
#include "game/core/Due.h"
#include "game/core/GameManager.h"
#include "game/core/ServerClock.h"
#include "game/goods/ClientTools.h"
#include "game/ui/GetAssetsManager.h"
#include "game/window/GotoWindow.h"
#include "game/window/SystemOpen.h"
#include "game/window/Unfinished.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Daily.h"

namespace {
void ask() { App::socket.send(P11202()); }
}  // namespace

const AdministrativeConfig& AdministrativeDataManager::career() {
  return administrative.getCareerByMedal(GameManager::playerVo->cup);
}

// False before the first reply, when there is no time to compare. A time equal to now already
// counts as due.
bool AdministrativeDataManager::canClaim() const { return salaryTime && *salaryTime <= ServerClock::now; }

void AdministrativeDataManager::myAdministrativeDataLoaded(const U11202& state) {
  salaryTime = state.salaryTime;
  Due::at(state.salaryTime, {this, &AdministrativeDataManager::changed});
  // Runs at once as well, because the new time can turn a waiting salary into one still to come.
  changed();
}

void AdministrativeDataManager::changed() {
  markIcon();
  App::gameBus.sendMsg(AdministrativeMsg::CAREER_UPDATE);
}

std::vector<AdministrativeConfig> AdministrativeDataManager::getAdministrativeDataSource() const {
  std::vector<AdministrativeConfig> above;
  for (const AdministrativeConfig& row : administrative.rows())
    if (row.id > career().id) above.push_back(row);
  // Sorted by id, lowest first, so the rank just above the player's leads. The list is empty when
  // no id is higher.
  std::ranges::sort(above, {}, &AdministrativeConfig::id);
  return above;
}

void AdministrativeDataManager::markIcon() const {
  using namespace MainIconMsg;
  App::gameBus.sendMsg(canClaim() ? ADD_ICON_EFFECT : REMOVE_ICON_EFFECT, MainIconId::POSITION);
  App::gameBus.sendMsg(CHANGE_ICON_NUM, MainIconId::POSITION, canClaim() ? 1 : 0);
}

void AdministrativeFacade::claim(BitmapButton* button) {
  ClientTools::claim(salary_, {}, button, AdministrativeDataManager::career().reward.list());
}

// The mark goes at once; the button changes when the server says when the next one is due.
void AdministrativeFacade::paid() {
  // Sent directly and not through markIcon(): salaryTime may still be the one just paid, and
  // canClaim() would then bring the mark back.
  App::gameBus.sendMsg(MainIconMsg::REMOVE_ICON_EFFECT, MainIconId::POSITION);
  App::gameBus.sendMsg(MainIconMsg::CHANGE_ICON_NUM, MainIconId::POSITION, 0);
  GetAssetsManager::showGetAssetsEffect(AdministrativeDataManager::career().reward.list());
}

void AdministrativeFacade::init() {
  systemOpen.whenOpen(SystemOpenType::POSITION, &ask);
  App::gameBus.registerMsg(MainMsg::OPEN_MAIN_TOTAL_UI, {&dataManager, &AdministrativeDataManager::markIcon});
  App::socket.addCMD<U11202>([](const U11202& state) { dataManager.myAdministrativeDataLoaded(state); });
  Unfinished::bind(TaskWindowType::POSITION, [] { return dataManager.canClaim() ? 1 : 0; });
  WindowManager::bind<AdministrativePanel>(WindowName::ADMINISTRATIVE_VIEW);
}
