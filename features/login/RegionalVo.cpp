/*
 * Turns the game centre's answer into servers sorted by id. Entries that aren't objects, or whose
 * id isn't above zero, are skipped without spoiling the rest. The port isn't judged here; that is
 * left to canConnect().
 */
#include "features/login/RegionalVo.h"

#include <nlohmann/json.hpp>

#include "game/tables/Texts.h"
#include "runtime/data/Json.h"

using nlohmann::json;

namespace {
// Numbers and strings are both accepted: 7 and "7" read the same. Null counts as missing.
std::string text(const json& fields, const char* name) {
  const auto found = fields.find(name);
  if (found == fields.end() || found->is_null()) return {};
  return found->is_string() ? found->get<std::string>() : found->dump();
}

RegionalVo regional(const json& fields) {
  RegionalVo server{.regionalId = toNumber(text(fields, "id")),
                    .port = toNumber(text(fields, "port")),
                    .host = text(fields, "host"),
                    .ip1 = text(fields, "ip"),
                    .regionalName = text(fields, "name"),
                    .hot = text(fields, "label"),
                    .key = text(fields, "key")};
  if (server.ip1.empty()) server.ip1 = server.host;
  return server;
}
}  // namespace

std::vector<RegionalVo> readRegionalList(const std::string& text) {
  const json list = readOutsideJson(text);
  std::vector<RegionalVo> servers;
  if (!list.is_array()) return servers;
  for (const json& fields : list) {
    if (!fields.is_object()) continue;
    if (const RegionalVo server = regional(fields); server.regionalId > 0) servers.push_back(server);
  }
  // Stable, so servers with the same id stay in the order they were listed: ids 7, 2, 7 become 2
  // and then both 7s.
  std::ranges::stable_sort(servers, {}, &RegionalVo::regionalId);
  return servers;
}
