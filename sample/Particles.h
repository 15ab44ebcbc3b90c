#pragma once
#include <array>
#include <filesystem>
#include <string>
#include <vector>

#include "sample/art/Palette.h"

namespace element {  // besides those that the troops' own art shows
constexpr Element arrow{0xFFF4D0, 0xD8A048, 0x5A3A1C}, charge{0xF4E0C0, 0xC07A3C, 0x5A3018};
}

struct Span {
  double value = 0, spread = 0;
};

struct Layer {
  const char* texture;
  struct {
    int count = 30;  // born in all; without a length: alive at any moment
    double life = 1, length = 0, delay = 0;
  } born;  // times in seconds
  struct {
    double wide = 0, high = 0, x = 0, y = 0;
  } area;
  struct {
    Span angle{0, 180}, speed;
    double pull = 0;  // downwards
  } way;
  Span size{20, 6}, end{4, 2};
  std::array<Colour, 4> tint;  // through its life
  double spin = 0;             // any which way
  bool shining = true;         // adds its light instead of covering
  struct {
    double from = 0, until = 0;
  } turn;  // in degrees
};

struct Effect {
  std::vector<Layer> layers;
  double seconds = 0;  // 0 goes on until it is stopped
};

using NamedEffects = std::vector<std::pair<std::string, Effect>>;
NamedEffects skillEffects();

void writeParticles(const std::filesystem::path& file);
