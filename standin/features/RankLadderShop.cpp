/*
 * Offers each player a few goods for merits, coins or food, drawn anew on request, free after four
 * hours or at once for gold. The choice itself is not stored: shownTo() works it out from the
 * player's id and his number of fillings, so tell() and exchange() agree on the goods until
 * restock() raises that number. The day's purchases are counted apart and outlast a restock.
 */
#include <random>

#include "game/protocol/Shop.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/features/Bag.h"

// What the rank ladder's merits buy: some of its goods at a time, each so often a day.
namespace standin {
namespace {
constexpr uint32_t hours = 4 * 3600, restockPrice = 50;
constexpr size_t slots = 8;

struct Offer {
  uint32_t baseId, num, priceType, price, most;
};
// Requests and the day's counts know an offer by its row, from 1 on; moving a row would hang an
// old count on other goods.
constexpr Offer offers[] = {
    {10016, 1, GoodsType::FEAT, 900, 1},  {10027, 1, GoodsType::FEAT, 1200, 1},  {31050, 1, GoodsType::FEAT, 260, 1},
    {32040, 1, GoodsType::FEAT, 240, 1},  {31080, 1, GoodsType::FEAT, 800, 1},   {37050, 1, GoodsType::FEAT, 700, 1},
    {36000, 1, GoodsType::FOOD, 6000, 3}, {20013, 1, GoodsType::FEAT, 20, 5},    {20013, 5, GoodsType::COIN, 30000, 2},
    {41120, 1, GoodsType::FEAT, 40, 5},   {41120, 3, GoodsType::COIN, 24000, 2}, {32060, 1, GoodsType::FEAT, 620, 1},
};

struct Counter {
  static constexpr const char* part = "rank ladder shop";
  ServerTime next;
  uint32_t fillings = 0, day = 0;
  std::vector<U10640Limit> bought;  // on that day
  void wire(auto& io) { io.u32(next, fillings, day).list(bought); }
};

Counter& counterOf(Player& player) {
  Counter& counter = player.state<Counter>();
  if (!counter.next.seconds) counter.next = {player.realm.now().seconds + hours};
  // Storing today while reading the old day clears the counts once, at the first look on a new
  // day. fillings stays, or the goods would change with the day.
  if (std::exchange(counter.day, player.realm.today()) != player.realm.today()) counter.bought.clear();
  return counter;
}

std::vector<uint32_t> shownTo(Player& player) {  // from 1 on
  std::vector<uint32_t> indices;
  for (uint32_t i = 0; i < std::size(offers); ++i)
    if (goodsData.find(static_cast<int>(offers[i].baseId))) indices.push_back(i + 1);
  // Same seed, same order: player 3 with 2 fillings draws with 53. Goods unknown to goodsData were
  // dropped before, so they take up no slot.
  std::ranges::shuffle(indices, std::mt19937(player.record.player.id * 17 + counterOf(player).fillings));
  indices.resize(std::min(slots, indices.size()));
  return indices;
}

void tell(Player& player) {
  const Counter& counter = counterOf(player);
  U10640 reply{.nextTime = counter.next, .limit = counter.bought};
  for (const uint32_t index : shownTo(player)) {
    const Offer& offer = offers[index - 1];
    reply.items.push_back({.index = index,
                           .type = GoodsType::ITEM,
                           .baseId = offer.baseId,
                           .num = offer.num,
                           .priceType = offer.priceType,
                           .price = offer.price,
                           .lOther = offer.most,
                           .lev = 1});
  }
  player.send(reply);
}

Refusal restock(Player& player, bool paid) {
  Counter& counter = counterOf(player);
  if (!paid && counter.next > player.realm.now()) return "还未到刷新时间";
  if (paid)
    if (const Refusal refusal = player.pay({{GoodsType::GOLD, restockPrice}})) return refusal;
  // Free or paid, the four hours begin again from now, and the raised number of fillings changes
  // the draw.
  counter.next = {player.realm.now().seconds + hours}, ++counter.fillings;
  return {};
}

Refusal exchange(Player& player, uint32_t index) {
  const std::vector<uint32_t> shown = shownTo(player);
  // This also keeps 0 and numbers past the table from reaching offers[index - 1].
  if (std::ranges::find(shown, index) == shown.end()) return "该商品已下架";
  const Offer& offer = offers[index - 1];
  std::vector<U10640Limit>& bought = counterOf(player).bought;
  auto count = std::ranges::find(bought, index, &U10640Limit::idx);
  if (count != bought.end() && count->num >= offer.most) return "您今日的可兑换次数已用完";
  if (const Refusal refusal = player.pay({{static_cast<int>(offer.priceType), offer.price}})) return refusal;
  // The entry is made after the payment, so a refused one leaves the counts as they were.
  if (count == bought.end()) count = bought.insert(bought.end(), {.idx = index});
  ++count->num;
  receive(player, {{.type = GoodsType::ITEM, .val1 = offer.baseId, .val2 = 1, .val3 = offer.num}});
  return {};
}
}  // namespace

void features::rankLadderShop() {
  on<P10640>(tell);
  on<P10641>([](Player& player, const P10641& ask) {
    player.answer<U10641>(restock(player, ask.flag), ask.flag ? "刷新成功" : "");
    tell(player);
  });
  on<P10642>([](Player& player, const P10642& ask) { player.answer<U10642>(exchange(player, ask.index)), tell(player); });
}

}  // namespace standin
