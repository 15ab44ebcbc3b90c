/*
 * Builds a frame's bytes, high byte first, with a 16-bit count before each text and list.
 */
#include "game/protocol/Fields.h"

#include <bit>

std::optional<std::string> Writer::take() {
  if (tooLong_) return std::nullopt;
  return std::move(bytes_);
}

void Writer::number(double& value) { put(std::bit_cast<uint64_t>(value), 8); }

void Writer::text(std::string& value) {
  size_t size = value.size();
  count(size);
  if (!tooLong_) bytes_ += value;
}

void Writer::count(size_t& records) {
  // Stays set once raised: 65536 records would go out as count 0, so take() gives nothing.
  tooLong_ |= records > UINT16_MAX;
  put(records, 2);
}

void Writer::put(uint64_t value, int bytes) {
  while (bytes--) bytes_ += static_cast<char>(value >> 8 * bytes);
}
