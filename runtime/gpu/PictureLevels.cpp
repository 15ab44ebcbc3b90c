/*
 * Surrounds a picture with copies of its border pixels, then halves the result level by level. The
 * framed sides are multiples of eight, so that three halvings leave no odd row or column.
 */
#include "runtime/gpu/PictureLevels.h"

#include <algorithm>

namespace {
Pixels framed(const Pixels& from) {
  constexpr int block = PictureLevels::block;
  // 100 by 50 becomes 120 by 72, and the smallest level 15 by 9.
  const int width = PictureLevels::room(from.width, 4), height = PictureLevels::room(from.height, 4);
  Pixels to(width, height);
  // Without pixels there is no border to repeat: the room stays clear.
  if (from.empty()) return to;
  for (int y = 0; y < height; ++y) {
    const uint32_t* row = reinterpret_cast<const uint32_t*>(from.data.data()) +
                          static_cast<size_t>(std::clamp(y - block, 0, from.height - 1)) * from.width;
    uint32_t* out = reinterpret_cast<uint32_t*>(to.data.data()) + static_cast<size_t>(y) * width;
    std::fill_n(out, block, row[0]);
    std::copy_n(row, from.width, out + block);
    std::fill(out + block + from.width, out + width, row[from.width - 1]);
  }
  return to;
}

// Two channels at a time.
Pixels halved(const Pixels& from) {
  Pixels half(from.width / 2, from.height / 2);
  const auto* row = reinterpret_cast<const uint32_t*>(from.data.data());
  auto* to = reinterpret_cast<uint32_t*>(half.data.data());
  const auto mean = [](uint32_t a, uint32_t b, uint32_t c, uint32_t d) {
    constexpr uint32_t two = 0xFF00FF;
    // Each channel has 16 bits here, enough for 4 * 255 + 2. The added 2 rounds: 1, 2, 2, 2 give
    // 2. The mask drops bits shifted in from the upper channel.
    return ((a & two) + (b & two) + (c & two) + (d & two) + 0x20002) >> 2 & two;
  };
  for (int y = 0; y < half.height; ++y, row += 2 * from.width) {
    for (int x = 0; x < half.width; ++x) {
      const uint32_t *a = row + 2 * x, *c = a + from.width;
      *to++ = mean(a[0], a[1], c[0], c[1]) | mean(a[0] >> 8, a[1] >> 8, c[0] >> 8, c[1] >> 8) << 8;
    }
  }
  return half;
}
}  // namespace

PictureLevels::PictureLevels(const Pixels& picture) : width(picture.width), height(picture.height), channels(picture.channels) {
  if (channels != 4) return;
  pixels[0] = framed(picture);
  for (int i = 1; i < count; ++i) pixels[i] = halved(pixels[i - 1]);
}
