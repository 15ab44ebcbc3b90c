#pragma once
#include <optional>
#include <string_view>

#include "runtime/core/Geometry.h"

// Leads a new player: the server names his main quest, the guide shows him the way there.
namespace GuideFacade {
void init();
std::optional<Point> wanted();            // where the guide wants a tap now
bool leadsTo(std::string_view buttonId);  // the steps of the present quest lead there
}  // namespace GuideFacade
