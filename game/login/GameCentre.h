#pragma once
#include <string>

// The service that lists the game servers and says whether they are open.
namespace GameCentre {
std::string url(const std::string& page);  // for this platform and channel
}  // namespace GameCentre
