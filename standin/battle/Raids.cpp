/*
 * Lets a player strike back at a lord who has raided him, and stages such a raid from the console.
 * A request finds its record, is checked and answered, and only then becomes a battle against the
 * raiders kept in that record.
 */
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/Lords.h"
#include "standin/battle/Records.h"
#include "standin/features/Plunder.h"
#include "standin/features/Truce.h"

namespace standin {
namespace {
constexpr uint32_t plunderScene = 2;
constexpr uint32_t leastBooty = 300;
constexpr int honorWon = 5, honorLost = 3;

Refusal mayAvenge(Player& player, const BattleRecord* record) {
  if (!record || !record->defended || record->header.type != BattleType::PVP) return "战报已经失效";
  if (record->avenged) return "您已经复过仇了";
  // He needs as many troops as his lined-up army counts: 900 won't do for an army of 1000.
  return player.record.troops < ownArmy(player).troops() ? "当前兵力不足，无法出战" : Refusal();
}

void avenge(Player& player, BattleRecord& record) {
  // A raid that took 120 still offers 300, one that took 1000 offers 1000.
  const uint32_t booty = std::max(leastBooty, static_cast<uint32_t>(record.result.coin));  // what was taken comes back
  // Reached only after the checks, so a refused request doesn't cost the truce.
  endTruce(player);
  BattleOrder order{.type = BattleType::PVP, .sceneId = plunderScene, .seed = player.realm.roll(1u << 30)};
  order.attacker = ownArmy(player), order.defender = record.raiders;
  order.coin = booty, order.honorWin = honorWon, order.honorLose = -honorLost;
  // Takes the record's id, not a reference: battles kept meanwhile move the list's entries or push
  // this one out, so it is looked up again and may be gone.
  order.settle = [booty, raid = record.id](Player& avenger, U10530& result) {
    if (BattleRecord* record = findRecord(avenger, raid)) record->avenged = true;  // given up before, it may be tried again
    result.cup = avenger.gain({GoodsType::MEDAL, result.ret ? honorWon : -honorLost});
    if (result.ret) result.coin = avenger.gain({GoodsType::COIN, booty});
  };
  order.told = [](Player& avenger) { tellReports(avenger, BattleType::PVP); };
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
            // Without a word the 80 stays; a word that is no number makes it 0.
            words >> percent;
            Player& raider = *around(player, 1).at(0);
            const double strength = player.record.fight * percent / 100.0;
            BattleArmy army = wildArmy(strength, 3, player.realm.roll(1u << 30), static_cast<int>(raider.record.lev));
            const bool plundered = raid(player, raider, std::move(army));
            tellReports(player, BattleType::PVP);
            return plundered ? "the city was plundered" : "the city has held";
          });
}

}  // namespace standin
