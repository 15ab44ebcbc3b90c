#pragma once
#include "game/core/GameManager.h"

// Where servers were merged, people and alliances are told apart by their server: "12服", else nothing.
inline std::string serverLabel(uint32_t srvId) {
  return GameManager::systemVo.isMerge && srvId ? std::to_string(srvId) + "服" : "";
}
