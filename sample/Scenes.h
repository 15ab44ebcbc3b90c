#pragma once
#include "sample/art/Canvas.h"

// Pictures that more than one page shows.
void logo(Canvas& to);  // drawn for 600 × 270
void dawn(Canvas& to);
