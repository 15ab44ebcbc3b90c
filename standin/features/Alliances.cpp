#include "standin/features/Alliances.h"

#include <algorithm>
#include <functional>

#include "game/tables/Alliance.h"
#include "standin/Lords.h"
#include "standin/features/Army.h"
#include "standin/features/Quests.h"
#include "standin/features/Technology.h"

namespace standin {
namespace {
constexpr const char* names[] = {"桃园义盟", "虎牢铁骑", "江东子弟", "卧龙书院", "西凉铁骑", "青州兵团", "白马义从",
                                 "丹阳精兵", "无当飞军", "陷阵营",   "锦帆水寨", "南中诸部", "邺城豪族", "常山旧部"};
constexpr const char* mottos[] = {"同心协力，共安天下！", "虎牢关前，谁与争锋", "每日捐献，互助互爱", "新人老友，都来做客"};

std::vector<ClanBuilding> newBuildings(uint32_t lev) {
  std::vector<ClanBuilding> buildings;
  for (uint32_t id = AllianceBuildType::DISCUSS; id <= AllianceBuildType::SHOP; ++id) buildings.push_back({id, lev});
  return buildings;
}
}  // namespace

ClanMember* Clan::find(const PlayerId& player) {
  const auto found = std::ranges::find(members, player, &ClanMember::player);
  return found == members.end() ? nullptr : &*found;
}

const ClanMember& Clan::head() const { return *std::ranges::max_element(members, {}, &ClanMember::post); }

// The strongest lead; the others are spread so that each alliance has some of every strength.
Clans::Clans(Realm& realm) {
  std::vector<Player*> lords = ranked(realm);
  std::erase_if(lords, [](const Player* lord) { return lord->isPlayed() || lord->record.lev < 10; });
  if (lords.size() < std::size(names)) return;
  std::vector<size_t> room;
  for (const char* name : names) {
    const uint32_t i = lastClan++;
    Clan clan{.id = {lastClan, "dev", lords[i]->record.player.srvId}, .name = name, .desc = mottos[i % std::size(mottos)]};
    clan.applyType = i % 3 == 1 ? 1 : i == 6 ? 2 : 0, clan.condHonor = i % 4 == 2 ? 500 * i : 0;
    clan.coin = 3000 + 700 * i, clan.given = 9000 + 3100 * i, clan.buildings = newBuildings(1 + i % 6);
    clan.troops = std::min(2000 * (i + 1), capacity(clan, AllianceBuildType::BARRACK));
    room.push_back(6 + i * 11 % 25);
    all.push_back(std::move(clan));
  }
  const auto isFree = [](const Player* lord) { return lord->record.player.id % 7 == 3; };  // some go their own way
  lords.erase(std::remove_if(lords.begin() + std::size(names), lords.end(), isFree), lords.end());
  size_t next = 0;
  for (bool placed = true; placed;) {
    placed = false;
    for (size_t i = 0; i < all.size() && next < lords.size(); ++i) {
      std::vector<ClanMember>& members = all[i].members;
      if (members.size() >= room[i]) continue;
      const uint32_t post = members.empty() ? ClanMember::leader : members.size() < 3 ? ClanMember::deputy : ClanMember::member;
      const uint32_t given = lords[next]->record.lev * 37 + lords[next]->record.player.id % 29 * 40;
      members.push_back({lords[next++]->record.player, post, given / 4, given / 5, given, given});
      placed = true;
    }
  }
}

Clan* Clans::find(const ClanId& id) {
  const auto found = std::ranges::find(all, id, &Clan::id);
  return found == all.end() ? nullptr : &*found;
}

Clan* clanOf(Player& lord) {
  if (lord.isPlayed() && !lord.state<Membership>().clan) return nullptr;
  for (Clan& clan : lord.realm.state<Clans>().all) {
    if (clan.find(lord.record.player)) return &clan;
  }
  return nullptr;
}
std::string clanNameOf(Player& lord) {
  const Clan* clan = clanOf(lord);
  return clan ? clan->name : "";
}
bool areAllies(Player& lord, const Player& other) {
  Clan* clan = clanOf(lord);
  return clan && clan->find(other.record.player);
}

uint32_t honorOf(Realm& realm, const Clan& clan) {
  uint32_t sum = 0;
  for (const ClanMember& member : clan.members) {
    if (Player* lord = realm.find(member.player)) sum += recordOf(*lord, member).honor;
  }
  return sum;
}

U10801Members recordOf(Player& lord, const ClanMember& member) {
  const U10000& is = lord.record;
  return {.player = is.player,
          .name = is.name,
          .post = member.post,
          .lev = is.lev,
          .honor = std::min(is.honor, 65535u),
          .donate = std::min(member.donate, 65535u),
          .donated = std::min(member.donated, 65535u)};
}

void tellMembers(Realm& realm, Clan& clan, const std::vector<PlayerId>& changed) {
  U10801 news;
  for (const PlayerId& id : changed) {
    Player* lord = realm.find(id);
    const ClanMember* member = clan.find(id);
    if (lord && member) news.members.push_back(recordOf(*lord, *member));
  }
  tell(realm, clan, news);
}

void tellStores(Realm& realm, Clan& clan) {
  tell(realm, clan,
       U10851{.totalDonate = clan.given, .coin = clan.coin, .feat = clan.feat, .troops = clan.troops, .mate = clan.mate});
}

Clan& found(Player& lord, const P10810& terms) {
  Clans& clans = lord.realm.state<Clans>();
  Clan& clan = clans.all.emplace_back();
  clan.id = {++clans.lastClan, "dev", lord.record.player.srvId};
  clan.name = terms.name, clan.desc = terms.desc, clan.applyType = terms.applyType, clan.condHonor = terms.honorNeed;
  clan.buildings = newBuildings(1);
  enter(lord, clan, ClanMember::leader);
  return clan;
}

void enter(Player& lord, Clan& clan, uint32_t post) {
  Realm& realm = lord.realm;
  for (Clan& asked : realm.state<Clans>().all) {  // he asks nobody else any more
    const auto entries = asked.board;
    for (const U10805Mq& entry : entries) {
      if (entry.type == asksToJoin && entry.player == lord.record.player) takeOff(realm, asked, entry.id);
    }
  }
  clan.members.push_back({lord.record.player, post});
  if (lord.isPlayed()) lord.state<Membership>() = {clan.id};
  tellMembers(realm, clan, {lord.record.player});
  U10800 summary;
  summary.clan = clan.id, summary.name = clan.name, summary.post = post;
  lord.send(summary);
  if (lord.isPlayed()) renewArmy(lord), did(lord, Deed::ally);  // with what the alliance has researched and forged
  if (post == ClanMember::member) put(lord, clan, notice, "加入了联盟，大家欢迎！");
}

void leave(Player& lord, const std::string& why) {
  Clans& clans = lord.realm.state<Clans>();
  Clan* clan = clanOf(lord);
  if (!clan) return;
  const PlayerId id = lord.record.player;
  const bool led = clan->find(id)->post == ClanMember::leader;
  tell(lord.realm, *clan, U10802{.player = id});
  std::erase_if(clan->members, [&](const ClanMember& member) { return member.player == id; });
  if (lord.isPlayed()) lord.state<Membership>() = {};
  dismissHelpers(lord);
  if (lord.isPlayed()) renewArmy(lord);
  if (clan->members.empty()) return void(clans.all.erase(clans.all.begin() + (clan - clans.all.data())));
  if (led) {
    ClanMember& heir = *std::ranges::max_element(clan->members, {}, &ClanMember::post);
    heir.post = ClanMember::leader;
    tellMembers(lord.realm, *clan, {heir.player});
  }
  if (!why.empty()) put(lord, *clan, notice, why);
}

void put(Player& lord, Clan& clan, EntryType type, const std::string& words) {
  constexpr size_t longest = 15;
  const U10000& is = lord.record;
  const uint32_t id = ++lord.realm.state<Clans>().lastEntry;
  const U10805Mq entry{.id = id, .player = is.player, .name = is.name, .type = type, .msg = words, .ts = lord.realm.now()};
  clan.board.push_back(entry);
  if (clan.board.size() > longest) clan.board.erase(clan.board.begin());
  tell(lord.realm, clan, U10805{.mq = {entry}});
}

void takeOff(Realm& realm, Clan& clan, uint32_t id) {
  if (std::erase_if(clan.board, [id](const U10805Mq& entry) { return entry.id == id; }))
    tell(realm, clan, U10806{.delList = {{id}}});
}

}  // namespace standin
