#include <algorithm>

#include "game/protocol/Building.h"
#include "game/tables/Alliance.h"
#include "standin/Features.h"
#include "standin/features/Technology.h"

// The alliance's buildings. One is raised at once, and the queue has to rest for it.
namespace standin {
namespace {
constexpr int64_t fullQueue = 86000;  // seconds

U10350BuildList entryOf(const ClanBuilding& building) {
  return {.id = building.id, .baseId = building.id, .type = building.id, .lev = building.lev};
}
WorkQueue queueOf(const Clan& clan) { return {.idx = 1, .open = 1, .canUse = 1, .ts = clan.busy}; }

void tellBuildings(Player& player) {
  U10350 news;
  if (const Clan* clan = clanOf(player)) {
    for (const ClanBuilding& building : clan->buildings) news.buildList.push_back(entryOf(building));
    news.queueList = {queueOf(*clan)};
  }
  player.send(news);
}

Refusal raise(Player& player, const P10353& ask) {
  Clan* clan = clanOf(player);
  if (!clan) return "主公，请先加入联盟。";
  if (clan->find(player.record.player)->post < ClanMember::deputy) return "只有副盟主或盟主才能升级";
  const ServerTime now = player.realm.now();
  if (clan->busy - now >= fullQueue) return "联盟升级队列已满";
  const auto building = std::ranges::find(clan->buildings, ask.id, &ClanBuilding::id);
  if (building == clan->buildings.end()) return "没有此建筑";
  const DiscussBuildConfigs& row = leagueBuild.row(static_cast<int>(building->id), static_cast<int>(building->lev));
  const auto rely = std::ranges::find(clan->buildings, static_cast<uint32_t>(row.relyBuild), &ClanBuilding::id);
  if (static_cast<int>(building->lev) >= row.maxLev) return "已经升到最高等级";
  if (rely == clan->buildings.end() || static_cast<int>(rely->lev) < std::max(row.relyLev, row.openLev)) return "议事厅等级不够";
  if (clan->coin < static_cast<uint32_t>(row.upAssets)) return "联盟物资不足";
  clan->coin -= static_cast<uint32_t>(row.upAssets);
  ++building->lev;
  clan->busy = {std::max(clan->busy, now).seconds + static_cast<uint32_t>(row.upTime)};
  U10351 news;
  news.updateList = {{.id = building->id, .baseId = building->id, .lev = building->lev}};
  tell(player.realm, *clan, news);
  U10352 queues;
  queues.queueList = {queueOf(*clan)};
  tell(player.realm, *clan, queues);
  tellStores(player.realm, *clan);
  if (ask.id == AllianceBuildType::FORGING) tellForge(player.realm, *clan);  // it can make more now
  return {};
}

// Leaders whom nobody plays raise what the treasury allows, the lowest first.
void live(Player& lord) {
  const Clan* clan = clanOf(lord);
  if (!clan || clan->head().player != lord.record.player) return;
  std::vector<ClanBuilding> buildings = clan->buildings;
  std::ranges::stable_sort(buildings, {}, &ClanBuilding::lev);
  for (const ClanBuilding& building : buildings) {
    if (!raise(lord, {.id = building.id})) return;
  }
}
}  // namespace

void features::allianceHall() {
  on<P10350>(tellBuildings);
  on<P10353>([](Player& player, const P10353& ask) { player.answer<U10353>(raise(player, ask), "升级成功"); });
  at(Moment::lives, live);
}
}  // namespace standin
