#pragma once
#include <functional>
#include <map>
#include <sstream>
#include <stdexcept>

#include "runtime/core/Callback.h"
#include "standin/Realm.h"
#include "standin/Web.h"

namespace standin {

// A feature is a file that enlists what it answers, and a line in Features.inc:
//
//   void features::switches() {
//     on<P9996>([](Player& player) { player.send(player.state<Switches>().set); });
//   }
void enlistFeatures();  // once, before the server runs

// What happens to a player in the game. He is raised when his level, his VIP level or one of his buildings rises; a deed is
// whatever quests and goals count. The other lords don't play: now and then one of them lives, and does what he can think of.
enum class Moment { entering, second, day, raised, lives, deed };
void bring(Moment moment, Player& player);

namespace registry {
using Answers = std::map<uint16_t, std::function<void(GameLink&, const AnyMessage&)>>;
using Steps = std::map<Moment, std::vector<std::function<void(Player&)>>>;
using Seconds = std::vector<std::function<void(Realm&)>>;
using Pages = std::map<std::string, std::function<WebReply(Realm&, const WebRequest&)>>;
struct Command {
  std::string help;
  std::function<std::string(Realm&, std::istream&)> run;
};
using Commands = std::map<std::string, Command>;

template <class Entries>
Entries& all() {
  static Entries entries;
  return entries;
}
template <class Entries>
void enlist(typename Entries::key_type key, typename Entries::mapped_type entry) {
  if (!all<Entries>().emplace(std::move(key), std::move(entry)).second) throw std::logic_error("two features answer the same");
}

template <class Function>
using Subject = std::remove_cvref_t<std::tuple_element_t<0, typename detail::Signature<Function>::Params>>;
Player* inGame(GameLink& link, uint16_t command);
std::string forPlayers(Realm& realm, std::istream& words, const std::function<std::string(Player&, std::istream&)>& run);
}  // namespace registry

// Answers a request of a player in the game; one that takes a GameLink, of a client still on its way there.
template <class Request, class Function>
void on(Function answer) {
  registry::enlist<registry::Answers>(Request::commandId, [answer](GameLink& link, const AnyMessage& message) {
    if constexpr (std::is_same_v<registry::Subject<Function>, GameLink>) {
      detail::callWith(answer, link, message.as<Request>());
    } else if (Player* player = registry::inGame(link, Request::commandId)) {
      detail::callWith(answer, *player, message.as<Request>());
    }
  });
}

inline void at(Moment moment, std::function<void(Player&)> step) {
  registry::all<registry::Steps>()[moment].push_back(std::move(step));
}

// Once a second, whether or not somebody is in the game; after a leap of the clock it has more than one to catch up with.
inline void eachSecond(std::function<void(Realm&)> step) { registry::all<registry::Seconds>().push_back(std::move(step)); }

// A word of the console, run with what follows it. One that takes a Player is run for each who is in the game.
template <class Function>
void command(std::string name, std::string help, Function run) {
  registry::enlist<registry::Commands>(std::move(name),
                                       {std::move(help), [run](Realm& realm, std::istream& words) -> std::string {
                                          if constexpr (std::is_same_v<registry::Subject<Function>, Realm>)
                                            return run(realm, words);
                                          else return registry::forPlayers(realm, words, run);
                                        }});
}

std::string command(Realm& realm, const std::string& line);  // a line of the console, answered in one

// A page of the HTTP services, by its path.
inline void page(std::string path, std::function<WebReply(Realm&, const WebRequest&)> answer) {
  registry::enlist<registry::Pages>(std::move(path), std::move(answer));
}

}  // namespace standin
