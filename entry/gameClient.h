#pragma once
#include <SDL.h>

#include "runtime/core/Ref.h"

// The game's main object: it fits the logical screen to the device, follows the application's life, and puts the game on the
// stage, behind the launcher's loading view.
class gameClient : public Object {
 public:
  static gameClient& getInstance();
  void start();
  static std::string sizes();  // of the window and the logical screen, for the logs

 private:
  void fitScreen();
  void onActivity(bool active);
  void onEvent(const SDL_Event& event);
  void leave();
};
