#include "features/settings/SettingFacade.h"

#include "game/core/App.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvent.h"
#include "game/protocol/Player.h"
#include "game/socket/GameSocketManager.h"
#include "game/sound/GameSoundManager.h"

namespace {
class SettingDataManager : public IDataManager {
 public:
  void store(const U9996& settings) {
    GameSoundManager::getInstance().switches = {.music = settings.music1 != 0, .sound = settings.music2 != 0};
    App::gameBus.sendMsg(GameEvent::SETTING_VIEW_UPDATE);
  }
  void dispose() override { GameSoundManager::getInstance().switches = {}; }
};
}  // namespace

void SettingFacade::init() {
  static SettingDataManager dataManager;
  App::gameBus.registerMsg(GameEvent::GAME_START, [] { App::socket.send(P9996()); });
  App::socket.addCMD<U9996>({&dataManager, &SettingDataManager::store});
}
