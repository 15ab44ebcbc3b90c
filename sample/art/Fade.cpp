/*
 * Multiplies all four bytes of each nonzero pixel by the caller's share for that point.
 */
#include "sample/art/Fade.h"

void fade(Canvas& to, const std::function<double(double x, double y)>& left) {
  for (int y = 0; y < to.height(); ++y) {
    uint32_t* line = to.row(y);
    for (int x = 0; x < to.width(); ++x) {
      if (!line[x]) continue;
      // In 256ths: 0.5 gives 128, which turns 200 into 100.
      const auto share = static_cast<uint32_t>(256 * left(x, y));
      uint32_t out = 0;
      for (int shift = 0; shift < 32; shift += 8) out |= ((line[x] >> shift & 255) * share >> 8) << shift;
      line[x] = out;
    }
  }
}
