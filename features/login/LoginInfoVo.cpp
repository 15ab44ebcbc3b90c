/*
 * Holds the current login, keeping name and server id in step with the system record.
 */
#include "features/login/LoginInfoVo.h"

#include "features/login/LoginFacade.h"
#include "game/core/GameManager.h"
#include "game/platform/AneFace.h"

void LoginInfoVo::setUseName(const std::string& name) { useName_ = GameManager::systemVo.account = name; }

void LoginInfoVo::setServerId(int32_t id) {
  if (id != serverId_) host.clear();  // it belongs to the server before
  serverId_ = GameManager::systemVo.zoneId = id;
}

// With a password set, even a name equal to the device id counts as an account.
bool LoginInfoVo::isDevice() const { return usePwd.empty() && useName_ == AneFace::getDeviceId(); }
void LoginInfoVo::flush() const { LoginFacade::sharedObject.flushAccount(useName_, usePwd, serverId_, host); }
