/*
 * Connects the login feature's parts at start-up. It creates the controllers that tie each view to
 * the messages that show and close it, tells the socket where to find the chosen server, and saves
 * the login when a role has entered. From then on the managers steer the pages by messages and
 * share their data through the facade's static members.
 */
#include "features/login/LoginFacade.h"

#include "features/login/LoginBgView.h"
#include "features/login/LoginEnterView.h"
#include "features/login/LoginMsg.h"
#include "features/login/LoginPageController.h"
#include "features/login/LoginRegionalView.h"
#include "features/login/LoginRegisterView.h"
#include "features/login/LoginView.h"
#include "game/protocol/Login.h"
#include "game/socket/GameSocketManager.h"

namespace {
using namespace LoginMsg;

// One follows the other, and the last goes with the background.
constexpr Msg<> pages[] = {SHOW_LOGIN_VIEW, SHOW_LOGIN_ENTER_VIEW, SHOW_LOGIN_REGISTER_VIEW, SHOW_LOGIN_REGIONAL_VIEW,
                           CLOSE_LOGIN_BG_VIEW};

struct Pages {
  LoginPageController<LoginView> login{SHOW_LOGIN_VIEW, pages};
  LoginPageController<LoginEnterView> enter{SHOW_LOGIN_ENTER_VIEW, pages};
  LoginPageController<LoginRegisterView> regist{SHOW_LOGIN_REGISTER_VIEW, pages};
  LoginPageController<LoginRegionalView> regional{SHOW_LOGIN_REGIONAL_VIEW, pages};
  // Closes on a single message, while the four pages share the whole list; so the background stays
  // when one page replaces another.
  LoginPageController<LoginBgView> background{SHOW_LOGIN_BG_VIEW, std::span(&CLOSE_LOGIN_BG_VIEW, 1)};

  Pages() {
    // The login and registration pages both hear these two messages, so LoginManager can clear the
    // inputs without knowing which page is open.
    login.viewHears(ADD_LOGIN_INFO_VIEW, &LoginView::addInfo);
    login.viewHears(REMOVE_LOGIN_INFO_VIEW, &LoginView::removeInfo);
    regist.viewHears(ADD_LOGIN_INFO_VIEW, &LoginRegisterView::addInfo);
    regist.viewHears(REMOVE_LOGIN_INFO_VIEW, &LoginRegisterView::removeInfo);
    enter.viewHears(SERVER_LIST_INIT_COMPLETE, &LoginEnterView::updateServerName);
    for (const Msg<>& page : {SHOW_LOGIN_REGISTER_VIEW, SHOW_LOGIN_REGIONAL_VIEW})
      background.viewHears(page, &LoginBgView::hideLogo);
    for (const Msg<>& page : {SHOW_LOGIN_VIEW, SHOW_LOGIN_ENTER_VIEW}) background.viewHears(page, &LoginBgView::showLogo);
  }
};
}  // namespace

void LoginFacade::init() {
  // Static, so that the controllers outlive this call.
  static Pages pages;
  // A function rather than a fixed set, because regionalVo changes with the player's choice.
  // Without a server it gives an empty set.
  App::socket.addresses = [] {
    const auto& server = dataManager.regionalVo;
    return server ? GameSocketManager::Addresses{server->host, server->ip1, dataManager.loginInfo.host}
                  : GameSocketManager::Addresses();
  };
  App::socket.addCMD<U1110>([](const U1110& reply) {  // a role has entered the game
    if (reply.ret == 0) return;
    // Taken only after a role was accepted, so the saved address is one that worked; setServerId
    // clears it when the server changes.
    dataManager.loginInfo.host = App::socket.remoteAddress();
    dataManager.loginInfo.flush();
  });
  loginManager.registerEvent();
}
