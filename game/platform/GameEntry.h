#pragma once
#include <string>

#include "runtime/core/Callback.h"

// What the launcher and the game share: each reads what the device has said about where to update from, and the platform tells
// the launcher when to go on.
struct GameEntry {
  static inline std::string resVerUrl, resPlat;  // base address of updates, and the folder under it
  static inline Callback<> entryInit;            // the application itself is up to date
  static inline Callback<> entryStart;           // the publisher's SDK is ready
};
