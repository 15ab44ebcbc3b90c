/*
 * Counts each day's task points afresh from the player's progress, and hands out boxes and two
 * free meals against bits kept in Vitality. Requests reach eat and openBox, which check, mark the
 * bit, give the goods and reply; stateOf builds the whole picture that tell sends. Whatever
 * touches the bits goes through today first, because that is where an earlier day's are dropped. A
 * look each second tells the player when a meal begins or ends.
 */
#include <algorithm>

#include "game/protocol/Daily.h"
#include "game/tables/Daily.h"
#include "game/tables/TypeCodes.h"
#include "game/window/SystemOpen.h"
#include "sample/tables/DailyGoals.h"
#include "standin/Features.h"
#include "standin/features/Bag.h"
#include "standin/features/Opening.h"
#include "standin/features/Quests.h"

// Points for the day's routine, the boxes that they open, and food at noon and in the evening.
namespace standin {
namespace {
constexpr uint32_t hour = 3600, freeFood = 5000;
constexpr struct {
  uint32_t id, opens, ends;
} meals[] = {{101, 12 * hour, 16 * hour}, {102, 18 * hour, 22 * hour}};

struct Vitality {
  static constexpr const char* part = "vitality";
  uint32_t day = 0, boxes = 0, food = 0;  // what has been taken on that day, a bit each
  void wire(auto& io) { io.u32(day, boxes, food); }
};

// A new day replaces the whole record, so the bits of boxes and food fall back to zero with it.
Vitality& today(Player& player) {
  Vitality& vitality = player.state<Vitality>();
  if (vitality.day != player.realm.today()) vitality = {.day = player.realm.today()};
  return vitality;
}

uint32_t midnight(Player& player) { return player.realm.today() * 24 * hour - 8 * hour; }  // in China

uint32_t timesOf(Player& player, const VitalityTaskConfig& task) {
  // Capped at the total, so that stateOf can take equality for a finished task: 7 deeds of 5 count
  // as 5.
  return std::min(static_cast<uint32_t>(task.total), progressOf(player, {vitalityDeed(task.id)}, Since::midnight));
}

U12100 stateOf(Player& player) {
  const Vitality& taken = today(player);
  U12100 state;
  for (const VitalityTaskConfig& task : dailyActive.rows()) {
    const uint32_t times = timesOf(player, task);
    state.event.push_back({static_cast<uint32_t>(task.id), times});
    if (times == static_cast<uint32_t>(task.total)) state.point += static_cast<uint32_t>(task.vitality);
  }
  // Food bits go by the place in meals, not by the id: 102 is bit 1. Boxes below use their id
  // itself as the bit, so ids must stay under 32.
  for (size_t i = 0; i < std::size(meals); ++i)
    state.foodEvent.push_back({meals[i].id, {midnight(player) + meals[i].ends}, taken.food >> i & 1});
  for (const VitalityBoxConfig& box : activeReward.rows())
    state.reward.push_back({static_cast<uint32_t>(box.id), taken.boxes >> box.id & 1});
  return state;
}

void tell(Player& player) { player.send(stateOf(player)); }

void eat(Player& player, uint32_t id) {
  Vitality& taken = today(player);
  const auto meal = std::ranges::find(meals, id, [](const auto& one) { return one.id; });
  const auto place = meal - std::begin(meals);
  const uint32_t now = player.realm.now().seconds - midnight(player);
  U12101 reply{.rewardId = id};
  // The first refusal that fits wins. The opening second counts and the ending one doesn't: at
  // 16:00:00 now is 57600 and the first meal is over.
  if (meal == std::end(meals)) reply.msg = "没有这份粮草";
  else if (taken.food >> place & 1) reply.msg = "您已领取过该奖励";
  else if (now < meal->opens || now >= meal->ends) reply.msg = "现在不是领取粮草的时间";
  else if (player.record.food >= player.record.foodMax) reply.msg = "粮仓已满，请先升级仓库！";
  else reply.ret = 1, reply.msg = "领取成功", taken.food |= 1u << place, player.gain({GoodsType::FOOD, freeFood});
  reply.isGet = meal != std::end(meals) && (taken.food >> place & 1);
  player.send(reply);
}

void openBox(Player& player, uint32_t id) {
  Vitality& taken = today(player);
  const auto& boxes = activeReward.rows();
  const auto box = std::ranges::find(boxes, static_cast<int>(id), &VitalityBoxConfig::id);
  U12102 reply;
  reply.rewardId = id;
  // The id must be found in the table before it serves as a shift. Points are summed anew here,
  // and opening a box doesn't spend them.
  if (box == boxes.end()) reply.msg = "没有这个宝箱";
  else if (taken.boxes >> id & 1) reply.msg = "您已领取过该奖励";
  else if (stateOf(player).point < static_cast<uint32_t>(box->need)) reply.msg = "活跃度不足，无法领取";
  else reply.ret = 1, reply.msg = "领取成功", taken.boxes |= 1u << id, receive(player, box->reward.list());
  reply.isGet = box != boxes.end() && (taken.boxes >> id & 1);
  player.send(reply);
}

// How many of the hours when something changes have been told.
struct Hour {
  static constexpr const char* part = "mealsTold";
  uint32_t passed = 0;
};

// The clients' clocks may be a second behind: who hears too early would still think that it is closed.
void lookAtTheClock(Player& player) {
  const uint32_t now = player.realm.now().seconds - midnight(player);
  // The day times ten plus the number of hours passed, at most 4: on day 20000 at 12:00:02 it is
  // 200001. A new day differs too, from 200004 to 200010.
  uint32_t passed = player.realm.today() * 10;
  for (const auto& meal : meals) passed += (now > meal.opens + 1) + (now > meal.ends + 1);
  const uint32_t before = std::exchange(player.state<Hour>().passed, passed);
  // Zero before means that this is the first look, which only stores the count.
  if (before && before != passed && isOpen(player, SystemOpenType::DAILY_VITALITY)) tell(player);
}
}  // namespace

void features::vitality() {
  on<P12100>(tell);
  on<P12101>([](Player& player, const P12101& ask) { eat(player, ask.eventId); });
  on<P12102>([](Player& player, const P12102& ask) { openBox(player, ask.rewardId); });
  at(Moment::second, lookAtTheClock);
  for (const Moment moment : {Moment::deed, Moment::day})
    at(moment, [](Player& player) {
      if (isOpen(player, SystemOpenType::DAILY_VITALITY)) tell(player);
    });
}
}  // namespace standin
