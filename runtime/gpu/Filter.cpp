/*
 * Builds the colour matrix that turns hues while brightness keeps its weights.
 */
#include "runtime/gpu/Filter.h"

#include <cmath>
#include <numbers>

Filter Filter::hue(float turn) {
  // A turn of 0 gives the unit matrix. In each colour row the factors add up to 1, so greys stay
  // grey.
  const float angle = turn * std::numbers::pi_v<float>, c = std::cos(angle), s = std::sin(angle);
  constexpr float r = 0.299f, g = 0.587f, b = 0.114f;  // how bright each colour looks
  // clang-format off
  return colour({r + c * (1 - r) - s * r,     g - c * g - s * g,           b - c * b + s * (1 - b),     0, 0,
                 r - c * r + s * 0.143f,      g + c * (1 - g) + s * 0.14f, b - c * b - s * 0.283f,      0, 0,
                 r - c * r - s * (1 - r),     g - c * g + s * g,           b + c * (1 - b) + s * b,     0, 0,
                 0, 0, 0, 1, 0});
  // clang-format on
}
