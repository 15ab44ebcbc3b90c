#include "game/protocol/Building.h"
#include "game/tables/Alliance.h"
#include "game/tables/TypeCodes.h"
#include "standin/Daily.h"
#include "standin/Features.h"
#include "standin/features/Bag.h"
#include "standin/features/Technology.h"
#include "standin/features/War.h"

// The alliance's treasury, where members give and draw their salary, and its barracks.
namespace standin {
namespace {
constexpr uint32_t silver = 1, diamonds = 2;  // what is given
constexpr uint32_t silverASupply = 10000, contributionASupply = 20, troopsASupply = 1000;
constexpr const char* alone = "主公，请先加入联盟。";

struct Treasury {
  static constexpr const char* part = "treasury";
  uint32_t day = 0, earned = 0;  // contribution, on that day
  Daily salary;
  uint32_t earnedToday(Realm& realm) const { return day == realm.today() ? earned : 0; }
  void wire(auto& io) { salary.wire(io.u32(day, earned)); }
};

void tellTreasury(Player& player) {
  const Treasury& treasury = player.state<Treasury>();
  player.send(U10354{.curVal = treasury.earnedToday(player.realm), .ret = treasury.salary.done(player.realm) != 0});
}

Refusal give(Player& player, const P10355& ask) {
  Clan* clan = clanOf(player);
  if (!clan) return alone;
  if (ask.type != silver && ask.type != diamonds) return "未知的捐献方式";
  const uint32_t supplies = ask.type == silver ? ask.val / silverASupply : ask.val;
  const uint64_t earned = uint64_t{supplies} * contributionASupply;
  Treasury& treasury = player.state<Treasury>();
  const uint32_t today = treasury.earnedToday(player.realm);
  if (!supplies) return "请选择捐赠数量";
  if (today + earned > static_cast<uint64_t>(leagueDonate.row(static_cast<int>(player.record.lev)).limit))
    return "超过日获得贡献上限";
  if (uint64_t{clan->coin} + supplies > capacity(*clan, AllianceBuildType::STORAGE)) return "超过银库上限";
  if (const Refusal refusal = player.pay({{ask.type == silver ? GoodsType::COIN : GoodsType::GOLD, ask.val}})) return refusal;
  ClanMember& self = *clan->find(player.record.player);
  self.given += static_cast<uint32_t>(earned), self.contribution += static_cast<uint32_t>(earned);
  clan->coin += supplies, clan->given += supplies;
  treasury.day = player.realm.today(), treasury.earned = today + static_cast<uint32_t>(earned);
  countGift(player, supplies * troopsASupply);
  return {};
}

Refusal drawSalary(Player& player) {
  const Clan* clan = clanOf(player);
  if (!clan) return alone;
  Daily& salary = player.state<Treasury>().salary;
  if (salary.done(player.realm)) return "今日俸禄已经领取，请主公明日再来";
  receive(player, leagueSalary.row(static_cast<int>(levelOf(*clan, AllianceBuildType::DISCUSS))).salary.list());
  salary.doAgain(player.realm);
  return {};
}

Refusal recruit(Player& player, uint32_t kind) {
  Clan* clan = clanOf(player);
  if (!clan) return alone;
  if (clan->find(player.record.player)->post < ClanMember::deputy) return "只有副盟主或盟主才能招募";
  if (kind < 1 || kind > 3) return "未知的招募方式";
  const uint32_t most = capacity(*clan, AllianceBuildType::BARRACK);
  if (clan->troops >= most) return "兵力已达上限";
  const uint32_t room = most - clan->troops, troops = kind == 1 ? most / 10 : kind == 2 ? most / 2 : room;
  if (clan->coin < troops / troopsASupply) return "联盟物资不足";
  clan->coin -= troops / troopsASupply;
  clan->troops += std::min(troops, room);
  return {};
}
}  // namespace

uint32_t capacity(const Clan& clan, int building) {
  return static_cast<uint32_t>(
      leagueVolume.row(building, static_cast<int>(levelOf(clan, static_cast<uint32_t>(building)))).limit);
}

void features::allianceTreasury() {
  on<P10354>(tellTreasury);
  on<P10355>([](Player& player, const P10355& ask) {
    const Refusal refusal = give(player, ask);
    player.answer<U10355>(refusal, "捐献成功");
    if (refusal) return;
    Clan& clan = *clanOf(player);
    player.send(U10850{.donateVal = clan.find(player.record.player)->contribution});
    tellStores(player.realm, clan);
    tellTreasury(player);
  });
  on<P10356>([](Player& player) {
    player.answer<U10356>(drawSalary(player), "领取成功");
    tellTreasury(player);
  });
  on<P10357>([](Player& player, const P10357& ask) {
    const Refusal refusal = recruit(player, ask.type);
    player.answer<U10357>(refusal, "招募成功");
    if (!refusal) tellStores(player.realm, *clanOf(player));
  });
  at(Moment::day, tellTreasury);
}
}  // namespace standin
