/*
 * Answers three requests about a hero: to raise his extLev, to change his troops to another kind,
 * and to undo that change for diamonds. Each handler passes its step to answer(), which finds the
 * hero, runs the step, replies and then sends the changed hero. A step returns an empty Refusal on
 * success, and it takes payment after its other checks, so a refused request changes nothing on
 * the hero.
 */
#include "game/goods/GoodsUtils.h"
#include "game/protocol/Arsenal.h"
#include "game/protocol/Growth.h"
#include "game/tables/Growth.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/features/Army.h"

// Heroes advance, and their troops rise to other kinds and begin anew.
namespace standin {
namespace {
constexpr int64_t resetPrice = 450;  // diamonds

// The row for his quality and present extLev holds the price of the next step, so it must be
// looked up before extLev rises.
Refusal advance(Player& player, Item& hero) {
  const int quality = static_cast<int>(hero.quality), level = static_cast<int>(hero.extLev);
  const CardAdvanceRow* row = cardAdvance.find(quality, level);
  if (!row) return "只有紫、橙色武将才可以进阶";
  if (level >= GoodsRule::HERO_ADVANCE_MAX) return "该武将已达到现阶段最高等级";
  if (const Refusal refusal =
          player.pay({{GoodsType::FOOD, row->food}, {GoodsType::COIN, row->coin}, {GoodsType::ADVANCE, row->jtoken}}))
    return refusal;
  ++hero.extLev;
  return {};
}

Refusal raiseTroops(Player& player, Item& hero, const P10202& ask) {
  const TroopAdvanceRow* row = troopAdvance.find(static_cast<int>(ask.toTroop));
  // The row is that of the wanted troops, and its troopType must be what he leads now. So no stage
  // can be skipped by asking for a later one.
  if (!row || row->troopType != itemVo(hero).subTroop()) return "该兵种无法进阶";
  if (static_cast<int>(hero.lev) < row->needLev) return "武将等级不足";
  if (const Refusal refusal =
          player.pay({{GoodsType::FOOD, row->needFood}, {GoodsType::COIN, row->needCoin}, {GoodsType::ADVANCE, row->needJToken}}))
    return refusal;
  hero.subTroop = ask.toTroop;
  return {};
}

Refusal resetTroops(Player& player, Item& hero) {
  // Reckoned from the troops he still has, so this must come before subTroop is set to 0. An empty
  // list means that there is nothing to undo, and he is refused before he pays.
  const std::vector<RewardTuple> back = GoodsUtils::getTroopRewardList(itemVo(hero));
  if (back.empty()) return "该武将的兵种尚未进阶";
  if (const Refusal refusal = player.pay({{GoodsType::GOLD, resetPrice}})) return refusal;
  receive(player, back);
  hero.subTroop = 0;
  return {};
}

// The reply comes first, then the hero as he is now.
template <class Reply>
void answer(Player& player, uint32_t cardId, const char* done, auto step) {
  Item* hero = player.state<Bag>().find(Package::heroes, cardId);
  // A hero who isn't in the bag becomes a refusal without the step being run. That is why hero can
  // be dereferenced below once there is no refusal.
  const Refusal refusal = hero ? step(*hero) : "您没有这个武将";
  player.answer<Reply>(refusal, done);
  if (!refusal) changeItem(player, Package::heroes, *hero);
}
}  // namespace

void features::advances() {
  on<P10121>([](Player& player, const P10121& ask) {
    answer<U10121>(player, ask.cardId, "武将进阶成功", [&](Item& hero) { return advance(player, hero); });
  });
  on<P10202>([](Player& player, const P10202& ask) {
    answer<U10202>(player, ask.id, "兵种进阶成功", [&](Item& hero) { return raiseTroops(player, hero, ask); });
  });
  on<P10220>([](Player& player, const P10220& ask) {
    answer<U10220>(player, ask.id, "兵种重置成功", [&](Item& hero) { return resetTroops(player, hero); });
  });
}

}  // namespace standin
