/*
 * Asks the game centre whether the servers are open, and keeps the last usable answer.
 */
#include "features/login/LoginMaintainManager.h"

#include <nlohmann/json.hpp>

#include "features/login/GameCentre.h"
#include "runtime/data/Json.h"

using nlohmann::json;

void LoginMaintainManager::request() { loader_.load(GameCentre::url("checkopen"), {this, &LoginMaintainManager::loaded}, {}); }

void LoginMaintainManager::loaded(const std::string& text) {
  const json reply = readOutsideJson(text);
  if (!reply.is_object()) return;
  const json open = reply.value("open", json()), msg = reply.value("msg", json());
  // Only 1, as number or text, means open; an object without the field counts as maintenance.
  isMaintaining_ = open != 1 && open != "1";
  maintainMsg_ = msg.is_string() ? msg.get<std::string>() : "";
}
