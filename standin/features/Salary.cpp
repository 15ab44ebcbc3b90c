/*
 * Pays a salary that depends on the player's honor and can be claimed again from the start of the
 * next day. Salary holds the time from which it is due, Told whether the client was last told that
 * it is. After a claim tell sends the new time, and the check made each second calls it again once
 * that time has passed.
 */
#include "game/core/Days.h"
#include "game/protocol/Welfare.h"
#include "game/tables/Administrative.h"
#include "game/window/SystemOpen.h"
#include "standin/Features.h"
#include "standin/features/Bag.h"
#include "standin/features/Opening.h"
#include "standin/features/Quests.h"

// What the player's rank pays, once a day.
namespace standin {
namespace {
struct Salary {
  static constexpr const char* part = "salary";
  ServerTime due;
  void wire(auto& io) { io.u32(due); }
};
// Starts as true, so the check each second stays silent until tell has sent a time that still lies
// ahead.
struct Told {
  static constexpr const char* part = "salaryTold";
  bool isDue = true;
};

void tell(Player& player) {
  const ServerTime due = player.state<Salary>().due;
  player.state<Told>().isDue = due < player.realm.now();
  player.send(U11202{.salaryTime = due});
}

Refusal claim(Player& player) {
  Salary& salary = player.state<Salary>();
  if (!isOpen(player, SystemOpenType::POSITION)) return "官职尚未开启";
  if (salary.due > player.realm.now()) return "今日俸禄已经领取，请主公明日再来";
  receive(player, administrative.getCareerByMedal(player.record.honor).reward.list());
  salary.due = Days::begin(player.realm.today() + 1);
  return {};
}
}  // namespace

void features::salary() {
  on<P11202>(tell);
  on<P11203>([](Player& player) {
    const Refusal refusal = claim(player);
    player.answer<U11203>(refusal, "领取成功");
    if (refusal) return;
    tell(player);
    did(player, Deed::salary);
  });
  at(Moment::second, [](Player& player) {
    const ServerTime due = player.state<Salary>().due;
    // With due at 1000 this first holds at 1002. By then tell finds the salary due and sets isDue,
    // so the message goes out once and not every second.
    if (due.seconds + 1 < player.realm.now().seconds && !player.state<Told>().isDue && isOpen(player, SystemOpenType::POSITION))
      tell(player);
  });
}
}  // namespace standin
