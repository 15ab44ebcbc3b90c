#include "game/core/ScaleType.h"

namespace {
// Screens that look better with a factor of their own.
constexpr struct {
  int width, height;
  double factor;
} devices[] = {{320, 240, 0.3125},  {480, 320, 0.424},  {800, 480, 0.7028}, {854, 480, 0.7504}, {888, 540, 0.78},
               {800, 600, 0.78125}, {960, 540, 0.8435}, {976, 600, 0.8576}, {1280, 672, 1.05},  {960, 640, 0.92}};
}  // namespace

double ScaleType::getScaleType(int width, int height) {
  for (const auto& device : devices) {
    if (device.width == width && device.height == height) return device.factor;
  }
  return std::max(width / 1138.0, height / 768.0);
}

Rect ScaleType::viewRect(Point window) {
  // Nothing is laid out for more than the longest phone or the highest tablet: such a window shows bars.
  const Point pixels{std::min(window.x, std::floor(window.y * 7 / 3)), std::min(window.y, std::floor(window.x * 3 / 4))};
  const double factor = getScaleType(static_cast<int>(pixels.x), static_cast<int>(pixels.y));
  const auto units = [&](float length) { return static_cast<float>(std::floor(length / factor + 1e-9)); };
  return {0, 0, units(pixels.x), units(pixels.y)};
}

float ScaleType::cityScale(Point pixels) { return pixels == Point{1280, 672} ? 1.071f : 1; }
