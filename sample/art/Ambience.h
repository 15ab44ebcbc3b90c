#pragma once
#include "sample/art/Canvas.h"

// The small movements of the city, each a loop: t runs from 0 to 1.
namespace ambience {
void banner(Canvas&, double t);
void smoke(Canvas&, double t);
void cranes(Canvas&, double t);
void boat(Canvas&, double t);
void petals(Canvas&, double t);
}  // namespace ambience
