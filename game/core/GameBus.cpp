#include "game/core/GameBus.h"

#include <exception>

void GameBus::sendMsg(std::string_view name, const Value& data) {
  const auto found = names_.find(name);
  if (found == names_.end()) return;
  Listeners<const Value&> heard = found->second;  // a listener may add names and move the table
  try {
    heard(data);
  } catch (const std::exception& error) {
    const std::string text = "sendMsg " + std::string(name) + "|" + error.what();
    Log::warn(text);
    failed(text);
  }
}

void GameBus::registerMsg(std::string_view name, Listener listener) { names_[std::string(name)].add(std::move(listener)); }

void GameBus::removeMsg(std::string_view name, const Listener& listener) {
  if (const auto found = names_.find(name); found != names_.end()) found->second.remove(listener);
}

void GameBus::removeMsgAll(std::string_view name) {
  if (const auto found = names_.find(name); found != names_.end()) found->second.clear();
}

bool GameBus::hasMsg(std::string_view name) const {
  const auto found = names_.find(name);
  return found != names_.end() && !found->second.empty();
}

size_t GameBus::count() const {
  size_t sum = 0;
  for (const auto& [name, listeners] : names_) sum += listeners.count();
  return sum;
}
