#pragma once
#include <string>

// The service that lists the game servers and says whether they are open.
namespace GameCentre {
inline std::string ip, port;               // as host.xml says
std::string url(const std::string& page);  // for this platform and channel
}  // namespace GameCentre
