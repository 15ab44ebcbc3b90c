/*
 * Turns states into frames for the file and compares their hashes with those taken at `settle`, so
 * that a Keep which could be made again needn't be stored.
 */
#include "standin/Keep.h"

#include <algorithm>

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
  // Whatever nobody has asked for goes back as the bytes it came in, so a save loses none of it.
  for (const auto& [part, bytes] : unread_) file += withLength(*begin(part).take() + bytes);
}

void Keep::settle() {
  settled_.emplace();
  for (const auto& [part, state] : states_) settled_->emplace(part, state->hash());
}

bool Keep::hasChanged() const {
  return !settled_ || std::ranges::any_of(states_, [this](const auto& state) {
    const auto found = settled_->find(state.first);
    return found == settled_->end() || found->second != state.second->hash();
  });
}

}  // namespace standin
