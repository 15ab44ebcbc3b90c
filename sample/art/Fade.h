#pragma once
#include "sample/art/Canvas.h"

// Lets each point of a picture keep only a part of itself: a figure that ends in mist.
void fade(Canvas& to, const std::function<double(double x, double y)>& left);
