#pragma once
#include "game/protocol/BattlePlay.h"
#include "runtime/core/Callback.h"

// A scripted moment of a battle: somebody speaks, units come, go or act, a scene or effects play. The battle goes on when the
// last word has been read or, without words, when the time of the rest is over.
class BattleStoryManager : public Object {
 public:
  void startPlay(const U10522& story, Callback<> complete);

 private:
  Milliseconds playEffect(int id);
  void playScene(int id);
  void goOn();

  Callback<> complete_;
  int story_ = 0;  // counts them
};
