#pragma once
#include <map>

#include "game/sound/SoundNode.h"
#include "game/sound/SoundType.h"

// One background track at a time, and short sounds over it.
//   GameSoundManager::getInstance().playTempSound(SoundType::rewardGet);
class GameSoundManager : public Object {
 public:
  static GameSoundManager& getInstance();

  struct Switches {  // the player's, known once the server has told the settings
    bool music = false, sound = false;
  } switches;

  void playBgSound(const std::string& assets = SoundType::cityBg);    // with music off it begins when that is switched on
  void playOpenSound(const std::string& assets = SoundType::cityBg);  // also with music off
  void playTempSound(const std::string& assets);
  void activeSoundPlay();  // back in the foreground: the background track again
  void stopBgSound() { stop(bgSound_); }
  void stop(const std::string& assets);
  void stopAll();
  void setVolume(double volume);  // of the background track, until its next round

 private:
  GameSoundManager();
  void switchTrack(const std::string& assets, bool isOn);
  SoundNode& node(const std::string& assets);

  std::map<std::string, Ref<SoundNode>> nodes_;
  std::string bgSound_;
};
