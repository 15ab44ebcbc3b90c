#pragma once
#include <string>

// Starts the features, in the one order that decides who hears a message first.
struct FirstEnterGame {
  static void initGame();           // after a fault it goes on with the step that had it
  static inline std::string fault;  // what keeps the game from starting; empty when nothing does
};
