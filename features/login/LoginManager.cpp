/*
 * Leads from the arrival at the login pages to a session. gotoLoginView loads the assets;
 * commonLogin then requests the maintenance state, shows the background and chooses between the
 * game's own login and the SDK. On the first way loginGame and directionLogin both pass through
 * begin, which notes the credentials, and end in loginComplete, which stores the session or
 * explains the failure. The state is shared through loginInfo and the system record.
 */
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

void showInputs() { post(LoginMsg::ADD_LOGIN_INFO_VIEW); }

// The inputs are gone while the alert is up; showInputs, handed to it, brings them back.
void explain(const std::string& msg) {
  post(LoginMsg::REMOVE_LOGIN_INFO_VIEW);
  LoginAlert::show(msg, showInputs);
}
}  // namespace

void LoginManager::registerEvent() {
  App::gameBus.registerMsg(GameEvent::GO_TO_LOGIN_VIEW, {this, &LoginManager::gotoLoginView});
  App::gameBus.registerMsg(GameEvent::LOG_OFF, {this, &LoginManager::gotoLoginView});
}

void LoginManager::gotoLoginView() {
  App::isLoginWindow = true;
  // The pages are first shown in commonLogin, after the assets have been loaded.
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
    // A server chosen in this run is kept; the stored one only fills the gap.
    if (loginInfo().serverId() <= 0) loginInfo().setServerId(account->serverId);
    loginInfo().host.clear();
  }
  post(LoginMsg::SHOW_LOGIN_ENTER_VIEW);
}

// Who was logged in last, in this run or else before; without the player's help when nothing is missing.
void LoginManager::login() {
  LoginInfoVo& info = loginInfo();
  // The store is read only when this run has no name yet, so a return to the login pages keeps the
  // present login.
  const auto account = info.useName().empty() ? LoginFacade::sharedObject.getAccount() : std::nullopt;
  if (account) {
    info.setUseName(account->useName);
    info.usePwd = account->usePwd();
    if (info.serverId() <= 0) info.setServerId(account->serverId);
  }
  if (info.useName().empty()) return post(LoginMsg::SHOW_LOGIN_VIEW);
  // A device login has no password, so it branches off before fault looks at one.
  if (info.isDevice()) return directionLogin();
  const bool complete = LoginRule::fault(info.useName(), info.usePwd).empty();
  complete ? loginGame(info.useName(), info.usePwd) : post(LoginMsg::SHOW_LOGIN_VIEW);
}

void LoginManager::loginGame(const std::string& name, const std::string& password) {
  const std::string fault = LoginRule::fault(name, password);
  if (!fault.empty()) return Message::show(fault);
  AccountService::login(name, password, begin(name, password));
}

void LoginManager::directionLogin() {
  if (!LoginRule::isGameAccountSysLogin()) return;
  AccountService::loginDevice(begin(AneFace::getDeviceId(), ""));
}

void LoginManager::enterWithoutAccount() {
  if (AneFace::keepsDeviceId()) return directionLogin();
  post(LoginMsg::REMOVE_LOGIN_INFO_VIEW);
  // Both answers bring the inputs back: cancelling does only that, while going on then logs in as
  // the device.
  const auto enter = [this] { showInputs(), directionLogin(); };
  LoginAlert::show("主公，设备存储空间不足，下次登录将找不回您的城池，建议先注册账号。是否仍要进入？", {this, enter},
                   LoginAlert::Cancel{showInputs});
}

AccountService::Answer LoginManager::begin(const std::string& name, const std::string& password) {
  // Noted before the answer comes, so a failed attempt also leaves its name and password in
  // loginInfo.
  loginInfo().setUseName(name);
  loginInfo().usePwd = password;
  GameManager::systemVo.setPlatform(PlatformConsts::platform);
  LoadingWindow::open();
  // The answer is bound to this object and not to the manager. A new attempt replaces it, so the
  // earlier attempt loses its owner and cannot overwrite the newer one's result.
  running_ = make<Object>();
  return {running_.get(), [this](const AccountReply& reply) { loginComplete(reply); }};
}

void LoginManager::loginComplete(const AccountReply& reply) {
  LoadingWindow::close();
  if (reply.success) {
    loginInfo().sessionId = GameManager::systemVo.sessionId = reply.msg;
    return post(LoginMsg::SHOW_LOGIN_ENTER_VIEW);
  }
  // The page comes first, because explain then tells the open view to remove its inputs; the
  // attempt may have started without the login page.
  post(LoginMsg::SHOW_LOGIN_VIEW);
  explain(reply.msg);
}

void LoginManager::regist(const std::string& name, const std::string& password, const std::string& again) {
  if (LoadingWindow::isLoading()) return;  // the veil keeps fingers away, and no keyboard
  const std::string fault = LoginRule::registerFault(name, password, again);
  if (!fault.empty()) return Message::show(fault);
  LoadingWindow::open();
  // Name and password are captured by value, since the answer comes in a later turn, when the
  // caller's strings may be gone.
  const auto complete = [this, name, password](const AccountReply& reply) {
    // Closed before loginGame, which opens the loading window again for its own request.
    LoadingWindow::close();
    if (!reply.success) return explain(reply.msg);
    loginGame(name, password);
  };
  AccountService::regist(name, password, {this, complete});
}

// Only fills the system record and shows no page; LoginEnterView::enter looks at account and
// session when the player taps the button.
void LoginManager::sdkLoginSuccess(const std::string& account, const std::string& sessionID, const std::string& nickName,
                                   const std::string& accPlatBind, const std::string& extraPlat) {
  SystemVo& system = GameManager::systemVo;
  system.account = account;
  system.sessionId = sessionID;
  system.nickName = nickName;
  system.accPlatBind = accPlatBind;
  system.extraPlat = extraPlat;
}
