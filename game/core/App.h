#pragma once
#include "game/core/GameBus.h"
#include "game/core/TimerManager.h"

class GameSocketManager;

// What every part of the client reaches for.
struct App {
  static inline GameBus gameBus;
  static inline TimerManager timer;
  static GameSocketManager& socket;          // who sends or answers includes game/socket/GameSocketManager.h
  static inline bool isActivate = true;      // false in the background
  static inline bool isLoginWindow = false;  // true while the login pages are up
};
