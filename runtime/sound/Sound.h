#pragma once
#include <memory>
#include <string>
#include <vector>

#include "runtime/core/Callback.h"
#include "runtime/core/Time.h"

// A sound to play, any number of times at once. What is long is decoded while it plays: of those, only the last one is heard.
// Rounds end by the client's clock, so they also do where there is no audio device.
class Sound : public Object {
 public:
  struct Data;
  static void openDevice();                                    // before the first decode()
  static std::shared_ptr<Data> decode(std::string file);       // mp3, ogg or wav, by content; throws std::runtime_error
  static std::shared_ptr<Data> decodeWhole(std::string file);  // heard beside the music, however long it is

  explicit Sound(std::shared_ptr<Data> data) : data_(std::move(data)) {}

  void play(Callback<> ended = {});                 // a round, at full volume; `ended` comes unless it is stopped
  void stop();                                      // every round
  void setVolume(double volume);                    // 0 to 1, of what plays now
  size_t rounds() const { return rounds_.size(); }  // playing now

 private:
  struct Round {
    Milliseconds end;
    Callback<> ended;
  };
  bool isStreaming() const;
  void endRounds();

  std::shared_ptr<Data> data_;
  std::vector<Round> rounds_;
};
