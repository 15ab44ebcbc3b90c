#pragma once
#include "sample/art/Canvas.h"

// A general seen from behind, 400 high, standing at the origin with his cape in the wind.
void sentinel(Canvas& to);
