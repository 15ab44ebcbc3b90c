#pragma once
#include <string>

#include "runtime/core/Callback.h"

// How far a player has come on the way into the game.
enum class CountType {
  OPEN_CLIENT = 1,
  UPDATE_COMPLETE = 2,
  TEXTURE_COMPLETE = 3,
  LOGIN_ENTER_GAME = 4,
  ENTER_CREATE_PLAYER = 5,
  CREATE_PLAYER_SUCCESS = 6
};

// Tells the report service about errors and progress. A report that doesn't arrive is lost.
namespace GameHttpRequest {
inline std::string webSev;  // the service's address, ending in "/"; without one nothing is sent

void sendLog(const std::string& text);
void gameCount(CountType step);
void feedback(int type, const std::string& msg, Callback<bool> done);  // to those who keep the accounts: has it arrived
void uncaughtError(const std::string& text);                           // into the logs and to the service
}  // namespace GameHttpRequest
