/*
 * Closes whatever the game shows and drops data, so that a login can follow. Both ways out run
 * closeGame() first; they differ in which data they dispose of, and only reconnectOnLoss()
 * announces a log-off.
 */
#include "entry/LeaveGame.h"

#include "features/city/City.h"
#include "features/hud/MainFacade.h"
#include "features/story/DialogueManager.h"
#include "features/story/GameStoryManager.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvent.h"
#include "game/platform/AneFace.h"
#include "game/sound/GameSoundManager.h"
#include "game/ui/GuideButtonManager.h"
#include "game/ui/LayerManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Common.h"

namespace {
// A feature that keeps more than windows and data managers adds its line here.
void closeGame() {
  GameSoundManager::getInstance().stopAll();
  GuideButtonManager::clearAllButton();
  LayerManager::messageLayer->removeAll();
  DialogueManager::dispose();
  GameStoryManager::clear();
  App::gameBus.sendMsg(CityMsg::CLOSE_CITY);
  App::gameBus.sendMsg(MainMsg::CLOSE_MAIN_TOTAL_UI);
  WindowManager::closeWindow(WindowName::CREATION_ROLE_VIEW);
  WindowManager::disposeAllWindow();
}
}  // namespace

void reconnectOnLoss() {
  closeGame();
  GameDataManager::disposeGameData();
  AneFace::logcat(">>>>> changeUser2");
  // Sent last, so that whoever hears it finds the windows closed and the game data already gone.
  App::gameBus.sendMsg(GameEvent::LOG_OFF);
}

void beginAnew() {
  closeGame();
  GameDataManager::disposeLoginData();
}
