#include <cstdlib>

#include "game/protocol/CommandCollector.h"
#include "game/protocol/Framing.h"

namespace {
// There is one way to write a message: what was understood must come out as it came in.
void decode(char direction, std::string_view frame) {
  const auto [message, fault] = CommandCollector::decode(direction, frame);
  if (message && !frame.starts_with(*CommandCollector::encode(*message))) std::abort();
}
}  // namespace

// The bytes as a stream that arrives in pieces, and as the fields of one message: the first two say which.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
  if (size < 2) return 0;
  const size_t choice = data[0] << 8 | data[1];
  const std::string_view bytes(reinterpret_cast<const char*>(data) + 2, size - 2);

  FrameSplitter splitter;
  for (size_t at = 0; at < bytes.size(); at += choice + 1) {
    splitter.add(bytes.substr(at, choice + 1));
    while (const auto frame = splitter.next()) decode('U', *frame);
  }

  const Command& command = CommandCollector::all()[choice % CommandCollector::all().size()];
  decode(command.direction, std::string{static_cast<char>(command.id >> 8), static_cast<char>(command.id)}.append(bytes));
  return 0;
}
