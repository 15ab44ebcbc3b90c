#include "features/settings/SettingFacade.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvent.h"
#include "game/sound/GameSoundManager.h"
#include "tests/support/Client.h"
#include "tests/support/ScriptedServer.h"

namespace {
using Setting = Client;
}

TEST_F(Setting, ThereIsSoundFromTheServersAnswerToTheLogOff) {
  SettingFacade::init();
  const auto& switches = GameSoundManager::getInstance().switches;
  ScriptedServer server;
  server.say(U9996{.music1 = 2, .music2 = 0});
  EXPECT_TRUE(switches.music && !switches.sound);
  server.say(U9996{.music1 = 0, .music2 = 1});
  EXPECT_TRUE(!switches.music && switches.sound);
  GameDataManager::disposeGameData();
  EXPECT_FALSE(switches.sound);
}
