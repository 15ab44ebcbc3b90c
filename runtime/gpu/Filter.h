#pragma once
#include <array>
#include <cstdint>

// How a subtree looks as one picture: its colours through a matrix (rows give r, g, b, a from r, g, b, a, 1), and a blur that
// replaces it or lies beneath it as a glow or a shadow.
struct Filter {
  enum class Kind : uint8_t { None, Grey, Colour, Blur, Glow, Shadow } kind = Kind::None;
  std::array<float, 20> matrix{};
  float radius = 0;
  uint32_t rgb = 0;
  float dx = 0, dy = 0;

  explicit operator bool() const { return kind != Kind::None; }

  static Filter grey() { return {.kind = Kind::Grey}; }
  static Filter brightness(float by) { return colour({1, 0, 0, 0, by, 0, 1, 0, 0, by, 0, 0, 1, 0, by, 0, 0, 0, 1, 0}); }
  static Filter invert() { return colour({-1, 0, 0, 0, 1, 0, -1, 0, 0, 1, 0, 0, -1, 0, 1, 0, 0, 0, 1, 0}); }
  static Filter hue(float turn);  // -1 to 1: half a turn either way
  static Filter blur(float radius = 2) { return {.kind = Kind::Blur, .radius = radius}; }
  static Filter glow(uint32_t rgb = 0xFFFF00, float radius = 3) { return {.kind = Kind::Glow, .radius = radius, .rgb = rgb}; }
  static Filter shadow(float distance = 3, float radius = 1.5f) {
    return {.kind = Kind::Shadow, .radius = radius, .rgb = 0, .dx = distance, .dy = distance};
  }

 private:
  static Filter colour(std::array<float, 20> matrix) { return {.kind = Kind::Colour, .matrix = matrix}; }
};
