#pragma once
#include "game/core/GameBus.h"
#include "game/core/TimerManager.h"
#include "game/socket/GameSocketManager.h"

// What every part of the client reaches for.
struct App {
  static inline GameBus gameBus;
  static inline TimerManager timer;
  static inline GameSocketManager socket;
  static inline bool isActivate = true;      // false in the background
  static inline bool isLoginWindow = false;  // true while the login pages are up

  static void init();  // with the first login page: from now on timers run and presses become clicks
};
