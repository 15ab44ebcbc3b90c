/*
 * Loads a sound file on play and starts it when it has arrived. A loop is made by starting the
 * sound again from its own end callback.
 */
#include "game/sound/SoundNode.h"

#include "game/assets/Asset.h"
#include "game/assets/ResidentAssetManager.h"
#include "game/core/App.h"

void SoundNode::play(bool isLoop) {
  // Remembers the number of stops at the request: if stop() raises it from 0 to 1 during loading,
  // the late start is dropped.
  const auto onLoaded = [this, isLoop, stops = stops_] {
    if (stops == stops_) start(isLoop);
  };
  ResidentAssetManager::instance().loadAssets(Asset::url + "sound/" + name_ + ".mp3", {this, onLoaded});
}

void SoundNode::start(bool isLoop) {
  sound_ = ResidentAssetManager::instance().getSound(name_);
  if (!sound_) return;
  if (!isLoop) return sound_->play();
  // The app may have gone to the background during loading; a loop doesn't begin then.
  if (App::isActivate) playAgain();
}

void SoundNode::playAgain() { sound_->play({this, &SoundNode::playAgain}); }

void SoundNode::stop() {
  ++stops_;
  if (sound_) sound_->stop();
}

void SoundNode::setVolume(double volume) {
  if (sound_) sound_->setVolume(volume);
}
