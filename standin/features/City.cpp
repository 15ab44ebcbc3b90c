#include "standin/features/City.h"

#include <cmath>

#include "game/tables/City.h"
#include "game/tables/Vip.h"
#include "standin/Features.h"

namespace standin {
namespace {
constexpr uint32_t walkers = 8, firstWalker = 400, kindsOfWalkers = 4;

const BuildOutRow& output(Player& player, int id) { return buildOut.row(id, buildingLevel(player, id)); }

U10301UpdateList describe(Player& player, const Building& building) {
  U10301UpdateList entry;
  entry.id = entry.baseId = building.id;
  entry.lev = buildingLevel(player, building.id);
  entry.store = stock(player, building);
  entry.volume = capacity(player, output(player, building.id).tableVolume);
  return entry;
}

void list(Player& player) {
  const City& city = player.state<City>();
  U10300 reply;
  for (const Building& building : city.buildings) {
    const U10301UpdateList now = describe(player, building);
    reply.buildList.push_back({now.id, now.baseId, 0, now.lev, now.store, now.volume});
  }
  for (uint32_t i = 0; i < walkers; ++i) reply.buildList.push_back({firstWalker + i, firstWalker + i % kindsOfWalkers, 0, 1});
  reply.queueList = city.queues;
  player.send(reply);
}

void measureStores(Player& player) {
  const BuildOutRow& storage = output(player, BuildId::STORAGE);
  player.record.coinMax = capacity(player, storage.tableVolume);
  player.record.foodMax = capacity(player, storage.tableFoodVolume);
  player.record.troopsMax = capacity(player, output(player, BuildId::BARRACK).tableVolume);
}

// Its level is told like that of any other building, once it has changed.
void tellHall(Player& player) {
  Building& hall = *player.state<City>().find(BuildId::HALL);
  const int level = buildingLevel(player, BuildId::HALL);
  if (std::exchange(hall.lev, level) != level) tellBuilding(player, hall);
}

// The clients let their stores grow by themselves. After a leap of the clock they have to be told.
struct StoresSeen {
  static constexpr const char* part = "storesSeen";
  ServerTime last;
};
void tellAfterLeap(Player& player) {
  constexpr int64_t leap = 10;
  const ServerTime now = player.realm.now(), before = std::exchange(player.state<StoresSeen>().last, now);
  if (!before.seconds || now - before < leap) return;
  for (const int id : {BuildId::FARM, BuildId::MARKET}) tellBuilding(player, *player.state<City>().find(id));
}

void tellCapacity(Player& player) {
  City& city = player.state<City>();
  if (std::exchange(city.toldVipLev, player.lord.vipLev) == player.lord.vipLev) return;
  for (const int id : {BuildId::FARM, BuildId::MARKET}) tellBuilding(player, *city.find(id));
}
}  // namespace

void features::city() {
  on<P10300>(list);
  at(Moment::entering, measureStores);
  at(Moment::raised, measureStores);
  at(Moment::raised, tellHall);
  at(Moment::raised, tellCapacity);
  at(Moment::entering, [](Player& player) { player.state<StoresSeen>() = {}; });  // his client asks for all
  at(Moment::second, tellAfterLeap);
  command("buildings", "N: their level, all but the hall's", [](Player& player, std::istream& words) -> std::string {
    int level = 0;
    if (!(words >> level) || level < 0 || level > 150) return "a level up to 150 is needed";
    for (Building& building : player.state<City>().buildings) {
      if (building.id == BuildId::HALL) continue;
      settle(player, building);
      building.lev = level;
      tellBuilding(player, building);
    }
    bring(Moment::raised, player);
    return "raised";
  });
}

City::City(Player& owner) : toldVipLev(owner.lord.vipLev) {
  constexpr int all[] = {BuildId::HALL,    BuildId::HERO_HALL, BuildId::ARSENAL, BuildId::BARRACK, BuildId::FORGE,
                         BuildId::STORAGE, BuildId::FARM,      BuildId::MARKET,  BuildId::ALLIANCE};
  const ServerTime anHourAgo{owner.realm.now().seconds - 3600};  // there is something to harvest at once
  for (const int id : all) buildings.push_back({id, id != BuildId::ALLIANCE, 0, anHourAgo});  // the alliance's is a ruin
  for (uint32_t index = 1; index <= 5; ++index) queues.push_back({index, index == 1, 1, {}});
}

Building* City::find(int id) {
  const auto found = std::ranges::find(buildings, id, &Building::id);
  return found == buildings.end() ? nullptr : &*found;
}

int buildingLevel(Player& player, int id) {
  if (id == BuildId::HALL) return player.record.lev;
  const Building* building = player.state<City>().find(id);
  return building ? building->lev : 0;
}

uint32_t capacity(const Player& player, int32_t volume) {
  const double factor = vipData.factor(VipFunctionType::STORAGE_VOLUME, player.lord.vipLev);
  return static_cast<uint32_t>(std::floor(volume * factor + 0.5));
}

uint32_t stock(Player& player, const Building& building) {
  const BuildOutRow& row = output(player, building.id);
  const int64_t grown = (player.realm.now() - building.since) * row.timeOut / 60;
  return std::clamp<int64_t>(building.store + grown, 0, capacity(player, row.tableVolume));
}

void settle(Player& player, Building& building) {
  building.store = stock(player, building);
  building.since = player.realm.now();
}

void tellBuilding(Player& player, const Building& building) {
  U10301 message;
  message.updateList.push_back(describe(player, building));
  player.send(message);
}

void tellQueues(Player& player) {
  U10302 message;
  message.queueList = player.state<City>().queues;
  player.send(message);
}

}  // namespace standin
