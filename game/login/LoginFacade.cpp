/*
 * Ties the login pages to the messages that open, close and change them, and tells the socket
 * where to connect. init() first builds the page controllers, then sets up the socket, and lets
 * the login manager register its events last.
 */
#include "game/login/LoginFacade.h"

#include "game/login/LoginBgView.h"
#include "game/login/LoginEnterView.h"
#include "game/login/LoginMsg.h"
#include "game/login/LoginPageController.h"
#include "game/login/LoginRegionalView.h"
#include "game/login/LoginRegisterView.h"
#include "game/login/LoginView.h"
#include "game/protocol/Login.h"

namespace {
using namespace LoginMsg;

struct Pages {
  LoginPageController<LoginView> login{SHOW_LOGIN_VIEW, CLOSE_LOGIN_VIEW};
  LoginPageController<LoginEnterView> enter{SHOW_LOGIN_ENTER_VIEW, CLOSE_LOGIN_ENTER_VIEW};
  LoginPageController<LoginRegisterView> regist{SHOW_LOGIN_REGISTER_VIEW, CLOSE_LOGIN_REGISTER_VIEW};
  LoginPageController<LoginRegionalView> regional{SHOW_LOGIN_REGIONAL_VIEW, CLOSE_LOGIN_REGIONAL_VIEW};
  LoginPageController<LoginBgView> background{SHOW_LOGIN_BG_VIEW, CLOSE_LOGIN_BG_VIEW};

  Pages() {
    // Two pages hear the same pair of messages; hears() passes them only to a page that is there.
    login.hears(ADD_LOGIN_INFO_VIEW, &LoginView::addInfo);
    login.hears(REMOVE_LOGIN_INFO_VIEW, &LoginView::removeInfo);
    regist.hears(ADD_LOGIN_INFO_VIEW, &LoginRegisterView::addInfo);
    regist.hears(REMOVE_LOGIN_INFO_VIEW, &LoginRegisterView::removeInfo);
    enter.hears(SEVER_LIST_INIT_COMPLETE, &LoginEnterView::updateServerName);
    // The background follows the messages of two other pages, so that its logo is away while
    // either is open and comes back when it closes.
    for (const char* page : {SHOW_LOGIN_REGISTER_VIEW, SHOW_LOGIN_REGIONAL_VIEW}) background.hears(page, &LoginBgView::hideLogo);
    for (const char* page : {CLOSE_LOGIN_REGISTER_VIEW, CLOSE_LOGIN_REGIONAL_VIEW})
      background.hears(page, &LoginBgView::showLogo);
  }
};
}  // namespace

void LoginFacade::init() {
  // Static, because the handlers on the bus keep pointers to these controllers and run long after
  // init() has returned.
  static Pages pages;
  // The server is looked up at each call, so a later choice counts; without one the list is empty.
  // The last address is the remembered one, which the handler below replaces.
  App::socket.addresses = [] {
    const auto& server = dataManager.regionalVo;
    return server ? GameSocketManager::Addresses{server->host, server->ip1, dataManager.loginInfo.host}
                  : GameSocketManager::Addresses();
  };
  App::socket.addCMD<U1110>([](const U1110& reply) {  // a role has entered the game
    // A ret of 0 leaves the remembered host as it was.
    if (reply.ret == 0) return;
    dataManager.loginInfo.host = App::socket.remoteAddress();
    dataManager.loginInfo.flush();
  });
  loginManager.registerEvent();
}
