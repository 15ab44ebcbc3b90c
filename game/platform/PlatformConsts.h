#pragma once
#include <string>

// The ids of the platform and of the channel that the client came through, as the device names them.
struct PlatformConsts {
  static inline std::string platform = "dev", platformMedia = "dev";
  static bool isChannelUser() { return platform != "dev"; }
  static bool isDev() { return platform == "dev" || platformMedia == "dev"; }  // asks the player itself before it ends
};
