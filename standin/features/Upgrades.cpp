/*
 * Raises buildings on request. An upgrade has to pass the level conditions, find a queue with room
 * and be paid for, in this order; then the queue is booked and the level rises without waiting for
 * it. Only a successful upgrade counts for quests and may bring the first VIP level.
 */
#include "game/core/StringTool.h"
#include "game/tables/City.h"
#include "game/tables/TypeCodes.h"
#include "game/window/SystemOpen.h"
#include "standin/Features.h"
#include "standin/features/City.h"
#include "standin/features/Quests.h"
#include "standin/features/Vip.h"

using StringTool::changeTxt;

namespace standin {
namespace {
constexpr int highest = 150;
constexpr uint32_t levelOfGift = 6;      // the hall's, for the first VIP level
constexpr int64_t fullQueue = 8 * 3600;  // seconds of work booked: then it takes no more

// Every building that can be upgraded has to be in this list, as the result of the search is used
// without a check for the end.
int openLevel(int building) {
  constexpr std::pair<int, int> codes[] = {
      {BuildId::HALL, SystemOpenType::ADMINISTRATIVE}, {BuildId::HERO_HALL, SystemOpenType::SERGEANCY},
      {BuildId::ARSENAL, SystemOpenType::ARSENAL},     {BuildId::BARRACK, SystemOpenType::BARRACK},
      {BuildId::FORGE, SystemOpenType::FORGING},       {BuildId::ALLIANCE, SystemOpenType::ALLIANCE},
      {BuildId::STORAGE, SystemOpenType::STORAGE},     {BuildId::FARM, SystemOpenType::FARMLAND},
      {BuildId::MARKET, SystemOpenType::MARKET},
  };
  return systemOpen.iconOpenLev(std::ranges::find(codes, building, &std::pair<int, int>::first)->second);
}

// What has to rise first.
Refusal obstacle(Player& player, const BuildRow& row) {
  if (row.level >= highest) return "已升级到最高等级";
  // A row without a relied-on building compares 0 with its relyLevel.
  const int relied = row.relyBuild ? buildingLevel(player, row.relyBuild) : 0;
  if (relied < row.relyLevel) return changeTxt("您需要升级{0}至{1}级!", buildData.row(row.relyBuild, relied).name, row.relyLevel);
  const int open = openLevel(row.id), level = buildingLevel(player, BuildId::HALL);
  return level < open ? changeTxt("主城等级达到{0}级开放", open) : "";
}

// The one that is done first.
WorkQueue* readyQueue(Player& player) {
  WorkQueue* best = nullptr;
  for (WorkQueue& queue : player.state<City>().queues) {
    // The limit applies to what is booked already, not to the new work: a queue with 7 hours left
    // still takes a job of 10. One that has run out gives a negative difference and is ready too.
    if (queue.open && queue.ts - player.realm.now() < fullQueue && (!best || queue.ts < best->ts)) best = &queue;
  }
  return best;
}

void raise(Player& player, Building& building) {
  // The hall has its level in the player's record, not in the building.
  if (building.id == BuildId::HALL) {
    ++player.record.lev;  // the rest follows when he hears of it
    return;
  }
  settle(player, building);
  ++building.lev;
  tellBuilding(player, building);
  bring(Moment::raised, player);
}

// The building is higher at once; what it takes is time on a queue.
Refusal upgrade(Player& player, const P10306& ask) {
  Building* building = player.state<City>().find(ask.id);
  if (!building) return "没有这座建筑";
  const BuildRow& row = buildData.row(building->id, buildingLevel(player, building->id));
  if (const Refusal refusal = obstacle(player, row)) return refusal;
  WorkQueue* queue = readyQueue(player);
  if (!queue) return "建筑队列已满，请主公先加速队列";
  // A row costs either silver or food; silver goes first if it has both.
  const Cost cost = row.upCoin ? Cost{GoodsType::COIN, row.upCoin} : Cost{GoodsType::FOOD, row.upFood};
  if (const Refusal refusal = player.pay({cost})) return refusal;
  // An idle queue starts from now, a busy one from its end: with 2 hours left, a job of 3 ends 5
  // hours from now.
  queue->ts.seconds = std::max(player.realm.now(), queue->ts).seconds + row.upTime;
  tellQueues(player);
  raise(player, *building);
  return {};
}
}  // namespace

void features::upgrades() {
  on<P10306>([](Player& player, const P10306& ask) {
    const Refusal refusal = upgrade(player, ask);
    player.answer<U10306>(refusal);
    if (refusal) return;
    did(player, Deed::build);
    player.tellChanges();
    // This holds after every later upgrade too, but giveVip does nothing for those who have a VIP
    // level.
    if (player.record.lev >= levelOfGift) giveVip(player, 1);
  });
}
}  // namespace standin
