/*
 * Lets players fight each other for treasure pieces, buy more tries and join pieces into a
 * treasure. A snatch is checked, costs a try, and starts a battle whose settle step decides
 * whether the piece changes hands. The other lords do the same in prowl, where the battle is
 * fought out at once. Both ways end in take, which alone decides what the loser really loses. The
 * Snatches state holds the tries and the time of the next one, and tellTries reports them after
 * changes.
 */
#include "game/core/StringTool.h"
#include "game/protocol/Growth.h"
#include "game/protocol/TreasurePlunder.h"
#include "game/tables/BattleCodes.h"
#include "game/tables/Growth.h"
#include "game/tables/TypeCodes.h"
#include "game/tables/Vip.h"
#include "standin/Daily.h"
#include "standin/Features.h"
#include "standin/Lords.h"
#include "standin/battle/Battle.h"
#include "standin/battle/Records.h"
#include "standin/features/Alliances.h"
#include "standin/features/Bag.h"
#include "standin/features/Mail.h"
#include "standin/features/Quests.h"
#include "standin/features/Truce.h"

// Treasures are put together from pieces, and missing pieces taken from whoever holds some.
namespace standin {
namespace {
constexpr uint32_t most = 15, refill = 1800;  // tries; seconds until there is one more
constexpr size_t holders = 8, amongNearest = 60;

// The flag `sure` is not part of wire, unlike the tries, the time and the purchases.
struct Snatches {
  static constexpr const char* part = "snatches";
  uint32_t left = most;
  ServerTime next;  // 0 while he has all of them
  Daily bought;
  bool sure = false;  // the next victory brings the piece
  void wire(auto& io) { bought.wire(io.u32(left, next)); }
};

void tellTries(Player& player) {
  const Snatches& own = player.state<Snatches>();
  player.send(U11800{.cnt = own.left, .ts = own.next, .dayBuyNum = own.bought.done(player.realm)});
}

// The clock starts only if it is not running, so further snatches do not put off the next try. The
// caller must have checked that a try is left, because the unsigned count would wrap below 0.
void spend(Player& player) {
  Snatches& own = player.state<Snatches>();
  if (!own.next.seconds) own.next = {player.realm.now().seconds + refill};
  --own.left;
}

// Makes up for all the time that has passed. With 12 tries, next at 2800 and now at 6500, tries
// come for 2800, 4600 and 6400; that makes 15, and the clock stops. If he has bought more than 15,
// the loop adds nothing and only the clock is cleared.
void fillUp(Player& player) {
  Snatches& own = player.state<Snatches>();
  if (!own.next.seconds || player.realm.now() < own.next) return;
  while (own.left < most && own.next <= player.realm.now()) ++own.left, own.next.seconds += refill;
  if (own.left >= most) own.next = {};
  tellTries(player);
}

bool isPiece(int baseId) { return goodsData.row(baseId).goodsType == ItemType::TREASURECHIP; }
bool has(Player& lord, int baseId) {
  return std::ranges::any_of(lord.state<Bag>().items(Package::chips),
                             [=](const Item& item) { return item.baseId == static_cast<uint32_t>(baseId); });
}
// The package of chips can hold other goods too, so the kind of each item is looked up.
std::vector<int> piecesOf(Player& lord) {
  std::vector<int> pieces;
  for (const Item& item : lord.state<Bag>().items(Package::chips))
    if (isPiece(static_cast<int>(item.baseId))) pieces.push_back(static_cast<int>(item.baseId));
  return pieces;
}

void tellHolders(Player& player) {
  std::vector<Player*> near = around(player, amongNearest);
  std::erase_if(near, [&](Player* lord) { return piecesOf(*lord).empty() || areAllies(player, *lord); });
  U11801 message;
  while (!near.empty() && message.list.size() < holders) {
    // Drawing at random and erasing the one drawn gives up to eight different lords out of those
    // near.
    const auto any = near.begin() + player.realm.roll(static_cast<uint32_t>(near.size()));
    const U10000& lord = (*any)->record;
    message.list.push_back({lord.player, lord.name, clanNameOf(**any), lord.lev, lord.fight, lord.honor});
    near.erase(any);
  }
  player.send(message);
}

// In percent, as the client names them.
uint32_t chanceOf(const Player& player, const Player& rival) {
  // The stronger the rival, the better the chance: a fight of 1300 against 1000 gives 1.3 and so
  // 60 percent. The lower bound of 1 avoids a division by zero.
  const double strength = static_cast<double>(rival.record.fight) / std::max(1u, player.record.fight);
  return strength >= 1.5 ? 80 : strength >= 1.2 ? 60 : strength >= 0.8 ? 45 : strength >= 0.5 ? 30 : 15;
}

// The first ten hours of the day, 36000 seconds.
bool isNight(Realm& realm) { return Days::passed(realm.now()) < 10 * 3600; }

// The winner gets the piece in any case. At night, or if the loser has none of that kind, nothing
// is taken from him and no mail is sent, so a piece won at night exists twice.
void take(Player& winner, Player& loser, int piece) {
  addItem(winner, piece);
  if (isNight(winner.realm) || !has(loser, piece)) return;
  removeItem(loser, piece);
  deliver(loser, "秘宝碎片被夺",
          StringTool::changeTxt("{0}趁您不备，夺走了您的{1}。", winner.record.name, goodsData.row(piece).name), {});
}

void settle(Player& player, Player& rival, int piece, U10530& result) {
  Snatches& own = player.state<Snatches>();
  did(player, Deed::snatch);
  // The order of the conditions counts: a lost battle leaves `sure` standing for the next victory,
  // and a sure victory uses it up without a roll.
  if (result.ret && (std::exchange(own.sure, false) || player.realm.roll(100) < chanceOf(player, rival))) {
    take(player, rival, piece);
    result.dropList.push_back({{GoodsType::ITEM, static_cast<uint32_t>(piece), 1}});
    player.send(U11810{.ret = 1});
  }
  // Told after defeats as well, since spend lowered the tries without a message.
  tellTries(player);
}

Refusal maySnatch(Player& player, const P11805& ask, const Player* rival) {
  const int piece = static_cast<int>(ask.chipId);
  // Must come first: the caller passes whatever the realm found, which can be null.
  if (!rival || rival == &player) return "该玩家不存在";
  if (!isPiece(piece)) return "没有这种秘宝碎片";
  if (has(player, piece)) return "您已拥有该秘宝碎片";
  if (!player.state<Snatches>().left) return "今日夺宝次数已用完";
  // The troops must fill the army or reach the player's maximum, whichever is less. For an army of
  // 5000 and a maximum of 4000, 4000 are enough.
  return player.record.troops < std::min(ownArmy(player).troops(), player.record.troopsMax) ? "当前兵力不足，无法出战"
                                                                                            : Refusal();
}

void snatch(Player& player, const P11805& ask) {
  Player* rival = player.realm.find(ask.player);
  const Refusal refusal = maySnatch(player, ask, rival);
  player.answer<U11805>(refusal);
  if (refusal) return;
  // The try is spent before the battle, whatever its outcome.
  spend(player);
  BattleOrder order{.type = BattleType::SNATCH, .sceneId = 2, .seed = player.realm.roll(1u << 30)};
  order.attacker = ownArmy(player), order.defender = ownArmy(*rival, DEFEND_SIDE);
  // The piece is copied, so settling does not depend on the request. The rival is kept as a bare
  // pointer and must live until the battle is settled.
  order.settle = [rival, piece = static_cast<int>(ask.chipId)](Player& fighter, U10530& result) {
    settle(fighter, *rival, piece, result);
  };
  startBattle(player, std::move(order));
}

// Now and then one of the others looks for a piece at whoever is about as strong as he.
void prowl(Player& lord) {
  constexpr uint32_t rarely = 40;
  constexpr size_t nearest = 20;
  if (isNight(lord.realm) || lord.realm.roll(rarely)) return;
  for (Player* victim : around(lord, nearest)) {
    if (!victim->isPlayed() || isAtPeace(*victim) || areAllies(*victim, lord)) continue;
    const std::vector<int> pieces = piecesOf(*victim);
    if (pieces.empty()) continue;
    BattleOrder order{.type = BattleType::SNATCH, .sceneId = 2, .seed = lord.realm.roll(1u << 30)};
    order.attacker = ownArmy(lord), order.defender = ownArmy(*victim, DEFEND_SIDE);
    const bool won = fightOut(std::move(order)).result.ret == 1;
    // Victory alone is not enough: against an equal, a won battle brings a piece in 45 of 100
    // cases. The roll for the piece needs the list to be non-empty, as checked above.
    if (won && lord.realm.roll(100) < chanceOf(lord, *victim))
      take(lord, *victim, pieces[lord.realm.roll(static_cast<uint32_t>(pieces.size()))]);
    return;
  }
}

// For trying things out: no battle and no chance, the nearest lord simply takes the first piece.
// The usual rule for the night still holds.
std::string rob(Player& player) {
  const std::vector<int> pieces = piecesOf(player);
  const std::vector<Player*> near = around(player, 1);
  if (pieces.empty() || near.empty()) return "there is nothing to take";
  take(*near.front(), player, pieces.front());
  return isNight(player.realm) ? "he keeps it: it is before ten o'clock" : "taken";
}

void buy(Player& player) {
  Snatches& own = player.state<Snatches>();
  const uint32_t bought = own.bought.done(player.realm);
  const bool may = static_cast<int>(bought) < vipData.count(VipFunctionType::SNATCH_BUY_CNT, player.lord.vipLev);
  // The price rises with each purchase of the day: 30, 40, 50 gold. An empty refusal from pay
  // means paid, and `may` comes first so that nothing is paid beyond the VIP limit.
  if (may && !player.pay({{GoodsType::GOLD, 30 + 10 * int64_t{bought}}})) {
    // The new tries come on top, so 3 become 18. That is never below the full number, so the clock
    // has to stop.
    own.left += most, own.next = {};
    own.bought.doAgain(player.realm);
  }
  tellTries(player);
}

void combine(Player& player, const P10123& ask) {
  const auto& recipes = equipCombineGem.rows();
  const auto recipe = std::ranges::find(recipes, static_cast<int32_t>(ask.index), &EquipCombineGemRow::index);
  // An unknown recipe ends the condition before it is followed and gets the same message as
  // missing pieces. Pieces are removed only once all of them have been found.
  const bool whole =
      recipe != recipes.end() && std::ranges::all_of(recipe->chipList.list(), [&](int piece) { return has(player, piece); });
  U10123 reply;
  reply.msg = whole ? "秘宝合成成功" : "您的秘宝碎片不足";
  if (whole) {
    for (const int piece : recipe->chipList.list()) removeItem(player, piece);
    addItem(player, recipe->eqmid);
    reply.ret = 1, reply.baseId = static_cast<uint32_t>(recipe->eqmid);
  }
  player.send(reply);
}
}  // namespace

void features::snatching() {
  on<P11800>(tellTries);
  on<P11801>(tellHolders);
  on<P11803>(buy);
  on<P11805>(snatch);
  on<P10123>(combine);
  at(Moment::second, fillUp);
  // The purchases are counted by day, so a new day changes what the client should show.
  at(Moment::day, tellTries);
  at(Moment::lives, prowl);
  command("robbed", "a lord has won one of the player's treasure pieces",
          [](Player& player, std::istream&) { return rob(player); });
  command("snatches", "N [sure]: so many tries are left; the next victory brings the piece",
          [](Player& player, std::istream& words) {
            Snatches& own = player.state<Snatches>();
            std::string sure;
            words >> own.left >> sure;
            own.sure = sure == "sure";
            // Keeps the rule that a clock runs only while fewer than 15 tries are left.
            own.next = own.left < most ? ServerTime{player.realm.now().seconds + refill} : ServerTime{};
            tellTries(player);
            return "told";
          });
}
}  // namespace standin
