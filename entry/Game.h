#pragma once
#include "runtime/display/Sprite.h"

// The root of all that the game shows.
class Game : public Sprite {
 public:
  static inline bool isTest = false;  // a build for testers

 protected:
  void addedToStage() override;

 private:
  void start();
  void gameStart();
  void onActivate();
  void addTestArea();

  bool hasTools_ = false;
};
