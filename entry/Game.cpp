/*
 * Carries the game from the moment it is put on the stage to its first page. Being added notes the
 * device, builds the layers and hands start() to the loader, which calls it when the resources are
 * in. start() puts up the testers' tools, runs the features' init and then listens for the game's
 * start and activation.
 */
#include "entry/Game.h"

#include <sys/utsname.h>

#include "entry/FirstEnterGame.h"
#include "entry/GameInitLoader.h"
#include "entry/gameClient.h"
#include "features/debug/TestArea.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/platform/AneFace.h"
#include "game/platform/GameEntry.h"
#include "game/platform/PlatformConsts.h"
#include "game/report/ShowLog.h"
#include "game/socket/GameSocketManager.h"
#include "game/ui/LayerManager.h"
#include "game/window/LoadingWindow.h"

namespace {
void noteDevice() {
  utsname system;
  uname(&system);
  SystemVo& systemVo = GameManager::systemVo;
  systemVo.setPlatform(PlatformConsts::platform);
  systemVo.clientVersion = GameEntry::version;
  systemVo.osVersion = std::string(system.sysname) + " " + system.release;
  systemVo.hardwareAddress = AneFace::getDeviceId();  // an id that the client has drawn says as much as the network card's
}
}  // namespace

void Game::addedToStage() {
  noteDevice();
  LayerManager::build(*this);
  GameInitLoader::afterLoadHostXml({this, &Game::start});
}

// host.xml decides what testers see.
void Game::addTestArea() {
  const pugi::xml_node host = GameEntry::HOST_XML.document_element();
  // exchange() sets the flag and answers its old value. start() runs again after a failed step,
  // and the tools must not be added twice.
  if (std::exchange(hasTools_, true)) return;
  // Already decided by now: decodeHost() sets it before the loading begins that ends in start().
  if (isTest) {
    add(make<TestArea>(host.child("particleEffect").text().get()));
    App::gameBus.failed.add([](const std::string& text) { Message::showLog(text); });
    Message::showLog(gameClient::sizes());
  }
  if (host.child("showStatsAt").text().as_int()) add(make<PerformanceCounter>());
}

void Game::start() {
  addTestArea();
  FirstEnterGame::initGame();
  App::gameBus.registerMsg(GameEvent::GAME_START, {this, &Game::gameStart});
  App::gameBus.registerMsg(GameEvent::ACTIVATE, {this, &Game::onActivate});
}

void Game::gameStart() {
  // child(0) needs a child to exist, so an empty login layer is passed over.
  if (LayerManager::loginLayer->count()) LayerManager::loginLayer->child(0).removeFromParent();
  LoadingWindow::close();
}

void Game::onActivate() {
  AneFace::logcat(std::string("处于活动状态:  App.socket.isSocketConnected ") +
                  (App::socket.isSocketConnected() ? "true" : "false"));
}
