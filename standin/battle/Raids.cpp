#include "game/tables/BattleCodes.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/Lords.h"
#include "standin/battle/Records.h"
#include "standin/features/Alliances.h"
#include "standin/features/Truce.h"

namespace standin {
namespace {
constexpr uint32_t plunderScene = 2;
constexpr int64_t booty = 300;
constexpr int honorWon = 5, honorLost = 3;

// A lord of the player's rank comes with so many percent of his strength. What happened can be seen again.
BattleRecord raid(Player& player, int percent) {
  const std::vector<Player*> near = around(player, 1);
  const U10000& raider = near.empty() ? player.record : near.front()->record;
  const uint32_t seed = player.realm.roll(1u << 30);
  BattleArmy army = wildArmy(player.record.fight * percent / 100.0, 3, seed, static_cast<int>(raider.lev));
  army.name = raider.name;
  BattleOrder order{.type = BattleType::PVP, .sceneId = plunderScene, .seed = seed};
  order.attacker = onSide(ATTACK_SIDE, army), order.defender = onSide(DEFEND_SIDE, ownArmy(player));
  BattleRecord record = fightOut(std::move(order));
  record.defended = true, record.raiders = std::move(army);
  record.raider = {.player = raider.player, .lev = raider.lev, .name = raider.name, .fight = raider.fight};
  record.raider.honor = std::min(raider.honor, 65535u);
  if (!near.empty()) record.raider.clanName = clanNameOf(*near.front());
  const bool plundered = record.result.ret == 1;
  record.result.coin = plundered ? static_cast<int32_t>(std::min<int64_t>(booty, player.record.coin)) : 0;
  record.result.cup = plundered ? honorWon : -honorLost;
  player.gain({GoodsType::COIN, -record.result.coin});
  return record;
}

Refusal mayAvenge(Player& player, const BattleRecord* record) {
  if (!record || !record->defended || record->header.type != BattleType::PVP) return "战报已经失效";
  if (record->avenged) return "您已经复过仇了";
  return player.record.troops < ownArmy(player).troops() ? "当前兵力不足，无法出战" : Refusal();
}

void avenge(Player& player, BattleRecord& record) {
  record.avenged = true;
  endTruce(player);
  tellReports(player, 2);
  BattleOrder order{.type = BattleType::PVP, .sceneId = plunderScene, .seed = player.realm.roll(1u << 30)};
  order.attacker = ownArmy(player), order.defender = record.raiders;
  order.coin = booty, order.honorWin = honorWon, order.honorLose = -honorLost;
  order.settle = [](Player& avenger, U10530& result) {
    result.cup = result.ret ? honorWon : -honorLost;
    if (!result.ret) return;
    result.coin = booty;
    avenger.gain({GoodsType::COIN, booty});
  };
  startBattle(player, std::move(order));
}
}  // namespace

void features::raids() {
  on<P10549>([](Player& player, const P10549& ask) {
    BattleRecord* record = findRecord(player, ask.logId);
    const Refusal refusal = mayAvenge(player, record);
    player.answer<U10549>(refusal);
    if (!refusal) avenge(player, *record);
  });
  command("attacked", "[STRENGTH]: a lord has attacked the city with so many percent of its army's strength; the report comes",
          [](Player& player, std::istream& words) {
            int percent = 80;
            words >> percent;
            BattleRecord record = raid(player, percent);
            const bool plundered = record.result.ret == 1;
            keepRecord(player, std::move(record));
            tellReports(player, 2);
            return plundered ? "the city was plundered" : "the city has held";
          });
}

}  // namespace standin
