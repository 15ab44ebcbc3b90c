/*
 * Cuts a byte stream into frames by their 4-byte lengths, adds such lengths for sending, and
 * limits sending by one-second windows.
 */
#include "game/protocol/Framing.h"

#include "game/protocol/Reader.h"

void FrameSplitter::add(std::string_view arrived) {
  // Drops the frames already handed out, which ends the life of their views.
  bytes_.erase(0, std::exchange(taken_, 0));
  bytes_ += arrived;
}

std::optional<std::string_view> FrameSplitter::next() {
  while (!broken_) {
    const std::string_view left = std::string_view(bytes_).substr(taken_);
    uint32_t length = 0;
    Reader reader(left);
    reader.u32(length);
    broken_ = length > longest;
    // ranOut() has to come first: with under 4 bytes left, the subtraction would wrap.
    if (reader.ranOut() || broken_ || length > left.size() - 4) break;
    taken_ += 4 + length;
    // A frame of length 0 is skipped.
    if (length) return left.substr(4, length);
  }
  return std::nullopt;
}

std::string withLength(std::string_view frame) {
  Writer writer;
  uint32_t length = static_cast<uint32_t>(frame.size());
  writer.u32(length);
  return writer.take()->append(frame);
}

bool SendBudget::allows(Milliseconds now) {
  if (now - start_ >= Milliseconds(1000)) {
    start_ = now;
    messages_ = 0;
    bytes_ = 0;
  }
  return messages_ < 500 && bytes_ < 10000;
}
