#pragma once
#include "runtime/core/Geometry.h"

// How large the logical screen is on a device.
namespace ScaleType {
double getScaleType(int width, int height);  // device pixels in a logical unit
Rect viewRect(Point pixels);
float cityScale(Point pixels);  // the city's own zoom
}  // namespace ScaleType
