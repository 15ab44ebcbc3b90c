#pragma once
#include <map>
#include <optional>
#include <string>

#include "runtime/core/Ref.h"

// Passwords by the name of their account. This plain one keeps them until the client ends.
class Credentials : public Object {
 public:
  virtual void keep(const std::string& account, const std::string& password) { kept_[account] = password; }
  virtual std::optional<std::string> find(const std::string& account) {
    const auto found = kept_.find(account);
    return found == kept_.end() ? std::nullopt : std::optional(found->second);
  }

 private:
  std::map<std::string, std::string> kept_;
};
