#pragma once
#include "sample/art/Canvas.h"

// A cave by torchlight, and the moonlit valley beyond its clefts.
namespace gorge {
void cave(Canvas&);   // 835 × 400
void cleft(Canvas&);  // one of them, from its top on
}  // namespace gorge
