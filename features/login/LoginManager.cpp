#include "features/login/LoginManager.h"

#include "features/login/LoginFacade.h"
#include "features/login/LoginMsg.h"
#include "features/login/LoginRule.h"
#include "game/assets/ModuleAssetManager.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/platform/AneFace.h"
#include "game/platform/PlatformConsts.h"
#include "game/platform/SdkFacade.h"
#include "game/ui/Message.h"
#include "game/window/LoadingWindow.h"
#include "game/window/LoginAlert.h"

namespace {
LoginInfoVo& loginInfo() { return LoginFacade::dataManager.loginInfo; }
void post(const Msg<>& message) { App::gameBus.sendMsg(message); }

void askAccount() {
  post(LoginMsg::CLOSE_LOGIN_ENTER_VIEW);
  post(LoginMsg::SHOW_LOGIN_VIEW);
}

void begin(const std::string& name, const std::string& password) {
  loginInfo().setUseName(name);
  loginInfo().usePwd = password;
  GameManager::systemVo.setPlatform(PlatformConsts::platform);
  LoadingWindow::open();
}

void explain(const std::string& msg) {
  post(LoginMsg::REMOVE_LOGIN_INFO_VIEW);
  LoginAlert::show(msg, [] { post(LoginMsg::ADD_LOGIN_INFO_VIEW); });
}
}  // namespace

void LoginManager::registerEvent() {
  App::gameBus.registerMsg(GameEvent::GO_TO_LOGIN_VIEW, {this, &LoginManager::gotoLoginView});
  App::gameBus.registerMsg(GameEvent::LOG_OFF, {this, &LoginManager::gotoLoginView});
}

void LoginManager::gotoLoginView() {
  App::isLoginWindow = true;
  ModuleAssetManager::instance().loadAssetList(LoginRule::getLoginList(), {this, &LoginManager::commonLogin});
}

void LoginManager::commonLogin() {
  LoginFacade::maintainManager.request();
  post(LoginMsg::SHOW_LOGIN_BG_VIEW);
  LoginRule::isGameAccountSysLogin() ? login() : sdkLogin();
}

void LoginManager::sdkLogin() {
  SdkFacade::sdkCalls->startLogin();
  if (const auto account = LoginFacade::sharedObject.getAccount()) {
    if (loginInfo().serverId() <= 0) loginInfo().setServerId(account->serverId);
    loginInfo().host.clear();
  }
  post(LoginMsg::SHOW_LOGIN_ENTER_VIEW);
}

// Who was logged in last, in this run or else before; without the player's help when nothing is missing.
void LoginManager::login() {
  LoginInfoVo& info = loginInfo();
  const auto account = info.useName().empty() ? LoginFacade::sharedObject.getAccount() : std::nullopt;
  if (account) {
    info.setUseName(account->useName);
    info.usePwd = account->usePwd();
    if (info.serverId() <= 0) info.setServerId(account->serverId);
  }
  if (info.useName().empty()) return askAccount();
  if (info.isDevice()) return directionLogin();
  const bool complete = LoginRule::fault(info.useName(), info.usePwd).empty();
  complete ? loginGame(info.useName(), info.usePwd) : askAccount();
}

void LoginManager::loginGame(const std::string& name, const std::string& password) {
  const std::string fault = LoginRule::fault(name, password);
  if (!fault.empty()) return Message::show(fault);
  begin(name, password);
  AccountService::login(name, password, {this, &LoginManager::loginComplete});
}

void LoginManager::directionLogin() {
  if (!LoginRule::isGameAccountSysLogin()) return;
  begin(AneFace::getDeviceId(), "");
  AccountService::loginDevice({this, &LoginManager::loginComplete});
}

void LoginManager::loginComplete(const AccountReply& reply) {
  LoadingWindow::close();
  if (reply.success) {
    loginInfo().sessionId = GameManager::systemVo.sessionId = reply.msg;
    post(LoginMsg::SHOW_LOGIN_ENTER_VIEW);
    return post(LoginMsg::CLOSE_LOGIN_VIEW);
  }
  askAccount();
  explain(reply.msg);
}

void LoginManager::regist(const std::string& name, const std::string& password, const std::string& again) {
  const std::string fault = LoginRule::registerFault(name, password, again);
  if (!fault.empty()) return Message::show(fault);
  LoadingWindow::open();
  const auto complete = [this, name, password](const AccountReply& reply) {
    LoadingWindow::close();
    if (!reply.success) return explain(reply.msg);
    loginGame(name, password);
    post(LoginMsg::CLOSE_LOGIN_REGISTER_VIEW);
  };
  AccountService::regist(name, password, {this, complete});
}

void LoginManager::sdkLoginSuccess(const std::string& account, const std::string& sessionID, const std::string& nickName,
                                   const std::string& accPlatBind, const std::string& extraPlat) {
  SystemVo& system = GameManager::systemVo;
  system.account = account;
  system.sessionId = sessionID;
  system.nickName = nickName;
  system.accPlatBind = accPlatBind;
  system.extraPlat = extraPlat;
}
