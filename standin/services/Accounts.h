#pragma once
#include <optional>

#include "standin/Player.h"

namespace standin {

// Who may log in. A device has an account of its own, without a password.
class Accounts {
 public:
  static constexpr const char* part = "accounts";
  Refusal add(const std::string& name, const std::string& password);
  bool knows(const std::string& name, const std::string& password) const;

  // A session for the account, in place of the one before.
  std::string open(const std::string& name, bool ofDevice = false);
  // The account that a client has logged in with under this name, nothing when the session isn't its.
  std::optional<std::string> find(const std::string& name, const std::string& session) const;

  void wire(auto& io) { io.list(accounts_); }

 private:
  struct Account {
    std::string name, salt, hash;
    void wire(auto& io) { io.str(name, salt, hash); }
  };
  std::vector<Account> accounts_;
  std::map<std::string, std::string> sessions_;  // by account; they end with the server
};

}  // namespace standin
