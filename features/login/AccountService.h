#pragma once
#include <string>

#include "runtime/core/Callback.h"

struct AccountReply {
  bool success = false;
  std::string msg;  // the session of a success; else what the player is told
};

// The web service that keeps the game's own accounts. Each request ends in one answer, in a later turn of the loop.
namespace AccountService {
using Answer = Callback<const AccountReply&>;

void login(const std::string& name, const std::string& password, const Answer& answer);
void loginDevice(const Answer& answer);
void regist(const std::string& name, const std::string& password, const Answer& answer);
}  // namespace AccountService
