#pragma once
#include <span>

namespace standin {

// The game servers that a client may choose from. All are this one, each with players of its own.
struct GameServer {
  const char* name;
  enum State { smooth, busy, fresh, inMaintenance } state = smooth;
};
std::span<const GameServer> gameServers();  // by id, from 1

}  // namespace standin
