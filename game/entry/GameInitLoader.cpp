/*
 * Runs the start-up steps once the host document is there: settings first, then handlers and
 * regions, then the login assets, whose callback opens the login view.
 */
#include "game/entry/GameInitLoader.h"

#include "game/assets/ModuleAssetManager.h"
#include "game/entry/GameCenterControler.h"
#include "game/entry/InitSocketCmd.h"
#include "game/entry/LoaderInitManager.h"
#include "game/entry/SocketFacade.h"
#include "game/login/LoginFacade.h"
#include "game/login/LoginRule.h"
#include "game/report/GameHttpRequest.h"

namespace {
// Lives at file scope because the callback may run after afterLoadHostXml has returned.
LoaderInitManager loginManager;

void onLoginPictures() {
  GameHttpRequest::gameCount(CountType::OPEN_CLIENT);
  loginManager.initLoginView();
}
}  // namespace

void GameInitLoader::afterLoadHostXml() {
  GameCenterControler::decodeHost();
  InitSocketCmd::registerCmd();
  SocketFacade::socketAlert.registerEvent();
  LoginFacade::regionalManager.initRegionalList();
  ModuleAssetManager::instance().loadAssetList(LoginRule::getLoginList(), onLoginPictures);
}
