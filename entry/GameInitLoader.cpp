/*
 * Prepares the connection and the login, then starts the first loading. The settings are decoded
 * first, the socket's handlers and the region list follow, and the login pictures are requested
 * last; their arrival hands over to loginManager, which lives as long as the program and keeps the
 * start callback until then.
 */
#include "entry/GameInitLoader.h"

#include "entry/GameCenterController.h"
#include "entry/LeaveGame.h"
#include "entry/LoaderInitManager.h"
#include "features/login/InitSocketCmd.h"
#include "features/login/LoginFacade.h"
#include "features/login/LoginRule.h"
#include "features/login/SocketFacade.h"
#include "game/assets/ModuleAssetManager.h"
#include "game/core/App.h"
#include "game/protocol/Login.h"
#include "game/report/GameHttpRequest.h"
#include "game/socket/GameSocketManager.h"

namespace {
LoaderInitManager loginManager;

void onLoginPictures() {
  GameHttpRequest::gameCount(CountType::OPEN_CLIENT);
  loginManager.initLoginView();
}
}  // namespace

void GameInitLoader::afterLoadHostXml(Callback<> startGame) {
  loginManager.startGame = std::move(startGame);
  GameCenterController::decodeHost();
  App::socket.addCMD<U1110>([](const U1110& reply) {
    // A reply with ret 0, or one that comes while the login window is up, closes nothing.
    if (reply.ret && !App::isLoginWindow) beginAnew();
  });
  InitSocketCmd::registerCmd();
  SocketFacade::socketAlert.registerEvent();
  SocketFacade::socketAlert.onLeave = reconnectOnLoss;
  LoginFacade::regionalManager.initRegionalList();
  ModuleAssetManager::instance().loadAssetList(LoginRule::getLoginList(), onLoginPictures);
}
