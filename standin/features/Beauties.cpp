/*
 * Lets a player conquer beauties in battle and raise their levels with gifts, which strengthens
 * his army. The Beauties state holds one entry for each row of the table, and a conquest time of
 * zero marks those still to be won. A won battle sets that time; only then are gifts accepted and
 * does beautyBonus count her. Whatever changes the bonus must be followed by renewArmy, and by
 * tell so that the client sees the new sums.
 */
#include "standin/features/Beauties.h"

#include <cmath>

#include "game/protocol/SideAdventures.h"
#include "game/tables/Adventures.h"
#include "game/tables/TypeCodes.h"
#include "standin/Daily.h"
#include "standin/Features.h"
#include "standin/battle/Battle.h"
#include "standin/features/Army.h"
#include "standin/features/Quests.h"

// The Bronze Sparrow Terrace: each beauty is fought for, then won over with gifts.
namespace standin {
namespace {
constexpr uint32_t freeFavours = 3, jewelsWon = 60;
constexpr int vipForFree = 5;
constexpr size_t mostTold = 30;  // of those who have conquered her, the latest
enum Gift { JEWELS = 1, DIAMONDS };

struct Beauty {
  uint32_t id = 0, lev = 1, exp = 0;
  // Zero seconds mean that she isn't conquered yet; the checks for conquest here all rest on this.
  ServerTime conquered;
  void wire(auto& io) { io.u32(id, lev, exp, conquered); }
};

struct Beauties {
  static constexpr const char* part = "beauties";
  std::vector<Beauty> all;  // as the table has them
  Daily freeGifts;
  explicit Beauties(Player& owner);
  Beauty* find(uint32_t id) {
    const auto found = std::ranges::find(all, id, &Beauty::id);
    return found == all.end() ? nullptr : &*found;
  }
  void wire(auto& io) { io.list(all), freeGifts.wire(io); }
};

// Her guards are as strong; each asks for half as much again as the one before.
double strengthOf(int beautyID) { return 900 * std::pow(1.5, beautyID); }

// The lords whom nobody plays have conquered whom they could.
Beauties::Beauties(Player& owner) {
  constexpr uint32_t day = 24 * 3600;
  for (const BronzeStageBeautyInfoConfig& row : beautyData.rows()) {
    Beauty& beauty = all.emplace_back();
    beauty.id = static_cast<uint32_t>(row.beautyID);
    // Beauty 2, for example, asks for level 52 (38 + 14).
    if (owner.isPlayed() || owner.record.lev < 38 + 7 * beauty.id) continue;
    // The time is worked out from the ids, not rolled, and lies 1 to 60 days back: for player id
    // 10 and beauty 2 it is 1 + 72 % 60 = 13 days.
    beauty.conquered = {owner.realm.now().seconds - day * (1 + (owner.record.player.id * 7 + beauty.id) % 60)};
  }
}

// The row for her present level. It changes as soon as lev does, so take it anew after a level is
// gained.
const BronzeStageBeautyUpdateConfig& rowOf(const Beauty& beauty) {
  return beautyUplev.row(static_cast<int>(beauty.id), static_cast<int>(beauty.lev));
}

void tell(Player& player) {
  Beauties& own = player.state<Beauties>();
  // This is the number of free gifts already used today, not of those left.
  U12900 state{.freeFavorCnt = own.freeGifts.done(player.realm)};
  for (const Beauty& beauty : own.all) {
    const BronzeStageBeautyInfoConfig& info = beautyData.row(static_cast<int>(beauty.id));
    state.list.push_back(
        {beauty.id, info.cardName, beauty.lev, static_cast<uint32_t>(info.levMax), beauty.exp, beauty.conquered.seconds != 0});
  }
  const GoodsAttrVo sum = beautyBonus(player);
  state.hp = sum.hpMax, state.atk = sum.atk, state.def = sum.def, state.crit = sum.critpoint, state.block = sum.blockpoint;
  player.send(state);
}

void tellConquerors(Player& player) {
  U12930 message;
  for (const BronzeStageBeautyInfoConfig& row : beautyData.rows()) {
    U12930BList& entry = message.bList.emplace_back();
    entry.id = static_cast<uint32_t>(row.beautyID);
    // Goes through all lords for each beauty, those whom nobody plays included; a beauty without
    // conquerors still gets her entry, with an empty list.
    for (Player* lord : player.realm.everybody()) {
      const Beauty* beauty = lord->state<Beauties>().find(entry.id);
      if (beauty && beauty->conquered.seconds)
        entry.cList.push_back({lord->record.player, lord->record.name, lord->record.lev, beauty->conquered});
    }
    std::ranges::stable_sort(entry.cList, std::greater(), &U12930CList::ts);
    // The latest stand first after sorting, so the cut drops the oldest. The minimum keeps resize
    // from filling a short list with blank entries.
    entry.cList.resize(std::min(entry.cList.size(), mostTold));
  }
  player.send(message);
}

bool isUnlocked(Beauties& own, const BronzeStageBeautyInfoConfig& row) {
  // The condition is the level of the beauty whose id is one lower. An unlockLev of zero means
  // there is no condition.
  const Beauty* before = own.find(static_cast<uint32_t>(row.beautyID) - 1);
  return !row.unlockLev || (before && before->lev >= static_cast<uint32_t>(row.unlockLev));
}

BattleArmy guards(const BronzeStageBeautyInfoConfig& row) {
  // Number, kind and level of the guards follow from beautyID alone, so she is defended alike for
  // each player. For beautyID 2 the strength is 900 * 1.5 * 1.5 = 2025.
  BattleArmy army =
      wildArmy(strengthOf(row.beautyID), 4 + row.beautyID / 2, static_cast<uint32_t>(row.beautyID), 30 + 4 * row.beautyID);
  army.name = "铜雀守军";
  return army;
}

Refusal conquer(Player& player, uint32_t id) {
  Beauties& own = player.state<Beauties>();
  const BronzeStageBeautyInfoConfig* row = beautyData.find(static_cast<int>(id));
  const Beauty* beauty = own.find(id);
  if (!row || !beauty || !isUnlocked(own, *row)) return "还未满足解锁条件";
  if (beauty->conquered.seconds) return "您已征服过该美女";
  BattleOrder order{.type = BattleType::BRONZESTAGE, .sceneId = 2, .levelId = id, .seed = player.realm.now().seconds};
  order.attacker = ownArmy(player), order.defender = guards(*row);
  // An army that could hold more than troopsMax needs only troopsMax soldiers; otherwise its lord
  // could not fight even with full barracks.
  if (player.record.troops < std::min(order.attacker.troops(), player.record.troopsMax)) return "当前兵力不足，无法出战";
  // Takes the id and looks her up again in the winner's state, so it doesn't depend on the local
  // pointers above.
  order.settle = [id](Player& winner, U10530& result) {
    // Stands before the check of the result, so a lost battle counts as a deed too.
    did(winner, Deed::beauty);
    if (!result.ret) return;
    // Must be set before tell and renewArmy below, since beautyBonus leaves out whoever has no
    // conquest time.
    winner.state<Beauties>().find(id)->conquered = winner.realm.now();
    winner.gain({GoodsType::JEWEL, jewelsWon});
    result.dropList.push_back({{GoodsType::JEWEL, jewelsWon}});
    winner.tellChanges();
    tell(winner), tellConquerors(winner);
    renewArmy(winner);
  };
  startBattle(player, std::move(order));
  return {};
}

// Jewels are paid for each time. Every other gift value is treated as the senior gift, which is
// free three times a day from VIP level 5 and costs gold after that. Only free gifts raise the
// daily count.
Refusal payFor(Player& player, const Beauty& beauty, uint32_t gift) {
  const BronzeStageBeautyUpdateConfig& row = rowOf(beauty);
  if (gift == JEWELS) return player.pay({{GoodsType::JEWEL, row.normalCost}});
  Daily& free = player.state<Beauties>().freeGifts;
  if (player.lord.vipLev < vipForFree || free.done(player.realm) >= freeFavours)
    return player.pay({{GoodsType::GOLD, row.seniorCost}});
  free.doAgain(player.realm);
  return {};
}

void favour(Player& player, const P12920& ask) {
  Beauty* beauty = player.state<Beauties>().find(ask.id);
  if (!beauty || !beauty->conquered.seconds) return player.answer<U12920>("您还未征服该美女");
  const auto most = static_cast<uint32_t>(beautyData.row(static_cast<int>(ask.id)).levMax);
  if (beauty->lev >= most) return player.answer<U12920>("当前美女已满级");
  // The price is taken last of all checks, so a refused gift costs nothing.
  if (const Refusal poor = payFor(player, *beauty, ask.type)) return player.answer<U12920>(poor);
  // A roll of 0 triples the experience, 1 or 2 double it, and higher ones leave it as it is.
  const uint32_t luck = player.realm.roll(10), crit = luck == 0 ? 3 : luck < 3 ? 2 : 1, before = beauty->lev;
  beauty->exp +=
      crit * static_cast<uint32_t>(ask.type == JEWELS ? rowOf(*beauty).normalExperience : rowOf(*beauty).seniorExperience);
  // One gift may bring several levels, and each turn reads the threshold of the level just
  // reached. With 50 points and thresholds of 20 and 25 she rises twice and keeps 5. At the top
  // level the loop ends and the remaining points stay.
  while (beauty->lev < most && beauty->exp >= static_cast<uint32_t>(rowOf(*beauty).upExperience))
    beauty->exp -= static_cast<uint32_t>(rowOf(*beauty).upExperience), ++beauty->lev;
  player.tellChanges();
  player.send(U12920{.ret = 1, .crit = crit});
  // The bonus depends on the level and not on the points, so the army is renewed only when the
  // level has changed.
  if (beauty->lev != before) player.send(U12901{.id = beauty->id, .lev = beauty->lev}), renewArmy(player);
  tell(player);
}
}  // namespace

// Adds just the row of each conquered beauty's present level; the rows of lower levels are not
// summed up.
GoodsAttrVo beautyBonus(Player& player) {
  GoodsAttrVo sum;
  for (const Beauty& beauty : player.state<Beauties>().all) {
    if (!beauty.conquered.seconds) continue;
    const BronzeStageBeautyUpdateConfig& row = rowOf(beauty);
    sum.hpMax += row.troop, sum.atk += row.attack, sum.def += row.defense, sum.critpoint += row.crit, sum.blockpoint += row.block;
  }
  return sum;
}

void features::beauties() {
  on<P12900>(tell);
  on<P12930>(tellConquerors);
  on<P12910>([](Player& player, const P12910& ask) { player.answer<U12910>(conquer(player, ask.id)); });
  on<P12920>(favour);
  // The count of free gifts starts again with the day, so the client needs a new state.
  at(Moment::day, tell);
  command("beauty", "ID LEVEL: she is the player's, on this level", [](Player& player, std::istream& words) -> std::string {
    uint32_t id = 0, lev = 0;
    words >> id >> lev;
    Beauty* beauty = player.state<Beauties>().find(id);
    if (!beauty) return "there is no such beauty";
    const auto most = static_cast<uint32_t>(beautyData.row(static_cast<int>(id)).levMax);
    // A missing LEVEL is read as 0 and becomes 1 here; one that is too high becomes her maximum.
    beauty->lev = std::clamp(lev, 1u, most), beauty->exp = 0, beauty->conquered = player.realm.now();
    tell(player), tellConquerors(player), renewArmy(player);
    return "level " + std::to_string(beauty->lev);
  });
}
}  // namespace standin
