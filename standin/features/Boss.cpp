#include "standin/features/Boss.h"

#include <algorithm>

#include "game/tables/BattleCodes.h"
#include "standin/Lords.h"

namespace standin {
namespace {
constexpr uint32_t fightingLevel = 15;  // less than is asked of players: hundreds take part
}

void BossEvent::begin(Realm& realm, uint32_t kind, uint32_t seconds, uint32_t hp) {
  *this = {.number = number + 1, .open = 1, .type = kind, .allHp = hp, .nowHp = hp};
  ends = {realm.now().seconds + seconds};
  lived = realm.now();
}

std::string BossEvent::nameOf(const PlayerId& player, Realm& realm) const {
  const Player* lord = player ? realm.find(player) : nullptr;
  return lord ? lord->record.name : "";
}

// What comes after his fall, or after the end, still counts for the lord.
void strike(Player& player, BossEvent& event, BossDeeds& deeds, uint32_t dmg) {
  deeds.dmg = static_cast<uint32_t>(std::min<uint64_t>(uint64_t{deeds.dmg} + dmg, UINT32_MAX));
  deeds.topDmg = std::max(deeds.topDmg, dmg);
  if (dmg > event.topDmg) event.topDmg = dmg, event.top = player.record.player;
  if (std::ranges::find(event.struck, &player) == event.struck.end()) event.struck.push_back(&player);
  if (!event.open || !event.nowHp) return;
  event.nowHp -= std::min(event.nowHp, dmg);
  if (!event.nowHp) event.last = player.record.player;
}

void addUp(std::vector<RewardTuple>& gain, const std::vector<RewardTuple>& won) {
  for (const RewardTuple& reward : won) {
    const auto held = std::ranges::find(gain, reward.type, &RewardTuple::type);
    held == gain.end() ? gain.push_back(reward) : void(held->val1 += reward.val1);
  }
}

// What armies of that strength do on the field, the luckier and the less lucky ones.
uint32_t powerOf(const Player& lord) {
  return static_cast<uint32_t>(uint64_t{lord.record.fight} * (42 + lord.record.player.id % 13 * 3) / 100) + 50;
}

// They come from all servers in turn.
std::vector<Player*> nextFighters(Realm& realm, BossEvent& event, size_t count) {
  const auto& all = realm.lords().all();
  std::vector<Player*> fighters;
  constexpr size_t stride = 37;  // shares no factor with their number
  for (size_t tries = 0; fighters.size() < count && tries < all.size(); ++tries) {
    Player* lord = all[++event.turn * stride % all.size()].get();
    if (lord->record.lev >= fightingLevel) fighters.push_back(lord);
  }
  return fighters;
}

uint32_t dealtBy(const Fight& fight) {
  uint32_t sum = 0;
  for (const Troops& unit : fight.units()) {
    if (unit.is.group == ATTACK_SIDE) sum += unit.dealt;
  }
  return sum;
}

// Nobody beats him alone: what counts is how much he is hurt.
BattleOrder bossBattle(Player& player, const BossArmy& boss, uint32_t attack) {
  BattleOrder order{.type = boss.battleType, .sceneId = boss.scene, .levelId = boss.type};
  order.seed = player.realm.roll(1u << 30);
  order.attacker = ownArmy(player);
  for (U10510AtkUnits& unit : order.attacker.units) unit.atk = unit.atk * attack / 100;
  order.defender = wildArmy(2.0 * player.record.fight + 150, 5, 1000u * static_cast<uint32_t>(boss.battleType) + boss.type,
                            static_cast<int>(player.record.lev) + 5);
  order.defender.name = boss.name;
  lead(order.defender, boss.leader);
  return order;
}
}  // namespace standin
