#include "standin/features/People.h"

#include <set>

#include "standin/Realm.h"

namespace standin {
namespace {
struct Away {
  static constexpr const char* part = "away";
  std::set<PlayerId> players;
};

struct Played {
  uint32_t id;
  const char* name;
  uint32_t lev, honor, vipLev;
  const char* clan;
  uint32_t otherServer = 0;  // merged with this one: there ids repeat
};
constexpr Played played[] = {
    {9001, "云中鹤", 23, 5200, 3, "桃园"},      {9002, "白马银枪", 31, 12800, 6, "桃园"}, {9003, "江东小霸王", 18, 2100, 0, ""},
    {9004, "卧龙岗散人", 42, 36500, 9, "隆中"}, {9005, "一骑当千", 27, 8400, 1, "虎牢"},  {9006, "洛水之畔", 15, 900, 0, ""},
    {9007, "铜雀春深", 36, 21000, 12, "邺城"},  {9008, "小乔流水", 22, 4300, 2, "江东"},  {9009, "醉卧沙场", 20, 3600, 0, "虎牢"},
    {9001, "云中鹤", 25, 6100, 4, "桃花坞", 5}, {9010, "煮酒论英雄", 29, 9900, 5, ""},    {9011, "锦帆贼", 12, 400, 0, "江东"},
};
}  // namespace

std::vector<Person> people(const Player& seenBy) {
  std::vector<Person> all;
  for (Player* other :
       seenBy.realm.players([&](const Player& other) { return &other != &seenBy && !other.record.name.empty(); })) {
    const U10000& lord = other->record;
    all.push_back({.player = lord.player,
                   .name = lord.name,
                   .lev = lord.lev,
                   .honor = lord.honor,
                   .vipLev = static_cast<uint32_t>(other->lord.vipLev),
                   .real = other,
                   .online = other->link != nullptr});
  }
  const PlayerId& here = seenBy.record.player;
  const std::set<PlayerId>& away = seenBy.realm.state<Away>().players;
  for (const Played& lord : played) {
    const PlayerId id{lord.id, here.platform, here.srvId + lord.otherServer};
    all.push_back({.player = id,
                   .name = lord.name,
                   .lev = lord.lev,
                   .honor = lord.honor,
                   .vipLev = lord.vipLev,
                   .clan = lord.clan,
                   .online = !away.contains(id)});
  }
  return all;
}

std::optional<Person> person(const Player& seenBy, const PlayerId& player) {
  for (Person& known : people(seenBy)) {
    if (known.player == player) return std::move(known);
  }
  return std::nullopt;
}

void setOnline(Realm& realm, const Person& person, bool online) {
  std::set<PlayerId>& away = realm.state<Away>().players;
  online ? void(away.erase(person.player)) : void(away.insert(person.player));
}

}  // namespace standin
