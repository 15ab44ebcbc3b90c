#pragma once
#include <string>
#include <string_view>
#include <unordered_map>

#include "runtime/core/Listeners.h"
#include "runtime/core/Value.h"

// The one message bus: a name and a value, heard at once and in the order of registration. A listener that throws ends that
// post for those behind it; the poster never notices.
class GameBus {
 public:
  using Listener = Callback<const Value&>;
  void sendMsg(std::string_view name, const Value& data = {});
  void registerMsg(std::string_view name, Listener listener);
  void removeMsg(std::string_view name, const Listener& listener);
  void removeMsgAll(std::string_view name);
  bool hasMsg(std::string_view name) const;
  size_t count() const;  // listeners alive

  Listeners<const std::string&> failed;  // what a listener threw

 private:
  struct Hash : std::hash<std::string_view> {
    using is_transparent = void;
  };
  std::unordered_map<std::string, Listeners<const Value&>, Hash, std::equal_to<>> names_;
};
