#pragma once
#include "sample/art/Canvas.h"

// A festival's beast on the battle field, of paper over ribs and lit from inside: it comes from the upper left, its feet in the
// middle. `lunge`: how far it has thrown itself forward, below 0 back.
void drawBeast(Canvas& to, const Colour& paper, double lunge);
