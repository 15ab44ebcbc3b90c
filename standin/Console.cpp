#include "game/core/Days.h"
#include "game/core/StringTool.h"
#include "standin/Features.h"

using StringTool::changeTxt;

namespace standin {
namespace {
// The rest of the line; `otherwise` when there is none.
std::string rest(std::istream& words, const std::string& otherwise) {
  std::string text;
  std::getline(words >> std::ws, text);
  return text.empty() ? otherwise : text;
}

uint32_t number(std::istream& words) {
  uint32_t value = 0;
  if (!(words >> value)) throw std::invalid_argument("a number is needed");
  return value;
}
}  // namespace

void features::console() {
  command("help", "this list", [](Realm&, std::istream&) {
    std::string list;
    for (const auto& [name, entry] : registry::all<registry::Commands>())
      list += (list.empty() ? "" : " | ") + name + " " + entry.help;
    return list;
  });
  command("players", "who there is", [](Realm& realm, std::istream&) {
    std::string list;
    for (const Player* player : realm.players([](const Player&) { return true; })) {
      const U10000& lord = player->record;
      list += changeTxt("{0}{1} \"{2}\" level {3}, server {4}, {5}", list.empty() ? "" : "; ", lord.player.id, lord.name,
                        lord.lev, lord.player.srvId, player->link ? "in the game" : "away");
    }
    return list.empty() ? "none yet" : list;
  });
  command("pass", "SECONDS: moves the server's clock on", [](Realm& realm, std::istream& words) {
    realm.pass(number(words));
    return "it is " + std::to_string(realm.now().seconds);
  });
  command("hour", "N: moves it on until it is N o'clock in China", [](Realm& realm, std::istream& words) {
    const uint32_t now = Days::passed(realm.now()), wanted = number(words) % 24 * 3600;
    realm.pass(wanted > now ? wanted - now : wanted + Days::length - now);
    return "it is " + std::to_string(realm.now().seconds);
  });
  command("maintenance", "on [TEXT]|off", [](Realm& realm, std::istream& words) {
    std::string state;
    words >> state;
    if (state != "on" && state != "off") throw std::invalid_argument("on or off");
    realm.closed = state == "on" ? rest(words, "服务器正在维护，请主公稍后再来！") : "";
    return state == "on" ? "nobody may enter" : "the servers are open";
  });
  command("close", "[TYPE [TEXT]]: ends the connections, with a notice of this type", [](Player& player, std::istream& words) {
    uint32_t type = 0;
    words >> type;
    player.link->close(type, rest(words, "主公，您已与服务器断开连接！"));
    return "closed";
  });
  command("die", "the connection goes silent, as if the network were gone", [](Player& player, std::istream&) {
    GameLink& link = *player.link;
    link.leave();
    link.die();
    return "silent";
  });
  command("level", "N: of the lord and his city hall", [](Player& player, std::istream& words) {
    player.record.lev = std::clamp(number(words), 1u, 150u);
    return "level " + std::to_string(player.record.lev);
  });
  command("give", "TYPE AMOUNT: 1 diamonds, 2 silver, 3 food…; a negative amount takes", [](Player& player, std::istream& words) {
    int type = 0;
    int64_t amount = 0;
    if (!(words >> type >> amount)) throw std::invalid_argument("a type and an amount are needed");
    player.gain({type, amount});
    return "given";
  });
  command("own", "AMOUNT: so much of everything", [](Player& player, std::istream& words) {
    player.own(number(words));
    return "owned";
  });
  page("/console", [](Realm& realm, const WebRequest& request) -> WebReply { return {command(realm, request.value("line"))}; });
}
}  // namespace standin
