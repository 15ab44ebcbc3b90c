#pragma once
#include <cstdint>

#include "game/ui/Accent.h"

// Every colour of the game's art stands here: lacquer, bronze, silk and ink; only the areas' accents are the client's.
struct Colour {
  double r = 0, g = 0, b = 0, a = 1;
  constexpr Colour() = default;
  constexpr Colour(uint32_t rgb, double alpha = 1)
      : r((rgb >> 16 & 255) / 255.0), g((rgb >> 8 & 255) / 255.0), b((rgb & 255) / 255.0), a(alpha) {}
  constexpr Colour alpha(double value) const {
    Colour c = *this;
    c.a = value;
    return c;
  }
  bool operator==(const Colour&) const = default;
};

constexpr Colour mix(const Colour& from, const Colour& to, double t) {
  Colour c;
  c.r = from.r + (to.r - from.r) * t, c.g = from.g + (to.g - from.g) * t;
  c.b = from.b + (to.b - from.b) * t, c.a = from.a + (to.a - from.a) * t;
  return c;
}

namespace ink {
constexpr Colour black = 0x14110F, deep = 0x241F1C, soft = 0x4A4540, mist = 0x8C8A84, night = 0x111A26, dusk = 0x25384A,
                 haze = 0x6E8290;
}
namespace lacquer {
constexpr Colour dark = 0x17100E, brown = 0x2A1C17, warm = 0x43291F, red = 0x9C2A1C, vermilion = 0xC9452B, wine = 0x5A1A14,
                 jade = 0x2C5A50, jadeLight = 0x4F8C7A, blue = 0x274A66, blueLight = 0x4C7EA0;
}
namespace bronze {
constexpr Colour shade = 0x3A2612, dark = 0x6B4A22, mid = 0xA87C3C, light = 0xE0BE78, shine = 0xFFF3CC;
}
namespace silk {
constexpr Colour white = 0xF4ECD9, cream = 0xE9DBBC, sand = 0xCDB68A, shade = 0x9A8460, gold = 0xFFDE8A;
}
namespace glow {
constexpr Colour fire = 0xFF8A2A, ember = 0xE2451E, moon = 0xF6EFD6, jade = 0x7FE0BE;
}

// What a skill strikes with: `light` where it is hottest, `deep` around that, `dark` at its edge.
struct Element {
  Colour light, deep, dark;
};
namespace element {
constexpr Element steel{0xF4F8FA, 0x9FB4C4, 0x4A5A68}, fire{0xFFE9A0, 0xFF8A2A, 0x9A2A12}, thunder{0xF0E8FF, 0x8A7AE8, 0x3A2A8A},
    spell{0xD8B8FF, 0x7A4AB0, 0x3A1C5E}, poison{0xC8D85A, 0x4A6A1E, 0x26380E}, healing{0xE8FFD8, 0x7FE0BE, 0x2A7A62},
    stone{0xD8C09A, 0x8A5A2C, 0x4A2E16};
}

// The five qualities of items and heroes, 1 to 5: enamel rather than neon.
constexpr Colour quality(int level) {
  constexpr Colour enamel[] = {0xC9CCC8, 0x4FA65A, 0x3E7FC4, 0xA656B8, 0xE08A2C};
  return enamel[level < 1 || level > 5 ? 0 : level - 1];
}
