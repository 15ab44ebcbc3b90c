#include "standin/Keep.h"

#include "game/protocol/Framing.h"

namespace standin {

void Keep::store(uint32_t owner, std::string& file) {
  const auto begin = [&](std::string part) {
    Writer frame;
    frame.u32(owner).str(part);
    return frame;
  };
  for (const auto& [part, state] : states_) {
    Writer frame = begin(part);
    if (!state->write(frame)) continue;
    if (const auto bytes = frame.take()) file += withLength(*bytes);
  }
  for (const auto& [part, bytes] : unread_) file += withLength(*begin(part).take() + bytes);
}

}  // namespace standin
