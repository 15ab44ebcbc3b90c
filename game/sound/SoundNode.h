#pragma once
#include "runtime/sound/Sound.h"

// One sound file, loaded when it is first played, and what plays of it.
class SoundNode : public Object {
 public:
  explicit SoundNode(std::string name) : name_(std::move(name)) {}
  void play(bool isLoop);  // as soon as the file is there, unless it is stopped before
  void stop();
  void setVolume(double volume);  // of what plays now; the next round is at full volume again

 private:
  void start(bool isLoop);
  void playAgain();

  const std::string name_;
  Ref<Sound> sound_;
  int stops_ = 0;
};
