/*
 * Gets the server list from the game centre and tells the bus when that is settled. A usable
 * answer goes to the data manager and then into storage; otherwise the stored list is read
 * instead. isAsking_ holds from the request until either callback.
 */
#include "features/login/LoginRegionalManager.h"

#include "features/login/GameCentre.h"
#include "features/login/LoginFacade.h"
#include "features/login/LoginMsg.h"
#include "game/core/GameManager.h"
#include "game/report/ShowLog.h"

void LoginRegionalManager::initRegionalList() {
  // Testing the flag also sets it, but only when no server is known yet.
  if (LoginFacade::dataManager.regionalVo || std::exchange(isAsking_, true)) return;
  const SystemVo& system = GameManager::systemVo;
  const std::string version =
      "&verCode=" + Http::escape(system.clientVersion) + "&verName=" + Http::escape(system.innerModuleVersion);
  loader_.load(GameCentre::url("svrlist") + version, {this, &LoginRegionalManager::loaded},
               {this, &LoginRegionalManager::failed});
}

void LoginRegionalManager::loaded(const std::string& list) {
  isAsking_ = false;
  if (!LoginFacade::dataManager.initRegionalList(list)) return failed("an answer that lists none");
  Message::showLog("平台信息拉取成功");
  // Stored only once accepted, so a bad answer can't replace the last good list.
  LoginFacade::sharedObject.flushServerList(list);
  App::gameBus.sendMsg(LoginMsg::SERVER_LIST_INIT_COMPLETE);
}

void LoginRegionalManager::failed(const std::string& what) {
  isAsking_ = false;
  Message::logEverywhere(">>> 平台信息拉取失败" + what);
  LoginFacade::dataManager.initRegionalList(LoginFacade::sharedObject.getServerList());
  App::gameBus.sendMsg(LoginMsg::SERVER_LIST_INIT_COMPLETE);
}
