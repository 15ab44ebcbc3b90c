/*
 * Shows the chosen server, and the account where the game has its own login, and starts the
 * connection. A loop of one second keeps the server name current. A tap on the server or the
 * button goes through hasServers, which asks for the list when there is none; enter checks
 * maintenance, servers and session in that order.
 */
#include "features/login/LoginEnterView.h"

#include "features/login/LoginFacade.h"
#include "features/login/LoginMsg.h"
#include "features/login/SocketFacade.h"
#include "game/platform/AneFace.h"
#include "game/platform/SdkFacade.h"
#include "game/report/GameHttpRequest.h"
#include "game/socket/GameSocketManager.h"
#include "game/ui/Message.h"
#include "game/window/LoadingWindow.h"
#include "runtime/motion/Tween.h"

LoginEnterView::LoginEnterView() {
  if (ui.account) ui.account->field.onClick = [] { App::gameBus.sendMsg(LoginMsg::SHOW_LOGIN_VIEW); };
  ui.server.field.onClick = [this] {
    if (hasServers()) App::gameBus.sendMsg(LoginMsg::SHOW_LOGIN_REGIONAL_VIEW);
  };
  ui.enterBtn.onClick = [this] { enter(); };
  App::timer.doLoop(1000, {this, &LoginEnterView::updateServerName});
  Tween::to(ui.enterBtn, 1.65, {.alpha = 0.01f}).ease(Ease::linear).repeat().yoyo();
}

void LoginEnterView::open() {
  AneFace::logcat("open== ");
  LoginForm::open();
  const LoginInfoVo& info = LoginFacade::dataManager.loginInfo;
  if (ui.account) ui.account->value.setText(info.isDevice() ? "设备登录" : info.useName());
  updateServerName();
}

void LoginEnterView::updateServerName() {
  // Without a list the old text stays.
  if (LoginFacade::dataManager.updateServer()) ui.server.value.setText(LoginFacade::dataManager.loginInfo.serverName);
}

bool LoginEnterView::hasServers() {
  updateServerName();
  if (LoginFacade::dataManager.regionalVo) return true;
  // The tap that finds no server ends here; the player has to tap again once the list has come.
  Message::show("请稍候，正在加载平台信息！！！");
  LoginFacade::regionalManager.initRegionalList();
  return false;
}

void LoginEnterView::enter() {
  const LoginMaintainManager& maintain = LoginFacade::maintainManager;
  if (maintain.isMaintaining()) {
    const std::string& msg = maintain.maintainMsg();
    return SocketFacade::socketAlert.backLoginPage(msg.empty() ? "主公，服务器正在维护，请稍后再来！" : msg);
  }
  if (!hasServers()) return;
  GameHttpRequest::gameCount(CountType::LOGIN_ENTER_GAME);
  AneFace::logcat("点击进入游戏");
  const SystemVo& system = GameManager::systemVo;
  // Without a session the game's own login goes back to its page. With the SDK an account alone is
  // enough to go on, and its login starts again only when both are missing.
  if (system.sessionId.empty() && ui.account) return App::gameBus.sendMsg(LoginMsg::SHOW_LOGIN_VIEW);
  if (system.sessionId.empty() && system.account.empty()) return SdkFacade::sdkCalls->startLogin();
  LoadingWindow::open();
  // The socket gets its addresses from regionalVo, through the function set in LoginFacade::init,
  // so hasServers has to succeed first.
  App::socket.conn();
}
