/*
 * Looks up cards by id in the last army and deputy messages, finding nothing before they arrive.
 */
#include "game/goods/Army.h"

#include <algorithm>

namespace {
template <class Entry>
const Entry* entryOf(const std::vector<Entry>& entries, int32_t cardId) {
  // Tested before the cast, which would turn -1 into 4294967295.
  if (cardId <= 0) return nullptr;
  const auto found = std::ranges::find(entries, static_cast<uint32_t>(cardId), &Entry::cardId);
  return found == entries.end() ? nullptr : &*found;
}
}  // namespace

const U11500Army* ArmyStore::find(int32_t cardId) const { return u11500 ? entryOf(u11500->army, cardId) : nullptr; }
bool ArmyStore::inVice(int32_t cardId) const { return u12300 && entryOf(u12300->formation, cardId); }
