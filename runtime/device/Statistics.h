#pragma once
#include <string>

#include "runtime/core/Log.h"
#include "runtime/core/Ref.h"

struct StatisticsPayment {
  std::string userId;
  double amount = 0;
  std::string productName, productId, orderId;
  bool isChannelUser = true;
};

// The publisher's statistics; many devices have none, and count nothing.
class Statistics : public Object {
 public:
  virtual void init() { Log::info(">>> 获取Brennick统计SDK扩展异常"); }
  virtual void login(const std::string& /*userId*/, const std::string& /*regionalName*/, bool /*isChannelUser*/) {}
  virtual void payment(const StatisticsPayment&) {}
  virtual void pause() {}
  virtual void resume() {}
};
