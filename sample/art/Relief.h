#pragma once
#include "sample/art/Canvas.h"

struct Metal {
  Colour shade, dark, mid, light, shine;
  bool operator==(const Metal&) const = default;
};
inline constexpr Metal bronzeMetal{bronze::shade, bronze::dark, bronze::mid, bronze::light, bronze::shine};
inline constexpr Metal goldMetal{0x5A3A10, 0xA06A1E, 0xE0A63C, 0xFFDF8C, 0xFFFBE0};
inline constexpr Metal steelMetal{0x20262B, 0x48535B, 0x84929A, 0xC4D0D4, 0xFFFFFF};
inline constexpr Metal silverMetal{0x56626A, 0x98A6AE, 0xD2DCE0, 0xF4F8FA, 0xFFFFFF};
inline constexpr Metal ironMetal{0x121418, 0x2A3038, 0x4A545E, 0x828E98, 0xD0DADE};
inline constexpr Metal redMetal{0x3A0C08, 0x6E1A12, 0xA8321E, 0xD8694A, 0xFFD8B8};
inline constexpr Metal jadeMetal{0x12332C, 0x265A4C, 0x4E937C, 0x9AD6BC, 0xF0FFF6};

Paint sheen(const Metal& metal, double angle = 60);

// The outline of `shape` as raised metal under the one light of all pictures, from the upper left.
Canvas cast(const Canvas& shape, const Metal& metal, double bevel);
// Draws such a relief with its shadow.
void emboss(Canvas& to, const Metal& metal, double bevel, const std::function<void(Canvas&)>& shape);
// Draws a thing on a layer of its own, so that it casts a shadow.
void lift(Canvas& to, const Place& place, double high, const std::function<void(Canvas&)>& thing);
