#pragma once
#include "game/protocol/Command.h"

// Finds the class of a message by its direction and id, and turns frames into messages and back. A frame is a command id with
// the fields of its message behind it.
namespace CommandCollector {
const std::vector<Command>& all();
const Command* find(char direction, uint16_t id);
uint16_t idOf(std::string_view frame);  // 0 when it is too short for one

struct Decoded {
  std::unique_ptr<AnyMessage> message;
  std::string fault;  // why there is none
};
Decoded decode(char direction, std::string_view frame);

// Nothing if a text or a list is too long to be sent.
std::optional<std::string> encode(AnyMessage& message);
template <class M>
std::optional<std::string> encode(M message) {
  Writer writer(M::commandId);
  message.wire(static_cast<Fields&>(writer));
  return writer.take();
}
}  // namespace CommandCollector
