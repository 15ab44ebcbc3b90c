#include "game/protocol/Friend.h"

#include <set>

#include "standin/Features.h"
#include "standin/features/People.h"
#include "standin/features/Quests.h"

namespace standin {
namespace {
constexpr size_t mostFriends = 50, mostFound = 10;
constexpr uint32_t answerTime = 2;  // seconds that those whom the stand-in plays take

struct Known {
  PlayerId player;
  uint32_t intimacy = 0;
  void wire(auto& io) { io.part(player).u32(intimacy); }
};

struct Friends {
  static constexpr const char* part = "friends";
  std::vector<Known> known;
  std::vector<PlayerId> asking;  // who waits for his answer
  void wire(auto& io) { io.list(known, asking); }

  bool has(const PlayerId& player) const { return std::ranges::count(known, player, &Known::player); }
};

// What the others are about to do, and which friends he believes to be there.
struct Friendly {
  static constexpr const char* part = "friendly";
  struct Deed {
    ServerTime due;
    PlayerId who;
    std::string says;  // empty: he becomes a friend
  };
  std::vector<Deed> deeds;
  std::set<PlayerId> online;
};

U11000FriendList recordOf(Player& player, const Person& person) {
  const auto& known = player.state<Friends>().known;
  const auto found = std::ranges::find(known, person.player, &Known::player);
  return {.player = person.player,
          .name = person.name,
          .lev = person.lev,
          .honor = person.honor,
          .intimacy = found == known.end() ? 0 : found->intimacy,
          .clan = person.clan};
}

std::vector<Person> friendsOf(Player& player) {
  std::vector<Person> friends;
  for (const Known& known : player.state<Friends>().known) {
    if (const auto found = person(player, known.player)) friends.push_back(*found);
  }
  return friends;
}

void beginToKnow(Player& player, const Person& person) {
  Friends& friends = player.state<Friends>();
  std::erase(friends.asking, person.player);
  const bool isNew = !friends.has(person.player);
  if (isNew) friends.known.push_back({person.player});
  U11001 news;
  news.friendList = {recordOf(player, person)};
  player.send(news);
  if (isNew) did(player, Deed::befriend);
}

void befriend(Player& player, const Person& other) {
  beginToKnow(player, other);
  if (other.real) beginToKnow(*other.real, *person(*other.real, player.record.player));
}

void list(Player& player) {
  U11000 reply;
  for (const Person& known : friendsOf(player)) reply.friendList.push_back(recordOf(player, known));
  player.send(reply);
  for (const PlayerId& asks : player.state<Friends>().asking) {
    if (const auto who = person(player, asks)) player.send(U11011{.player = asks, .name = who->name});
  }
}

void askFor(Player& player, const Person& asks) {
  std::vector<PlayerId>& asking = player.state<Friends>().asking;
  if (!std::ranges::count(asking, asks.player)) asking.push_back(asks.player);
  player.send(U11011{.player = asks.player, .name = asks.name});
}

Refusal apply(Player& player, const PlayerId& id) {
  const Friends& friends = player.state<Friends>();
  const auto other = person(player, id);
  if (id == player.record.player) return "主公，不能添加自己为好友";
  if (!other) return "没有此玩家";
  if (friends.has(id)) return "你们已经是好友了";
  if (friends.known.size() >= mostFriends) return "主公，您的好友已满";
  if (other->real) {
    askFor(*other->real, *person(*other->real, player.record.player));
  } else {
    player.state<Friendly>().deeds.push_back({{player.realm.now().seconds + answerTime}, id, ""});
  }
  return {};
}

Refusal settle(Player& player, const P11012& ask) {
  Friends& friends = player.state<Friends>();
  if (!std::erase(friends.asking, ask.player)) return "该申请已经失效";
  if (!ask.isAgree) return {};
  const auto other = person(player, ask.player);
  if (!other) return "没有此玩家";
  if (friends.known.size() >= mostFriends) return "主公，您的好友已满";
  if (other->real && other->real->state<Friends>().known.size() >= mostFriends) return "对方的好友已满";
  befriend(player, *other);
  return {};
}

void part(Player& player, const PlayerId& id) {
  if (!std::erase_if(player.state<Friends>().known, [&](const Known& known) { return known.player == id; }))
    return player.send(U11013{.msg = "你们不是好友"});
  player.send(U11013{.ret = 1, .msg = "删除好友成功", .player = id});
  const auto other = person(player, id);
  if (!other || !other->real) return;
  const PlayerId& self = player.record.player;
  std::erase_if(other->real->state<Friends>().known, [&](const Known& known) { return known.player == self; });
  other->real->send(U11013{.ret = 1, .player = self});
}

Refusal write(Player& player, const P11021& ask) {
  Friends& friends = player.state<Friends>();
  const auto other = person(player, ask.player);
  if (!other || !friends.has(ask.player)) return "你们还不是好友，无法发送消息";
  if (!other->online) return "该好友不在线，无法收到您的消息";
  if (other->real) {
    other->real->send(U11022{.player = player.record.player, .msg = ask.msg});
    return {};
  }
  static constexpr const char* answers[] = {"主公所言极是！[鼓掌]", "哈哈，改日一起攻城！[呲牙]", "正在练兵，稍后再叙。[汗]",
                                            "听说今晚有好戏看。[偷笑]", "后会有期！[拜拜]"};
  static size_t next = 0;
  const char* answer = answers[next++ % std::size(answers)];
  player.state<Friendly>().deeds.push_back({{player.realm.now().seconds + answerTime}, ask.player, answer});
  return {};
}

U11020Names foundAs(const Person& person) {
  return {.player = person.player, .name = person.name, .lev = person.lev, .honor = person.honor, .clanName = person.clan};
}

template <class Reply>
void tellFound(Player& player, auto fits) {
  Reply reply;
  for (const Person& person : people(player)) {
    if (reply.names.size() < mostFound && fits(person)) reply.names.push_back(foundAs(person));
  }
  player.send(reply);
}

void recommend(Player& player) {
  const auto near = [&](const Person& person) {
    const int apart = static_cast<int>(person.lev) - static_cast<int>(player.record.lev);
    return person.online && std::abs(apart) <= 10 && !player.state<Friends>().has(person.player);
  };
  tellFound<U11030>(player, near);
}

void tellOnline(Player& player) {
  U11031 reply;
  std::set<PlayerId>& online = player.state<Friendly>().online;
  online.clear();
  for (const Person& known : friendsOf(player)) {
    reply.friendList.push_back({known.player, known.online});
    if (known.online) online.insert(known.player);
  }
  player.send(reply);
}

void second(Player& player) {
  Friendly& state = player.state<Friendly>();
  const ServerTime now = player.realm.now();
  for (const Friendly::Deed& deed : std::exchange(state.deeds, {})) {
    const auto who = person(player, deed.who);
    if (deed.due > now) {
      state.deeds.push_back(deed);
    } else if (who && deed.says.empty()) {
      befriend(player, *who);
    } else if (who) {
      player.send(U11022{.player = deed.who, .msg = deed.says});
    }
  }
  U11032 changes;
  for (const Person& known : friendsOf(player)) {
    if (known.online == state.online.contains(known.player)) continue;
    known.online ? void(state.online.insert(known.player)) : void(state.online.erase(known.player));
    changes.friendList.push_back({known.player, known.online});
  }
  if (!changes.friendList.empty()) player.send(changes);
}

std::string order(Player& player, std::istream& words) {
  std::string deed, name, text;
  words >> deed >> name;
  std::getline(words >> std::ws, text);
  const auto all = people(player);
  const auto who = std::ranges::find(all, name, &Person::name);
  if (who == all.end()) throw std::invalid_argument("there is no " + name);
  if (deed == "asks") {
    askFor(player, *who);
  } else if (deed == "joins") {
    befriend(player, *who);
  } else if (deed == "writes") {
    player.send(U11022{.player = who->player, .msg = text});
  } else if (deed == "comes" || deed == "leaves") {
    setOnline(player.realm, *who, deed == "comes");
  } else {
    throw std::invalid_argument("asks, joins, writes, comes or leaves");
  }
  return name + " " + deed;
}
}  // namespace

bool areFriends(Player& player, const PlayerId& other) { return player.state<Friends>().has(other); }

void features::friends() {
  on<P11000>(list);
  on<P11010>([](Player& player, const P11010& ask) { player.answer<U11010>(apply(player, ask.player), "好友申请已发送"); });
  on<P11012>([](Player& player, const P11012& ask) { player.answer<U11012>(settle(player, ask)); });
  on<P11013>([](Player& player, const P11013& ask) { part(player, ask.player); });
  on<P11020>([](Player& player, const P11020& ask) {
    tellFound<U11020>(
        player, [&](const Person& person) { return !ask.frename.empty() && person.name.find(ask.frename) != std::string::npos; });
  });
  on<P11021>([](Player& player, const P11021& ask) { player.answer<U11021>(write(player, ask)); });
  on<P11030>(recommend);
  on<P11031>(tellOnline);
  at(Moment::second, second);
  command("friend", "asks|joins|comes|leaves NAME, writes NAME TEXT: what another lord does", order);
}
}  // namespace standin
