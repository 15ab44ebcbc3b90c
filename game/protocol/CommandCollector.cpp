/*
 * Gathers the message lists of every Family into one vector, then indexes it by id and direction.
 * Decoding looks up the id, makes an empty message of that class and lets it read the bytes behind
 * the id; encoding runs the same field walk into a Writer.
 */
#include "game/protocol/CommandCollector.h"

#include <utility>

const std::vector<Command>& CommandCollector::all() {
  static const std::vector<Command> all = []<size_t... I>(std::index_sequence<I...>) {
    std::vector<Command> all;
    // Runs over 0 up to Family::count, so count must stay last, and a Family without its
    // messagesOf fails to link.
    for (Commands family : {messagesOf<static_cast<Family>(I)>()...}) all.insert(all.end(), family.begin(), family.end());
    return all;
  }(std::make_index_sequence<static_cast<size_t>(Family::count)>());
  return all;
}

const Command* CommandCollector::find(char direction, uint16_t id) {
  // Two slots an id: U10300 lands at 20600, P10300 at 20601. Unused slots stay null.
  const auto place = [](char direction, uint16_t id) { return size_t{id} * 2 + (direction == 'P'); };
  static const std::vector<const Command*> table = [&] {
    std::vector<const Command*> table;
    for (const Command& command : all()) {
      const size_t at = place(command.direction, command.id);
      if (table.size() <= at) table.resize(at + 1);
      // Points into the static vector of all(), which must not change afterwards.
      table[at] = &command;
    }
    return table;
  }();
  const size_t at = place(direction, id);
  return at < table.size() ? table[at] : nullptr;
}

uint16_t CommandCollector::idOf(std::string_view frame) {
  uint32_t id = 0;
  Reader(frame).u16(id);
  return static_cast<uint16_t>(id);
}

CommandCollector::Decoded CommandCollector::decode(char direction, std::string_view frame) {
  if (frame.size() < 2) return {nullptr, "too short for a command id"};
  const uint16_t id = idOf(frame);
  const Command* command = find(direction, id);
  if (!command) return {nullptr, "command Id : " + std::to_string(id) + " not found!"};
  std::unique_ptr<AnyMessage> message = command->make();
  if (!message->read(frame.substr(2))) return {nullptr, direction + std::to_string(id) + " ends before its last field"};
  return {std::move(message), ""};
}

std::optional<std::string> CommandCollector::encode(AnyMessage& message) {
  Writer writer(message.commandId());
  message.visit(writer);
  return writer.take();
}
