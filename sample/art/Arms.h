#pragma once
#include "sample/art/Relief.h"

struct Forged {
  Metal blade = steelMetal, fittings = goldMetal;
  Colour grip = 0x7A4A2C, tassel = lacquer::vermilion;
};

// Weapons standing upright: poles with their blade above the origin, swords with their guard on it, bows around it.
namespace arms {
void spear(Canvas&, const Forged&), serpent(Canvas&, const Forged&), glaive(Canvas&, const Forged&),
    halberd(Canvas&, const Forged&), axe(Canvas&, const Forged&), mace(Canvas&, const Forged&), staff(Canvas&, const Forged&);
void sword(Canvas&, const Forged&), sabre(Canvas&, const Forged&);
void bow(Canvas&, const Forged&);
}  // namespace arms
using Arm = void (*)(Canvas&, const Forged&);
