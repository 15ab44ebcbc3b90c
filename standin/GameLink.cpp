#include "standin/GameLink.h"

#include "standin/Feature.h"
#include "standin/Mischief.h"

namespace standin {

GameLink::~GameLink() { leave(); }

void GameLink::leave() {
  if (player) std::exchange(player, nullptr)->link = nullptr;
}

void GameLink::received(std::string_view bytes) {
  const std::string_view first = bytes.substr(0, greeting.size() - greeted_.size());
  greeted_ += first;
  if (!greeting.starts_with(greeted_)) return hangUp();
  frames_.add(bytes.substr(first.size()));
  while (const auto frame = frames_.next()) answer(*frame);
  if (frames_.broken()) hangUp();
}

void GameLink::answer(std::string_view frame) {
  const auto [message, fault] = CommandCollector::decode('P', frame);
  if (!message) return Log::once("a client sent a frame that is no message: " + fault);
  const std::string name = "P" + std::to_string(message->commandId());
  const auto& answers = registry::all<registry::Answers>();
  const auto found = answers.find(message->commandId());
  if (found == answers.end()) return Log::once("nobody answers " + name);
  try {
    if (player && meddles(*player, *message, frame)) return;
    found->second(*this, *message);
  } catch (const std::exception& error) {  // one faulty feature doesn't end the game for all
    Log::warn(name + ": " + error.what());
  }
}

void GameLink::sendFrame(const std::optional<std::string>& frame) {
  if (!frame) return;
  if (overheard()) overheard()(*frame);
  Peer::send(withLength(*frame));
}

void GameLink::close(uint32_t notice, const std::string& text) {
  U9910 message;
  message.type = notice;
  message.title = "系统提示";
  message.msg = text;
  if (notice) send(message);
  leave();
  hangUp();
}

}  // namespace standin
