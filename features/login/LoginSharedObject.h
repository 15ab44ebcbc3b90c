#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "runtime/data/KeyValueStore.h"

// An account that has been in the game, with the server it last entered.
struct LoginSharedVo {
  std::string useName;
  int32_t serverId = 0;
  std::string host;

  std::string usePwd() const;  // from the protected store; empty when it isn't there
  bool isDevice() const;       // it belongs to this device and has no password
};
inline auto identityOf(const LoginSharedVo& is) { return std::pair(is.useName, is.serverId); }

// What the device remembers between two runs. Passwords are kept apart, in its protected store.
class LoginSharedObject {
 public:
  void flushAccount(const std::string& useName, const std::string& usePwd, int32_t serverId, const std::string& host);
  std::optional<LoginSharedVo> getAccount();
  std::vector<LoginSharedVo> getHistoryAccount();  // oldest first
  std::vector<int32_t> getLatelyAccount();         // the servers entered last, at most two, the latest last

  std::string getServerList() { return text("serverList"); }
  void flushServerList(const std::string& list) { store().set("serverList", list); }

 private:
  KeyValueStore& store();  // opened with the first use
  std::string text(const char* key) { return store().get(key).value_or(""); }
  void protectPasswords();

  std::unique_ptr<KeyValueStore> store_;
};
