#pragma once
#include <vector>

#include "runtime/core/Ref.h"

// A feature's copy of the player's state. Each lists itself when it is made, and all are reset together at log-off.
class IDataManager : public Object {
 public:
  IDataManager();
  virtual void dispose() = 0;  // back to the state before login
};

namespace GameDataManager {
void disposeGameData();  // in the order in which they were made
}

// Registers the feature's handlers for incoming messages; once, for the whole run.
class ISocketHandler : public Object {
 public:
  virtual void registerCmd() = 0;
};
