#pragma once
#include "sample/art/Canvas.h"

struct Timber {
  Colour tiles, posts, plaster, stone;
};
inline constexpr Timber nightTimber{0x2E4450, 0x6E2A1E, 0x8A6A4A, 0x4A4F54};

// A roof with upturned eaves: `width` at the eaves, standing on (x, y).
void roof(Canvas& to, double x, double y, double width, double height, const Colour& tiles);
// A city gate seen from the front, standing on (x, foot).
void cityGate(Canvas& to, double x, double foot, double width, const Timber& timber);
void lantern(Canvas& to, double x, double y, double size);
