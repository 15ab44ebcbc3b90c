/*
 * Derives the VIP level from the diamonds ever recharged and hands out one gift for each level
 * reached. Changes of level go through rise, which sets it, tells the client and lets other
 * features react.
 */
#include "standin/features/Vip.h"

#include "game/protocol/Vip.h"
#include "game/tables/Vip.h"
#include "standin/Features.h"
#include "standin/features/Bag.h"

namespace standin {
namespace {
struct Vip {
  static constexpr const char* part = "vip";
  uint32_t diamonds = 0;  // ever recharged
  std::vector<U11400Reward> claimed;
  void wire(auto& io) { io.u32(diamonds).list(claimed); }
};

void tell(Player& player) {
  const Vip& vip = player.state<Vip>();
  player.send(U11400{.lev = static_cast<uint32_t>(player.lord.vipLev), .gold = vip.diamonds, .reward = vip.claimed});
}

void rise(Player& player, int level) {
  // The old level is compared with the new one, so U11401 goes out only when the level really
  // rises, while the rest happens even if it stays or falls.
  if (std::exchange(player.lord.vipLev, level) < level) player.send(U11401());
  tell(player);
  bring(Moment::raised, player);
}

Refusal claim(Player& player, uint32_t level) {
  Vip& vip = player.state<Vip>();
  // Lower levels whose gifts were left may still be claimed, in any order.
  if (!level || static_cast<int>(level) > player.lord.vipLev) return "您的VIP等级不足";
  if (std::ranges::count(vip.claimed, level, &U11400Reward::lev)) return "该礼包已经领取过了";
  vip.claimed.push_back({level});
  receive(player, vipInfo.row(static_cast<int>(level)).reward.list());
  tell(player);
  return {};
}
}  // namespace

void recharged(Player& player, uint32_t diamonds) {
  Vip& vip = player.state<Vip>();
  vip.diamonds += diamonds;
  // Starting from the present level keeps one that was given without diamonds: a small recharge
  // can't lower it.
  int level = player.lord.vipLev;
  for (const VipInfoRow& row : vipInfo.rows())
    if (static_cast<uint32_t>(row.moGold) <= vip.diamonds) level = std::max(level, row.lev);
  rise(player, level);
}

void giveVip(Player& player, int level) {
  if (player.lord.vipLev < level) rise(player, level);
}

void features::vip() {
  on<P11400>(tell);
  on<P11402>([](Player& player, const P11402& ask) { player.answer<U11402>(claim(player, ask.lev)); });
  command("vip", "N: the VIP level", [](Player& player, std::istream& words) {
    int level = 0;
    if (!(words >> level)) throw std::invalid_argument("a level is needed");
    level = std::clamp(level, 0, vipData.vipMaxLevel());
    // The diamonds are set to what the level requires, so that later recharges count on from
    // there.
    player.state<Vip>().diamonds = static_cast<uint32_t>(vipInfo.row(level).moGold);
    rise(player, level);
    return "VIP " + std::to_string(player.lord.vipLev);
  });
}
}  // namespace standin
