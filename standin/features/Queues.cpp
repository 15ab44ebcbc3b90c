/*
 * Opens a lord's build queues, by purchase or as a gift of his VIP level, and clears their work
 * when its time is up or bought off. The queues live in the City state; ts holds the end of a
 * queue's work, zero while it is idle. Changes are followed by tellQueues().
 */
#include <cmath>

#include "game/core/StringTool.h"
#include "game/tables/TypeCodes.h"
#include "game/tables/Vip.h"
#include "standin/Features.h"
#include "standin/features/City.h"

namespace standin {
namespace {

// How each build queue is come by: for diamonds, or as a gift.
struct Terms {
  int price = 0, vipLev = 0;
};
// Row idx - 1 belongs to queue idx, so a sixth queue would need a row here. Price 0 means a gift:
// {0, 3} opens from VIP 3 on.
constexpr Terms terms[] = {{}, {500}, {5000}, {0, 3}, {10000, 4}};

Refusal buyNext(Player& player) {
  for (WorkQueue& queue : player.state<City>().queues) {
    const auto [price, vipLev] = terms[queue.idx - 1];
    // The first closed queue with a price is the one on sale; a VIP level too low ends the search
    // there.
    if (queue.open || !price) continue;
    if (player.lord.vipLev < vipLev) return StringTool::changeTxt("购买该建筑队列需要VIP{0}", vipLev);
    if (const Refusal refusal = player.pay({{GoodsType::GOLD, price}})) return refusal;
    queue.open = 1;
    tellQueues(player);
    return {};
  }
  return "没有可购买的建筑队列";
}

void takeGifts(Player& player) {
  for (WorkQueue& queue : player.state<City>().queues) {
    const auto [price, vipLev] = terms[queue.idx - 1];
    if (queue.open || price || player.lord.vipLev < vipLev) continue;
    queue.open = 1;
    tellQueues(player);
  }
}

Refusal speedUp(Player& player, const P10322& ask) {
  std::vector<WorkQueue>& queues = player.state<City>().queues;
  const auto queue = std::ranges::find(queues, ask.queueIdx, &WorkQueue::idx);
  const int64_t left = queue == queues.end() ? 0 : queue->ts - player.realm.now();
  if (left <= 0) return "该队列没有正在进行的工程";
  // 1000 seconds left at factor 1 cost 1000 / 200 * 5 = 25; fractions are rounded up.
  const double price = std::ceil(left / 200.0 * vipData.factor(VipFunctionType::QUEUE_CD, player.lord.vipLev) * 5);
  if (const Refusal refusal = player.pay({{GoodsType::GOLD, static_cast<int64_t>(price)}})) return refusal;
  queue->ts = {};
  tellQueues(player);
  return {};
}

void endWork(Player& player) {
  bool ended = false;
  for (WorkQueue& queue : player.state<City>().queues) {
    if (!queue.ts.seconds || queue.ts > player.realm.now()) continue;
    queue.ts = {};
    ended = true;
  }
  if (ended) tellQueues(player);
}
}  // namespace

void features::queues() {
  on<P10321>([](Player& player) { player.answer<U10321>(buyNext(player)); });
  on<P10322>([](Player& player, const P10322& ask) { player.answer<U10322>(speedUp(player, ask)); });
  at(Moment::raised, takeGifts);
  at(Moment::second, endWork);
}
}  // namespace standin
