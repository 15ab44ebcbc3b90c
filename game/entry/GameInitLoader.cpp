#include "game/entry/GameInitLoader.h"

#include "game/assets/Asset.h"
#include "game/assets/ModuleAssetManager.h"
#include "game/entry/GameCenterControler.h"
#include "game/entry/InitSocketCmd.h"
#include "game/entry/LoaderInitManager.h"
#include "game/entry/SocketFacade.h"
#include "game/report/GameHttpRequest.h"

namespace {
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
  ModuleAssetManager::instance().loadAssetList({Asset::url + "ui/login" + Asset::SUFFIX, Asset::url + "ui/logo" + Asset::SUFFIX}, onLoginPictures);
}
