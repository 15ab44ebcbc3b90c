#include "game/protocol/Friend.h"

#include <set>

#include "standin/Features.h"
#include "standin/Lords.h"
#include "standin/features/Alliances.h"
#include "standin/features/People.h"
#include "standin/features/Quests.h"
#include "standin/features/Switches.h"
#include "standin/features/Typed.h"

namespace standin {
namespace {
constexpr size_t mostFriends = 50, mostFound = 10, mostUnread = 100;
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

// Whom he has refused or forgotten: they don't ask again.
struct Unwanted {
  static constexpr const char* part = "unwanted";
  std::vector<PlayerId> all;
  void wire(auto& io) { io.list(all); }
};

// What the others are about to do, and what they have written since he last looked at his friends.
struct Friendly {
  static constexpr const char* part = "friendly";
  struct Deed {
    ServerTime due;
    PlayerId who;
    std::string says;  // empty: he becomes a friend
    void wire(auto& io) { io.u32(due).part(who).str(says); }
  };
  std::vector<Deed> deeds, unread;
  void wire(auto& io) { io.list(deeds, unread); }

  std::set<PlayerId> online;  // the friends whom his client believes to be there
  bool listed = false;        // it knows his friends
};

U11000FriendList recordOf(Player& player, Player& known) {
  const auto& all = player.state<Friends>().known;
  const auto found = std::ranges::find(all, known.record.player, &Known::player);
  return {.player = known.record.player,
          .name = known.record.name,
          .lev = known.record.lev,
          .honor = known.record.honor,
          .intimacy = found == all.end() ? 0 : found->intimacy,
          .clan = clanNameOf(known)};
}

std::vector<Player*> friendsOf(Player& player) {
  std::vector<Player*> friends;
  for (const Known& known : player.state<Friends>().known) {
    if (Player* found = player.realm.find(known.player)) friends.push_back(found);
  }
  return friends;
}

void beginToKnow(Player& player, Player& other) {
  Friends& friends = player.state<Friends>();
  std::erase(friends.asking, other.record.player);
  const bool isNew = !friends.has(other.record.player);
  if (isNew) friends.known.push_back({other.record.player});
  U11001 news;
  news.friendList = {recordOf(player, other)};
  player.send(news);
  if (isNew) did(player, Deed::befriend);
}

void befriend(Player& player, Player& other) { beginToKnow(player, other), beginToKnow(other, player); }

void list(Player& player) {
  U11000 reply;
  for (Player* known : friendsOf(player)) reply.friendList.push_back(recordOf(player, *known));
  player.send(reply);
  for (const PlayerId& asks : player.state<Friends>().asking) {
    if (const Player* who = player.realm.find(asks)) player.send(U11011{.player = asks, .name = who->record.name});
  }
  Friendly& friendly = player.state<Friendly>();
  friendly.listed = true;
  for (const Friendly::Deed& words : friendly.unread) player.send(U11022{.player = words.who, .msg = words.says});
}

void hear(Player& player, const PlayerId& from, const std::string& words) {
  std::vector<Friendly::Deed>& unread = player.state<Friendly>().unread;
  if (unread.size() == mostUnread) unread.erase(unread.begin());
  unread.push_back({.who = from, .says = words});
  player.send(U11022{.player = from, .msg = words});
}

void askFor(Player& player, const Player& asks) {
  std::vector<PlayerId>& asking = player.state<Friends>().asking;
  if (!std::ranges::count(asking, asks.record.player)) asking.push_back(asks.record.player);
  player.send(U11011{.player = asks.record.player, .name = asks.record.name});
}

Refusal whyNot(Player& player, Player& other) {
  if (&player == &other) return "主公，不能添加自己为好友";
  if (player.state<Friends>().has(other.record.player)) return "你们已经是好友了";
  if (player.state<Friends>().known.size() >= mostFriends) return "主公，您的好友已满";
  if (other.state<Friends>().known.size() >= mostFriends) return "对方的好友已满";
  return {};
}

void soon(Player& player, const Player& other, const char* says = "") {
  player.state<Friendly>().deeds.push_back({{player.realm.now().seconds + answerTime}, other.record.player, says});
}

Refusal apply(Player& player, const PlayerId& id) {
  Player* other = player.realm.find(id);
  if (!other) return "没有此玩家";
  if (const Refusal refusal = whyNot(player, *other)) return refusal;
  if (!takesRequests(*other)) return "对方不接受好友申请";
  other->isPlayed() ? askFor(*other, player) : soon(player, *other);
  return {};
}

Refusal settle(Player& player, const P11012& ask) {
  if (!std::erase(player.state<Friends>().asking, ask.player)) return "该申请已经失效";
  if (!ask.isAgree) player.state<Unwanted>().all.push_back(ask.player);
  Player* other = player.realm.find(ask.player);
  if (!ask.isAgree || !other) return {};
  if (const Refusal refusal = whyNot(player, *other)) return refusal;
  befriend(player, *other);
  return {};
}

bool forget(Player& player, const Player& other) {
  std::erase_if(player.state<Friendly>().unread, [&](const Friendly::Deed& words) { return words.who == other.record.player; });
  return std::erase_if(player.state<Friends>().known, [&](const Known& known) { return known.player == other.record.player; });
}

void part(Player& player, const PlayerId& id) {
  Player* other = player.realm.find(id);
  if (!other || !forget(player, *other)) return player.send(U11013{.msg = "你们不是好友"});
  player.state<Unwanted>().all.push_back(id);
  player.send(U11013{.ret = 1, .msg = "删除好友成功", .player = id});
  if (forget(*other, player)) other->send(U11013{.ret = 1, .player = player.record.player});
}

Refusal write(Player& player, const P11021& ask) {
  static constexpr const char* answers[] = {"主公所言极是！[鼓掌]", "哈哈，改日一起攻城！[呲牙]", "正在练兵，稍后再叙。[汗]",
                                            "听说今晚有好戏看。[偷笑]", "后会有期！[拜拜]"};
  Player* other = player.realm.find(ask.player);
  if (!other || !player.state<Friends>().has(ask.player)) return "你们还不是好友，无法发送消息";
  if (ask.msg.empty() || isTooLong(ask.msg, longestLine)) return tooLong;
  if (!isOnline(*other)) return "该好友不在线，无法收到您的消息";
  std::erase_if(player.state<Friendly>().unread, [&](const Friendly::Deed& words) { return words.who == ask.player; });
  if (other->isPlayed()) hear(*other, player.record.player, ask.msg);
  else soon(player, *other, answers[player.realm.roll(std::size(answers))]);
  return {};
}

template <class Reply>
void tellFound(Player& player, const std::vector<Player*>& lords, auto fits) {
  Reply reply;
  for (Player* lord : lords) {
    const U10000& is = lord->record;
    if (lord != &player && reply.names.size() < mostFound && fits(*lord))
      reply.names.push_back({.player = is.player,
                             .name = is.name,
                             .lev = is.lev,
                             .honor = std::min(is.honor, 65535u),
                             .clanName = clanNameOf(*lord)});
  }
  player.send(reply);
}

void search(Player& player, const P11020& ask) {
  tellFound<U11020>(player, player.realm.everybody(), [&](const Player& lord) {
    return !ask.frename.empty() && lord.record.name.find(ask.frename) != std::string::npos;
  });
}

void recommend(Player& player) {
  tellFound<U11030>(player, around(player, 60, &U10000::lev),
                    [&](Player& lord) { return isOnline(lord) && !player.state<Friends>().has(lord.record.player); });
}

void tellOnline(Player& player) {
  U11031 reply;
  player.state<Friendly>().unread.clear();
  std::set<PlayerId>& online = player.state<Friendly>().online;
  online.clear();
  for (Player* known : friendsOf(player)) {
    reply.friendList.push_back({known->record.player, isOnline(*known)});
    if (isOnline(*known)) online.insert(known->record.player);
  }
  player.send(reply);
}

void answerInTime(Player& player) {
  std::vector<Friendly::Deed>& deeds = player.state<Friendly>().deeds;
  if (!player.state<Friendly>().listed) return;
  for (const Friendly::Deed& deed : std::exchange(deeds, {})) {
    Player* who = player.realm.find(deed.who);
    if (deed.due > player.realm.now()) {
      deeds.push_back(deed);
    } else if (who && deed.says.empty()) {
      befriend(player, *who);
    } else if (who) {
      hear(player, deed.who, deed.says);
    }
  }
}

void tellWhoCameOrWent(Player& player) {
  std::set<PlayerId>& online = player.state<Friendly>().online;
  U11032 changes;
  for (Player* known : friendsOf(player)) {
    const PlayerId& id = known->record.player;
    if (isOnline(*known) == online.contains(id)) continue;
    isOnline(*known) ? void(online.insert(id)) : void(online.erase(id));
    changes.friendList.push_back({id, isOnline(*known)});
  }
  if (!changes.friendList.empty()) player.send(changes);
}

// A stranger of about the same level makes himself known.
void live(Player& lord) {
  if (lord.realm.roll(40)) return;
  for (Player* player : lord.realm.playing()) {
    const int apart = static_cast<int>(lord.record.lev) - static_cast<int>(player->record.lev);
    const bool hasAsked = std::ranges::count(player->state<Friends>().asking, lord.record.player) ||
                          std::ranges::count(player->state<Unwanted>().all, lord.record.player);
    if (std::abs(apart) < 6 && !hasAsked && takesRequests(*player) && !whyNot(*player, lord)) askFor(*player, lord);
  }
}

std::string order(Player& player, std::istream& words) {
  std::string deed, name, text;
  words >> deed >> name;
  std::getline(words >> std::ws, text);
  Player& lord = lordNamed(player.realm, name);
  if (deed == "asks") {
    if (!takesRequests(player)) throw std::invalid_argument("the lord takes no requests");
    askFor(player, lord);
  } else if (deed == "joins") {
    befriend(player, lord);
  } else if (deed == "writes") {
    hear(player, lord.record.player, text);
  } else if (deed == "comes" || deed == "leaves") {
    setOnline(lord, deed == "comes");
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
  on<P11020>(search);
  on<P11021>([](Player& player, const P11021& ask) { player.answer<U11021>(write(player, ask)); });
  on<P11030>(recommend);
  on<P11031>(tellOnline);
  at(Moment::entering, [](Player& player) { player.state<Friendly>().listed = false; });
  at(Moment::second, answerInTime);
  at(Moment::second, tellWhoCameOrWent);
  at(Moment::lives, live);
  command("friend", "asks|joins|comes|leaves NAME, writes NAME TEXT: what another lord does", order);
}
}  // namespace standin
