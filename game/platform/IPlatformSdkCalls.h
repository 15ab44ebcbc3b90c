#pragma once
#include <string>

#include "runtime/core/Ref.h"

struct SdkOrder {
  double amount = 0;
  int32_t serverId = 0, roleId = 0;
  std::string roleName;
  int32_t grade = 0, productId = 0;
  std::string productName, orderId, customInfo;
};

struct SdkRole {
  int32_t serverId = 0;
  std::string serverName;
  int32_t roleId = 0;
  std::string roleName;
  int32_t grade = 0;
  int64_t balance = 0;
  int32_t vipLev = 0;
};

// The publisher's login and payment.
class IPlatformSdkCalls : public Object {
 public:
  virtual void startInit() = 0;   // then GameEntry::entryStart
  virtual void startLogin() = 0;  // then the login manager hears of the account
  virtual void pay(const SdkOrder& order) = 0;
  virtual void submitExtendData(const std::string& submitType,
                                const SdkRole& role) = 0;  // "enterServer", "levelUp", "createRole"
  virtual void showFloatButton() = 0;
  virtual void pause() = 0;
  virtual void resume() = 0;
  virtual void exit() = 0;    // asks the player first
  virtual void exitEx() = 0;  // the application is ending
};

// For builds without a publisher's SDK: its logins and payments never come.
class ConcretePlatformSdkCalls : public IPlatformSdkCalls {
 public:
  void startInit() override;
  void startLogin() override {}
  void pay(const SdkOrder&) override {}
  void submitExtendData(const std::string&, const SdkRole&) override {}
  void showFloatButton() override {}
  void pause() override {}
  void resume() override {}
  void exit() override;
  void exitEx() override;
};
