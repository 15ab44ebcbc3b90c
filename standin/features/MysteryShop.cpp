/*
 * Offers each player six goods out of a fixed table of ten. Which six isn't stored: goodsOf works
 * them out anew from the player's id and the count of fillings, so tell and buy agree on what lies
 * in a slot. The Stall keeps only that count, the time of the next filling and the slots already
 * bought. After a refill or a purchase the whole stall is told again.
 */
#include <random>

#include "game/protocol/Shop.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/features/Bag.h"

// The stall of rare goods: six of them for some hours, each to be had once.
namespace standin {
namespace {
// Counted in seconds: four hours are 14400.
constexpr uint32_t hours = 4 * 3600;

struct Offer {
  uint32_t type, baseId, num, priceType, price;
};
constexpr Offer offers[] = {
    {GoodsType::ITEM, 31080, 1, GoodsType::GOLD, 480},   {GoodsType::ITEM, 32060, 1, GoodsType::GOLD, 520},
    {GoodsType::GODSOUL, 0, 20, GoodsType::GOLD, 200},   {GoodsType::ITEM, 20013, 1, GoodsType::GOLD, 30},
    {GoodsType::ITEM, 41120, 1, GoodsType::GOLD, 40},    {GoodsType::ITEM, 31050, 1, GoodsType::COIN, 30000},
    {GoodsType::ITEM, 32040, 1, GoodsType::COIN, 28000}, {GoodsType::ITEM, 36000, 1, GoodsType::FOOD, 6000},
    {GoodsType::ADVANCE, 0, 5, GoodsType::GOLD, 100},    {GoodsType::PSTONE, 0, 200, GoodsType::COIN, 20000}};

struct Stall {
  static constexpr const char* part = "stall";
  ServerTime next;
  uint32_t fillings = 0, bought = 0;  // a bit a slot
  void wire(auto& io) { io.u32(next, fillings, bought); }
};

std::vector<Offer> goodsOf(const Player& player, const Stall& stall) {
  std::vector<Offer> goods(std::begin(offers), std::end(offers));
  // The same seed gives the same shuffle: player 7 at filling 3 has 7 * 31 + 3 = 220 each time.
  // Whoever changes the offers or their order also changes what stands in the stalls already
  // filled.
  std::ranges::shuffle(goods, std::mt19937(player.record.player.id * 31 + stall.fillings));
  goods.resize(6);
  return goods;
}

void tell(Player& player) {
  Stall& stall = player.state<Stall>();
  // A new stall has no time yet; its clock starts when the player first looks.
  if (!stall.next.seconds) stall.next = {player.realm.now().seconds + hours};
  U10601 reply{.nextTime = stall.next};
  for (const Offer& offer : goodsOf(player, stall)) {
    const auto slot = static_cast<uint32_t>(reply.items.size());
    reply.items.push_back({.index = slot,
                           .type = offer.type,
                           .baseId = offer.baseId,
                           .lev = 1,
                           .num = offer.num,
                           .priceType = offer.priceType,
                           .price = offer.price,
                           .flag = stall.bought >> slot & 1});
  }
  player.send(reply);
}

Refusal refill(Player& player, uint32_t how) {
  Stall& stall = player.state<Stall>();
  // With 0 the player waits for the time and pays nothing; 1 costs one REFRESH and 2 costs 20
  // GOLD, and neither has to wait.
  if (how == 0 && stall.next > player.realm.now()) return "还未到刷新时间";
  if (how == 1 || how == 2)
    if (const Refusal refusal = player.pay({how == 1 ? Cost{GoodsType::REFRESH, 1} : Cost{GoodsType::GOLD, 20}})) return refusal;
  // The higher count brings another shuffle, and the cleared bits put all six slots on sale again.
  stall = {{player.realm.now().seconds + hours}, stall.fillings + 1, 0};
  tell(player);
  return {};
}

Refusal buy(Player& player, uint32_t slot) {
  Stall& stall = player.state<Stall>();
  const std::vector<Offer> goods = goodsOf(player, stall);
  // The size is tested first, which also keeps the shift below 32. Bits count from the lowest:
  // bought = 5 means that slots 0 and 2 are gone.
  if (slot >= goods.size() || stall.bought >> slot & 1) return "该商品已售出";
  const Offer& good = goods[slot];
  if (const Refusal refusal = player.pay({{static_cast<int>(good.priceType), good.price}})) return refusal;
  // Marked only after the payment, so a player who can't pay may come back for it.
  stall.bought |= 1u << slot;
  // An ITEM names its baseId in val1, other goods put their amount there: 20 GODSOUL travel as
  // val1 = 20.
  const uint32_t first = good.type == GoodsType::ITEM ? good.baseId : good.num;
  receive(player, {{.type = good.type, .val1 = first, .val3 = good.num}});
  tell(player);
  return {};
}
}  // namespace

void features::mysteryShop() {
  on<P10601>(tell);
  on<P10603>([](Player& player, const P10603& ask) { player.answer<U10603>(refill(player, ask.flag)); });
  on<P10604>([](Player& player, const P10604& ask) { player.answer<U10604>(buy(player, ask.index)); });
}
}  // namespace standin
