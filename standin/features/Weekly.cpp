#include "game/protocol/Welfare.h"
#include "game/tables/Daily.h"
#include "standin/Features.h"
#include "standin/features/Bag.h"
#include "standin/features/Store.h"

// What the first seven days of play bring.
namespace standin {
namespace {
constexpr uint32_t days = 7;

struct Week {
  static constexpr const char* part = "week";
  uint32_t signedDays = 0, lastDay = 0;
  uint32_t claimed = 0, drawn = 0;  // a bit a day, and a draw
  void wire(auto& io) { io.u32(signedDays, lastDay, claimed, drawn); }
};

void sign(Player& player) {
  Week& week = player.state<Week>();
  if (std::exchange(week.lastDay, player.realm.today()) != player.realm.today())
    week.signedDays = std::min(days, week.signedDays + 1);
}

void tell(Player& player) {
  const Week& week = player.state<Week>();
  U11205 state{.card1 = week.drawn & 1, .card2 = week.drawn >> 1 & 1};
  for (uint32_t day = 1; day <= days; ++day) state.dayList.push_back({day, day <= week.signedDays, week.claimed >> day & 1});
  player.send(state);
}

Refusal claim(Player& player, const P11206& ask) {
  Week& week = player.state<Week>();
  const bool isDraw = ask.day == days;
  if (!ask.day || ask.day > days || (isDraw && (ask.extra < 1 || ask.extra > 2))) return "没有这份奖励";
  if (ask.day > week.signedDays) return "登录天数不足，无法领取";
  if (const Refusal full = lacksRoom(player); isDraw && full) return full;
  uint32_t& taken = isDraw ? week.drawn : week.claimed;
  const uint32_t bit = 1u << (isDraw ? ask.extra - 1 : ask.day);
  if (taken & bit) return "您已领取过该奖励";
  taken |= bit;
  if (!isDraw) receive(player, firstDays[ask.day - 1].list());
  return {};
}
}  // namespace

void features::weekly() {
  on<P11205>(tell);
  on<P11206>([](Player& player, const P11206& ask) {
    const Refusal refusal = claim(player, ask);
    player.answer<U11206>(refusal, "领取成功");
    if (refusal) return;
    if (ask.day == days) giveCards(player, ask.extra);
    tell(player);
  });
  at(Moment::entering, sign);
  at(Moment::day, [](Player& player) { sign(player), tell(player); });
}
}  // namespace standin
