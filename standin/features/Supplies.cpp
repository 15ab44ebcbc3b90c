/*
 * Takes orders for silver and food by checking the limits, then the payment, and crediting the
 * player's record last, so nothing is credited after a refusal. Food also has a daily count, which
 * the player is told on request, after each purchase and when the day changes.
 */
#include "game/protocol/Shop.h"
#include "game/protocol/Welfare.h"
#include "game/tables/TypeCodes.h"
#include "game/tables/Vip.h"
#include "standin/Daily.h"
#include "standin/Features.h"

// Silver and food for diamonds.
namespace standin {
namespace {
constexpr uint32_t foodPack = 12500, silverForADiamond = 500;

struct FoodPurchases {
  static constexpr const char* part = "foodPurchases";
  Daily today;
  void wire(auto& io) { today.wire(io); }
};

// More purchases than the VIP level allows give 0, since a plain unsigned subtraction would wrap
// to a huge number.
uint32_t purchasesLeft(Player& player) {
  const auto allowed = static_cast<uint32_t>(vipData.count(VipFunctionType::FOOD_BUY_CNT, player.lord.vipLev));
  return allowed - std::min(allowed, player.state<FoodPurchases>().today.done(player.realm));
}

void tellLeft(Player& player) {
  U11204 message;
  message.foodBuyCnt = purchasesLeft(player);
  player.send(message);
}

Refusal buySilver(Player& player, uint32_t amount) {
  const U10000& lord = player.record;
  // A stock above its limit counts as no room at all.
  if (amount > lord.coinMax - std::min(lord.coin, lord.coinMax)) return "购买金额超过上限, 请升级银库";
  // Rounded up, so 501 silver cost 2 diamonds.
  const uint32_t price = std::max(1u, (amount + silverForADiamond - 1) / silverForADiamond);
  if (const Refusal refusal = player.pay({{GoodsType::GOLD, price}})) return refusal;
  player.record.coin += amount;
  return {};
}

// Each purchase of a day costs more than the one before. What is bought isn't lost when the granary is full.
Refusal buyFood(Player& player) {
  if (!purchasesLeft(player)) return "今日购买次数已用完";
  Daily& today = player.state<FoodPurchases>().today;
  // The first costs 500 and the third 1500. The price is read before doAgain raises the count, and
  // the count rises only once the price is paid.
  const uint32_t price = 500 * (today.done(player.realm) + 1);
  if (const Refusal refusal = player.pay({{GoodsType::GOLD, price}})) return refusal;
  today.doAgain(player.realm);
  player.record.food += foodPack;
  tellLeft(player);
  return {};
}

Refusal buy(Player& player, const P10635& ask) {
  if (ask.type == GoodsType::COIN && ask.num) return buySilver(player, ask.num);
  if (ask.type == GoodsType::FOOD && ask.num == foodPack) return buyFood(player);
  return "没有这种商品";
}
}  // namespace

void features::supplies() {
  on<P10635>([](Player& player, const P10635& ask) { player.answer<U10635>(buy(player, ask), "购买成功"); });
  on<P11204>(tellLeft);
  at(Moment::day, tellLeft);
}
}  // namespace standin
