#pragma once
#include <optional>

#include "runtime/core/Geometry.h"

// Leads a new player: the server names his main quest, the guide shows him the way there.
namespace GuideFacade {
void init();
std::optional<Point> wanted();  // where the guide wants a tap now
}  // namespace GuideFacade
