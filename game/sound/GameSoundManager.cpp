/*
 * Plays one looping background track and short sounds through one SoundNode for a file name. Both
 * ways to start a track meet in switchTrack, which silences everything first and remembers the
 * name. A change of the settings runs activeSoundPlay, which starts the remembered track anew or,
 * with music off, leaves it silent.
 */
#include "game/sound/GameSoundManager.h"

#include "game/core/App.h"
#include "game/core/GameEvent.h"

GameSoundManager& GameSoundManager::getInstance() {
  static auto& manager = *new GameSoundManager;
  return manager;
}

GameSoundManager::GameSoundManager() {
  App::gameBus.registerMsg(GameEvent::SETTING_VIEW_UPDATE, {this, &GameSoundManager::activeSoundPlay});
}

void GameSoundManager::playBgSound(const std::string& assets) { switchTrack(assets, switches.music); }
void GameSoundManager::playOpenSound(const std::string& assets) { switchTrack(assets, true); }

void GameSoundManager::switchTrack(const std::string& assets, bool isOn) {
  stopAll();
  if (!App::isActivate) return;
  // Remembered even with music off, so that activeSoundPlay can begin it later. An empty name
  // keeps the former track.
  if (!assets.empty()) bgSound_ = assets;
  if (isOn && !bgSound_.empty()) node(bgSound_).play(true);
}

void GameSoundManager::playTempSound(const std::string& assets) {
  if (switches.sound && !assets.empty()) node(assets).play(false);
}

void GameSoundManager::activeSoundPlay() {
  if (!bgSound_.empty()) playBgSound(bgSound_);
}

void GameSoundManager::stop(const std::string& assets) {
  // Looks the name up without node(), which would create an entry for a sound that was never
  // played.
  if (const auto found = nodes_.find(assets); found != nodes_.end()) found->second->stop();
}

void GameSoundManager::stopAll() {
  for (const auto& [name, node] : nodes_) node->stop();
}

void GameSoundManager::setVolume(double volume) {
  if (const auto found = nodes_.find(bgSound_); found != nodes_.end()) found->second->setVolume(volume);
}

// Nodes are created on first use and stay in the map, so a later play finds the same one.
SoundNode& GameSoundManager::node(const std::string& assets) {
  Ref<SoundNode>& node = nodes_[assets];
  if (!node) node = make<SoundNode>(assets);
  return *node;
}
