/*
 * Offers a single drawing function that works on the canvas it is handed.
 */
#pragma once
#include "sample/art/Oblique.h"

void cityMap(Canvas& to);
