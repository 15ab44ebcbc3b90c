#pragma once
#include <string_view>

#include "runtime/core/Geometry.h"

// Which part of a picture stretches when it is drawn larger: its very middle, but for those with an ornament there.
Rect scale9Grid(std::string_view name, Point size);
