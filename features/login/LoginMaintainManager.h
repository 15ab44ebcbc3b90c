#pragma once
#include "runtime/net/BinaryRetryLoader.h"

// Whether the servers are closed for maintenance, as the game centre last said.
class LoginMaintainManager : public Object {
 public:
  void request();
  bool isMaintaining() const { return isMaintaining_; }
  const std::string& maintainMsg() const { return maintainMsg_; }  // what the player is told then

 private:
  void loaded(const std::string& text);

  BinaryRetryLoader loader_;
  bool isMaintaining_ = false;
  std::string maintainMsg_;
};
