/*
 * Answers two pages: one tells the client which game servers there are, the other whether the
 * realm is open. A fixed table feeds both the list page and gameServers(), and a server's id is
 * nothing but its place there, so the two agree.
 */
#include "standin/services/GameServers.h"

#include <nlohmann/json.hpp>

#include "standin/Features.h"

namespace standin {
namespace {
using nlohmann::json;
using enum GameServer::State;

// Ids and keys come from the order here: a row inserted above others renumbers those below it,
// while one added at the end leaves them as they are.
constexpr GameServer all[] = {
    {"桃园结义", busy},  {"温酒斩将", busy},
    {"虎牢关前"},        {"凤仪掷戟", inMaintenance},
    {"北海解围"},        {"辕门射戟"},
    {"煮酒论雄", busy},  {"千里单骑"},
    {"官渡烽烟"},        {"跃马檀溪"},
    {"三顾茅庐", busy},  {"博望初火"},
    {"单骑救主"},        {"舌战群儒", inMaintenance},
    {"草船借箭", busy},  {"横槊赋诗"},
    {"火烧赤壁", busy},  {"潼关割须"},
    {"单刀赴会"},        {"威震逍遥", busy},
    {"定军扬威"},        {"七擒孟获", fresh},
    {"六出祁山", fresh},
};

std::string label(GameServer::State state) {
  constexpr std::pair<const char*, const char*> looks[] = {
      {"#3FEB23", "流畅"}, {"#FF403C", "火爆"}, {"#FFA820", "新服"}, {"#9A9A9A", "维护"}};
  // The state is the index, so looks must follow the order of the enumerators: fresh is 2 and
  // gives "#FFA820".
  const auto& [color, text] = looks[state];
  return std::string("<font color='") + color + "'>" + text + "</font>";
}

WebReply list(Realm& realm, const WebRequest&) {
  json servers = json::array();
  for (const GameServer& server : all) {
    // Taken before the push, so the first server gets 0 + 1 = 1 and the key "s1".
    const size_t id = servers.size() + 1;
    servers.push_back({{"host", "127.0.0.1"},
                       {"ip", "127.0.0.1"},
                       {"port", realm.gamePort},
                       {"id", id},
                       {"name", server.name},
                       {"key", "s" + std::to_string(id)},
                       {"label", label(server.state)}});
  }
  return {servers.dump(), "application/json; charset=utf-8"};
}
}  // namespace

void features::servers() {
  page("/svrlist", list);
  page("/checkopen", [](Realm& realm, const WebRequest&) -> WebReply {
    const json answer{{"open", realm.closed.empty() ? 1 : 0}, {"msg", realm.closed}};
    return {answer.dump(), "application/json; charset=utf-8"};
  });
}

std::span<const GameServer> gameServers() { return all; }

}  // namespace standin
