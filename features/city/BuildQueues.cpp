/*
 * Keeps the building queues as the server tells them, and offers to buy one or to shorten its
 * work. Messages end in queueUpdate, which stores the records and then lets changed tell the rest
 * of the game. Whether a queue takes work depends on the clock as well, so changed also books its
 * own next run. The offers in BuildUtils read the stored list again rather than trust the queue
 * they were given, and change nothing themselves: a sent request shows only once the server has
 * answered.
 */
#include "features/city/BuildQueues.h"

#include "features/city/City.h"
#include "features/hud/MainFacade.h"
#include "game/core/Due.h"
#include "game/core/GameManager.h"
#include "game/core/ServerClock.h"
#include "game/protocol/Building.h"
#include "game/shop/Cooldown.h"
#include "game/socket/GameSocketManager.h"
#include "game/tables/TypeCodes.h"
#include "game/tables/Vip.h"
#include "game/window/Alert.h"
#include "game/window/GotoWindow.h"
#include "game/window/Privileges.h"
#include "game/window/Request.h"
#include "game/window/Unfinished.h"

namespace {
constexpr int64_t full = 8 * 3600;  // seconds

struct Terms {
  int price, vipLevel;
  const char *tip, *vipOnly;
};
// The row is the queue's number less one. A row with a vipLevel above 0 needs a vipOnly text,
// because openQueue shows it to players below that level; the others leave it null.
constexpr Terms terms[] = {
    {0, 0, "点击购买"},
    {500, 0, "点击购买"},
    {5000, 0, "点击购买"},
    {0, 3, "VIP3赠送", "该建筑队列为VIP3免费赠送，是否前往查看VIP特权？"},
    {10000, 4, "VIP4可购买", "购买该建筑队列需要VIP4，是否前往查看VIP特权？"},
};
// Numbers outside 1 to 5 are drawn to the nearest end, so the index stays inside the table: 4
// reads terms[3], and 7 would read terms[4].
const Terms& termsOf(const BuildQueueVo& queue) { return terms[std::clamp(queue.idx, 1, 5) - 1]; }

Cooldown::Rate rate() { return {.factor = vipData.factor(VipFunctionType::QUEUE_CD), .dearer = 5}; }

Request<P10321, U10321> purchase;
Request<P10322, U10322> speeding{{.done = "清除队列成功"}};

// The pointer leads into the vector itself. Don't keep it past the next queueUpdate, which may
// append and so move the elements.
const BuildQueueVo* first(const std::vector<BuildQueueVo>& queues, auto&& is) {
  const auto found = std::ranges::find_if(queues, is);
  return found == queues.end() ? nullptr : &*found;
}
}  // namespace

int64_t BuildQueueVo::lastTime() const { return ServerClock::left(ts); }
bool BuildQueueVo::canUse() const { return open && lastTime() < full; }
int BuildQueueVo::getSpeedGold() const { return Cooldown::price(ts, rate()); }

int BuildQueueVo::price() const { return termsOf(*this).price; }
int BuildQueueVo::buyLimitVipLevel() const { return termsOf(*this).vipLevel; }
const char* BuildQueueVo::queueTip() const { return termsOf(*this).tip; }
bool BuildQueueVo::isCanBuy() const { return GameManager::playerVo->vipLev >= buyLimitVipLevel(); }

const BuildQueueVo* BuildDataManager::checkNoOpenQueue() const {
  return first(queues_, [](const BuildQueueVo& queue) { return !queue.open; });
}
const BuildQueueVo* BuildDataManager::getOneAvailableQueue() const {
  return first(queues_, [](const BuildQueueVo& queue) { return queue.open && queue.lastTime() > full; });
}
const BuildQueueVo* BuildDataManager::nextForSale() const {
  // A closed queue with price 0, such as the fourth, is passed over: it is given and not sold.
  return first(queues_, [](const BuildQueueVo& queue) { return !queue.open && queue.price() > 0; });
}
int BuildDataManager::usable() const { return static_cast<int>(std::ranges::count_if(queues_, &BuildQueueVo::canUse)); }

void BuildDataManager::queueUpdate(const std::vector<WorkQueue>& told) {
  for (const WorkQueue& record : told) {
    const BuildQueueVo queue{static_cast<int>(record.idx), record.open != 0, record.ts};
    const auto known = std::ranges::find(queues_, queue.idx, &BuildQueueVo::idx);
    // Queues that the message doesn't name stay as they were, so a partial list is as good as a
    // full one.
    known == queues_.end() ? queues_.push_back(queue) : void(*known = queue);
  }
  changed();
}

// Until the next one takes work again.
void BuildDataManager::changed() {
  App::gameBus.sendMsg(MainIconMsg::CHANGE_ICON_NUM, MainIconId::BUILDLISTICON, usable());
  App::gameBus.sendMsg(BuildMsg::MAINUI_QUEUE_UPDATE);
  std::optional<int64_t> wait;
  for (const BuildQueueVo& queue : queues_)
    if (queue.open && !queue.canUse()) wait = std::min(wait.value_or(queue.lastTime()), queue.lastTime());
  // The second added brings the time left below full, as canUse demands. With 30000 seconds
  // booked, the next run comes after 30000 - 28800 + 1 = 1201, when 28799 are left.
  if (wait) Due::at({ServerClock::now.seconds + static_cast<uint32_t>(*wait - full + 1)}, {this, &BuildDataManager::changed});
}

void BuildFacade::init() {
  Unfinished::bind(TaskWindowType::BUILDLIST, [] { return dataManager.checkAvailableQueue() ? 1 : 0; });
  App::socket.addCMD<U10300>([](const U10300& message) {
    // The queues go first, so that whatever the new buildings set off already finds them up to
    // date.
    dataManager.queueUpdate(message.queueList);
    CityFacade::dataManager.initCityList(message.buildList);
  });
  App::socket.addCMD<U10302>([](const U10302& message) { dataManager.queueUpdate(message.queueList); });
}

void BuildUtils::openQueue(const BuildQueueVo& queue) {
  if (queue.open) return;
  if (!queue.isCanBuy()) return Alert::showNotice(termsOf(queue).vipOnly, "查看特权", Privileges::show);
  // The purchase names no queue, so the price has to be that of the next one for sale, not of the
  // one tapped: a tap on the fifth while the third is still closed offers 5000, not 10000.
  const auto price = [] {
    const BuildQueueVo* next = BuildFacade::dataManager.nextForSale();
    return next ? next->price() : 0;
  };
  if (queue.price() > 0 && price())
    Alert::showRes("确定购买队列吗", GoodsType::GOLD, price(), [] { purchase.send({}); }, {.goesBy = price});
}

void BuildUtils::speedQueue(const BuildQueueVo& queue) {
  if (!queue.lastTime()) return;
  // Only the number is captured. By the time this is asked, the record may have been replaced, and
  // a fresh look finds the new end.
  const auto until = [index = queue.idx] {
    const BuildQueueVo* now = first(BuildFacade::dataManager.queueList(), [=](const auto& one) { return one.idx == index; });
    return now ? now->ts : ServerTime();
  };
  const auto speed = [index = static_cast<uint32_t>(queue.idx)] { speeding.send({.queueIdx = index}); };
  Cooldown::offerToEnd(until, {&BuildFacade::dataManager, speed}, rate(), "是否花费 {0} 钻石加速队列");
}
