/*
 * Starts the timer, then a button bus that outlives the call.
 */
#include "game/core/App.h"

#include "game/core/ButtonBus.h"

void App::init() {
  static ButtonBus buttonBus;
  timer.start();
  buttonBus.start();
}
