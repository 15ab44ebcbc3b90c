#pragma once
#include "sample/art/Canvas.h"

// Signs of the game's features, each drawn on 100 × 100.
namespace emblem {
void gift(Canvas&);
void calendar(Canvas&);
void torch(Canvas&);
void letter(Canvas&);
void talk(Canvas&);
void crown(Canvas&);
void friends(Canvas&);
void laurels(Canvas&);
void officialHat(Canvas&);
void lantern(Canvas&);
void purse(Canvas&);
void shield(Canvas&);
void warBanner(Canvas&);
void monster(Canvas&, const Colour& hide);
void house(Canvas&);
void tower(Canvas&);
void terrace(Canvas&);
void brush(Canvas&);
}  // namespace emblem
