#pragma once
#include "runtime/net/BinaryRetryLoader.h"

// Fetches the list of game servers; without an answer the last good one serves.
class LoginRegionalManager : public Object {
 public:
  void initRegionalList();  // nothing once a server is known, or while the answer is on its way

 private:
  void loaded(const std::string& list);
  void failed(const std::string& what);

  BinaryRetryLoader loader_;
  bool isAsking_ = false;
};
