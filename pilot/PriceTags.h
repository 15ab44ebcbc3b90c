#pragma once
#include <optional>

#include "runtime/core/Geometry.h"

// Does a purchase cost what stood on the button? A tap reads the prices around it, and what the purse loses next must be one of
// them. Else the client reports a fault, which ends every road, wanderer and test.
namespace PriceTags {
void read(std::optional<Point> tapped);  // nothing: what goes now was taken, not spent
}
