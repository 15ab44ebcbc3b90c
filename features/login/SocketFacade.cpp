#include "features/login/SocketFacade.h"

#include "features/login/InitSocketCmd.h"
#include "game/core/GameEvent.h"
#include "game/platform/AneFace.h"
#include "game/protocol/Login.h"
#include "game/socket/GameSocketManager.h"
#include "game/sound/GameSoundManager.h"
#include "game/window/LoadingWindow.h"
#include "game/window/LoginAlert.h"
#include "game/window/WindowManager.h"

namespace {
constexpr const char* unreachable = "网络连接失败，请检查你的网络状况，或尝试重启网络。如有疑问，请联系客服";
constexpr uint32_t connectAgain = 4;  // the only notice that doesn't lead to the login page
}  // namespace

void SocketAlertManager::registerEvent() {
  App::socket.onConnecting = [] { LoadingWindow::open("正在连接游戏中，请稍等...", 0.2f); };
  App::socket.onConnected = [] {
    LoadingWindow::open();
    InitSocketCmd::awaitAnswer();
  };
  // Whoever logs in again begins in the city: no battle or map that was open goes on.
  App::gameBus.registerMsg(GameEvent::CONNECTION_LOST, &WindowManager::disposeWindow);
  App::socket.onFailed = {this, [this] { backLoginPage(unreachable); }};
  App::socket.onClosed = {this, [this] { backLoginPage(); }};
}

void SocketAlertManager::backLoginPage(const std::string& msg) {
  if (!App::socket.isAlert) interrupt(msg, false);
}

void SocketAlertManager::serverCloseConnect(const U9910& notice) {
  interrupt(notice.msg, notice.type == connectAgain);
  GameSoundManager::getInstance().stopAll();
}

void SocketAlertManager::interrupt(const std::string& msg, bool again) {
  App::socket.isAlert = true;
  InitSocketCmd::answered();
  App::socket.closeSocket();  // else the next attempt would find it connected, and wait for ever
  if (!again) WindowManager::disposeAllWindow();
  LoginAlert::show(msg, {this, again ? &SocketAlertManager::confirmReconnection : &SocketAlertManager::confirmConnectClose});
}

void SocketAlertManager::confirmConnectClose() {
  App::socket.isAlert = false;
  AneFace::logcat("---------------------返回登录页");
  onLeave();
}

void SocketAlertManager::confirmReconnection() {
  App::socket.isAlert = false;
  WindowManager::disposeWindow();
  App::socket.conn();
}
