#pragma once
#include <string>

// What host.xml says: where the game centre and the report service are, and whether this is a test build.
struct GameCenterControler {
  static void decodeHost();
  static inline std::string ip, port;  // of the game centre, which knows the game servers
  static inline int debug = 0;
};
