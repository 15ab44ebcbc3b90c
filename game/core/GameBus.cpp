/*
 * Holds the parts of the bus that need no message type.
 */
#include "game/core/GameBus.h"

#include <exception>

#include "runtime/core/Log.h"

// Null for a name that nobody has registered; sendMsg() then does nothing.
std::shared_ptr<GameBus::AnyChannel> GameBus::find(std::string_view name) const {
  const auto found = channels_.find(name);
  return found != channels_.end() ? found->second : nullptr;
}

void GameBus::report(std::string_view name, const std::exception& error) {
  const std::string text = "sendMsg " + std::string(name) + "|" + error.what();
  Log::once(text);
  failed(text);
}

// Sums over all names.
size_t GameBus::count() const {
  size_t sum = 0;
  for (const auto& [name, channel] : channels_) sum += channel->count();
  return sum;
}
