#pragma once
#include "game/core/GameManager.h"

// Where servers were merged, people and alliances are told apart by their server: "12服", else nothing.
inline std::string serverLabel(uint32_t srvId) {
  return GameManager::systemVo.isMerge && srvId ? std::to_string(srvId) + "服" : "";
}

// His name, and there also his server: "刘备 (12服)".
inline std::string onServer(const std::string& name, uint32_t srvId) {
  const std::string server = serverLabel(srvId);
  return server.empty() ? name : name + " (" + server + ")";
}
