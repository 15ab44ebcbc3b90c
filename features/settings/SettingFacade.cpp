#include "features/settings/SettingFacade.h"

#include "features/login/SocketFacade.h"
#include "features/settings/SettingFeedBackPanel.h"
#include "features/settings/SettingPanel.h"
#include "game/core/GameEvent.h"
#include "game/platform/AneFace.h"
#include "game/protocol/Player.h"
#include "game/socket/GameSocketManager.h"
#include "game/sound/GameSoundManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Social.h"

void SettingDataManager::apply() {
  GameSoundManager::getInstance().switches = {.music = settingVo.music, .sound = settingVo.sound};
}

void SettingFacade::send9997() {
  const SettingVo& is = dataManager.settingVo;
  P9997 request;
  request.music1 = is.music, request.music2 = is.sound, request.mail = is.mail, request.friends = is.friends;
  App::socket.send(request);
}

void SettingFacade::changeUser() {
  AneFace::logcat(">>> changeUser");
  App::socket.closeSocket();
  SocketFacade::socketAlert.onLeave();
}

void SettingFacade::init() {
  App::gameBus.registerMsg(GameEvent::GAME_START, [] { App::socket.send(P9996()); });
  App::socket.addCMD<U9996>([](const U9996& settings) {
    dataManager.settingVo = {settings.music1 != 0, settings.music2 != 0, settings.mail != 0, settings.friends != 0};
    dataManager.apply();
    App::gameBus.sendMsg(GameEvent::SETTING_VIEW_UPDATE);
  });
  WindowManager::bind<SettingPanel>(WindowName::SETTING_PANEL);
  WindowManager::bind<SettingFeedBackPanel>(WindowName::SETTING_FEEDBACK_PANEL);
}
