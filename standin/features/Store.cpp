/*
 * Sells draws of hero cards, diamonds, daily goods and peace shields, and keeps what each player
 * has bought in the Store state. Purchases run through their checks first and pay last, so a
 * refusal costs nothing. Diamonds take two steps: order remembers the chosen pack, and opening the
 * payment page credits it through pay. Draws go from draw through payFor to giveCards, which picks
 * the cards with a generator seeded by player and draw count.
 */
#include "standin/features/Store.h"

#include <random>

#include "game/protocol/Shop.h"
#include "game/protocol/Welfare.h"
#include "game/tables/Goods.h"
#include "game/tables/TypeCodes.h"
#include "sample/tables/World.h"
#include "standin/Daily.h"
#include "standin/Features.h"
#include "standin/features/Activities.h"
#include "standin/features/Bag.h"
#include "standin/features/Quests.h"
#include "standin/features/Truce.h"
#include "standin/features/Vip.h"

// The mall: draws, recharges, resource goods and peace shields.
namespace standin {
namespace {
constexpr uint32_t freeDrawEvery = 2 * 86400;
// One text for two uses: it is sent to the client for display and read by claimFirst to hand out
// the reward, so the two cannot differ.
constexpr const char* firstReward = "{8,10,0,0},{2,50000,0,0},{10,10001,1,1}";

struct Pack {
  uint32_t id, diamonds, bonus;  // the bonus comes on top; the first time, as much as the pack
  double yuan;
  const char* icon;
  bool recommended = false;
};
constexpr Pack packs[] = {{10001, 60, 0, 6, "ui/store/pack1"},       {10002, 300, 30, 30, "ui/store/pack2"},
                          {10003, 980, 120, 98, "ui/store/pack3"},   {10004, 1980, 300, 198, "ui/store/pack4", true},
                          {10005, 3280, 600, 328, "ui/store/pack5"}, {10006, 6480, 1500, 648, "ui/store/pack6", true}};

struct Good {
  uint32_t id, itemId, priceType, price, limit;
  const char* desc;
};
// The priceType is passed to pay as a kind of goods, and limit is the number that can be bought in
// a day.
constexpr Good goods[] = {{1, 37050, 1, 680, 1, "其行如风，影不能及"},
                          {2, 15702, 1, 60, 5, "供其他武将吞噬，可得大量经验"},
                          {3, 36000, 2, 20000, 3, "供其他秘宝吞噬，可得大量经验"},
                          {4, 41120, 1, 30, 10, "集齐碎片，可合成青龙偃月刀"}};

struct Store {
  static constexpr const char* part = "store";
  ServerTime nextFree;
  uint32_t recharged = 0, claimed = 0, draws = 0;
  uint32_t ordered = 0;   // the pack that is still to be paid for
  ServerTime shields[3];  // when each can be bought again
  // Kept by position in goods, not by id. Putting a new good before others would hand their counts
  // to the wrong ones.
  Daily bought[std::size(goods)];
  void wire(auto& io) {
    io.u32(nextFree, recharged, claimed, draws, ordered, shields[0], shields[1], shields[2]);
    for (Daily& good : bought) good.wire(io);
  }
};

void tellDraws(Player& player) { player.send(U10610{.nextFree2 = player.state<Store>().nextFree}); }

void tellFirstCharge(Player& player) {
  const Store& store = player.state<Store>();
  player.send(U11220{
      .first = store.recharged != 0, .isGetFirstReward = store.claimed, .allPay = store.recharged, .rewards = firstReward});
}

void tellPacks(Player& player) {
  U10619 list;
  for (const Pack& pack : packs)
    list.itemList.push_back({.id = pack.id,
                             .name = std::to_string(pack.diamonds) + "钻石",
                             .num = pack.diamonds,
                             .price = pack.yuan,
                             .isFirstDouble = pack.bonus != 0,
                             .label = pack.recommended,
                             .giftDesc = pack.bonus ? "送" + std::to_string(pack.bonus) + "钻石" : "",
                             .gift = {{{GoodsType::GOLD, pack.bonus}}},
                             .icon = pack.icon,
                             .desc = "小试身手"});
  player.send(list);
}

void tellGoods(Player& player) {
  U10618 list;
  Store& store = player.state<Store>();
  for (size_t i = 0; i < std::size(goods); ++i)
    list.itemList.push_back({.id = goods[i].id,
                             .itemId = goods[i].itemId,
                             .lev = 1,
                             .name = goodsData.row(static_cast<int>(goods[i].itemId)).name,
                             .priceType = goods[i].priceType,
                             .price = goods[i].price,
                             .limitDay = goods[i].limit,
                             .buyNum = store.bought[i].done(player.realm),
                             .desc = goods[i].desc});
  player.send(list);
}

void tellShields(Player& player) {
  U10630 list;
  for (uint32_t i = 0; i < 3; ++i) list.freeWarList.push_back({i + 1, player.state<Store>().shields[i]});
  player.send(list);
}

// Better cards are rarer; `least` is guaranteed. Who has no soul is no hero, but there to be devoured.
uint32_t drawCard(std::mt19937& dice, const int (&chances)[6], int least, const std::vector<Item>& known) {
  int quality = 1;
  for (int rest = static_cast<int>(dice() % 100); quality < 5 && rest >= chances[quality]; ++quality) rest -= chances[quality];
  quality = std::max(quality, least);
  std::vector<uint32_t> cards;
  for (const BaseGoodsItem& card : goodsData.rows()) {
    const auto id = static_cast<uint32_t>(card.baseId);
    if (card.goodsType == ItemType::HERO && card.quality == quality && goodsData.find(World::soulOf(card.baseId)) &&
        !std::ranges::count(known, id, &Item::baseId))
      cards.push_back(id);
  }
  // If no card fits, for instance because he knows them all, 10001 is given; this also avoids a
  // remainder by zero.
  return cards.empty() ? 10001 : cards[dice() % cards.size()];
}

Refusal payFor(Player& player, uint32_t kind) {
  Store& store = player.state<Store>();
  const bool isFree = kind == 1 && store.nextFree <= player.realm.now();
  // A free draw that is due is used before any gold is asked for, and the next one comes 172800
  // seconds after this one.
  if (isFree) return store.nextFree = {player.realm.now().seconds + freeDrawEvery}, Refusal();
  // The position is the kind: 0 and 3 take WILL, for one card and for ten, 1 and 2 take gold
  // likewise.
  constexpr Cost costs[] = {{GoodsType::WILL, 1}, {GoodsType::GOLD, 388}, {GoodsType::GOLD, 3000}, {GoodsType::WILL, 10}};
  return kind < std::size(costs) ? player.pay({costs[kind]}) : "没有这种抽取";
}

void draw(Player& player, const P10611& ask) {
  constexpr uint32_t picked = 1;
  // Has to be read before payFor, which sets nextFree on a free draw. Zero means that he has never
  // had one.
  const bool isFirst = ask.idx == picked && !player.state<Store>().nextFree.seconds;
  // Room is checked before paying, so a full bag costs neither gold nor the free draw.
  Refusal refusal = lacksRoom(player);
  if (!refusal) refusal = payFor(player, ask.idx);
  if (refusal) return player.send(U10611{.ret = 0, .msg = refusal.text()});
  giveCards(player, ask.idx, isFirst);
  tellDraws(player);
  did(player, Deed::draw);
}

Refusal buyGood(Player& player, uint32_t id) {
  const auto good = std::ranges::find(goods, id, &Good::id);
  if (good == std::end(goods)) return "没有这种商品";
  // The place in goods is also the place in bought.
  Daily& today = player.state<Store>().bought[good - std::begin(goods)];
  const std::vector<RewardTuple> card{{.type = GoodsType::ITEM, .val1 = good->itemId, .val2 = 1, .val3 = 1}};
  if (today.done(player.realm) >= good->limit) return "今日购买次数已用完";
  if (const Refusal full = lacksRoom(player, card)) return full;
  if (const Refusal refusal = player.pay({{static_cast<int>(good->priceType), good->price}})) return refusal;
  today.doAgain(player.realm);
  receive(player, card);
  // Sent after counting, so the client gets the number that includes this purchase.
  player.send(U10617{.limitBuyList = {{id, today.done(player.realm)}}});
  return {};
}

Refusal buyShield(Player& player, uint32_t id) {
  constexpr struct {
    uint32_t price, days, rest;
  } shields[] = {{300, 1, 3}, {500, 2, 5}, {1000, 7, 15}};
  if (id < 1 || id > std::size(shields)) return "没有这种商品";
  const auto& shield = shields[id - 1];
  ServerTime& again = player.state<Store>().shields[id - 1];
  if (again > player.realm.now()) return "冷却时间未到";
  if (const Refusal refusal = player.pay({{GoodsType::GOLD, shield.price}})) return refusal;
  // The rest counts from the purchase, not from the end of the truce. Shield 2 protects for 2 days
  // and can be bought again after 5, so 3 days lie between.
  again = {player.realm.now().seconds + shield.rest * 86400};
  grantTruce(player, shield.days * 86400);
  tellShields(player);
  return {};
}

void order(Player& player, const P10620& ask) {
  const auto pack = std::ranges::find(packs, ask.idx, &Pack::id);
  if (pack == std::end(packs)) return player.send(U10620{.ret = 0, .msg = "没有这种商品"});
  // There is room for one open order only; a later one replaces it, and the page for the earlier
  // pack then finds nothing.
  player.state<Store>().ordered = pack->id;
  const std::string orderId = std::to_string(player.record.player.id) + "-" + std::to_string(pack->id);
  player.send(U10620{.ret = 1,
                     .notifyUrl = "http://127.0.0.1:" + std::to_string(player.realm.webPort) + "/pay?order=" + orderId,
                     .orderid = orderId,
                     .goodsid = pack->id,
                     .goodsname = std::to_string(pack->diamonds) + "钻石",
                     .orderPay = pack->yuan});
}

void pay(Player& player, const Pack& pack) {
  Store& store = player.state<Store>();
  // For pack 10002, the very first recharge gives 300 + 300 diamonds, later ones 300 + 30. Any
  // earlier recharge ends the doubling, even one of pack 10001, which has no bonus itself.
  player.record.gold += pack.diamonds + (pack.bonus && !store.recharged ? pack.diamonds : pack.bonus);
  // While the activity runs, packs with a bonus give their diamonds once more: a later 10002 then
  // brings 630.
  if (pack.bonus && running(player.realm, ActivityType::CHARGE_RATIO)) player.record.gold += pack.diamonds;
  // Counts the plain diamonds without bonuses. It must follow the sum above, which asks whether
  // this is the first recharge.
  store.recharged += pack.diamonds;
  recharged(player, pack.diamonds), charged(player, pack.diamonds);
  tellFirstCharge(player), tellPacks(player);
  player.send(U10699{.goodsId = pack.id, .goodsName = std::to_string(pack.diamonds) + "钻石", .amount = pack.yuan});
  player.tellChanges();
}

// It stands for the publisher's: whoever opens it has paid, once.
WebReply payPage(Realm& realm, const WebRequest& request) {
  uint32_t rid = 0, packId = 0;
  char line = 0;
  // For 42-10003 this reads 42, the dash and 10003. Text that does not fit leaves packId at 0,
  // which matches no order.
  std::istringstream(request.value("order")) >> rid >> line >> packId;
  const auto pack = std::ranges::find(packs, packId, &Pack::id);
  for (Player* player : realm.playing()) {
    // Only players who are in the game are searched. A match also proves that pack can be
    // followed, because order stores nothing but ids from packs.
    if (player->record.player.id != rid || !packId || player->state<Store>().ordered != packId) continue;
    // Cleared before crediting, so opening the page again finds no order and gives 404.
    player->state<Store>().ordered = 0;
    pay(*player, *pack);
    return {"<meta charset=utf-8><h1>支付成功</h1><p>请返回游戏。</p>", "text/html; charset=utf-8"};
  }
  return {"no such order", "text/plain; charset=utf-8", 404};
}

Refusal claimFirst(Player& player) {
  Store& store = player.state<Store>();
  if (!store.recharged) return "尚未充值";
  // Marks the reward as claimed and tests the old value in one step. The recharge is checked
  // before, so asking too early does not use it up.
  if (std::exchange(store.claimed, 1)) return "已经领取过了";
  receive(player, RewardText(firstReward).list());
  tellFirstCharge(player);
  return {};
}
}  // namespace

// Takes no payment; that is up to the caller. Kinds 0 and 1 give one card, 2 and 3 give ten, and
// kinds 0 and 3 use the common chances.
void giveCards(Player& player, uint32_t kind, bool isFirst) {
  constexpr int common[] = {0, 12, 25, 52, 9, 2}, picked[] = {0, 0, 0, 25, 57, 18};
  constexpr int purple = 4, orange = 5;
  const bool isTen = kind >= 2;
  // Only on the first free draw are heroes he already has left out; otherwise doubles can come.
  const std::vector<Item> known = isFirst ? player.state<Bag>().items(Package::heroes) : std::vector<Item>();
  // The count goes up with each call, so every draw has its own seed, and the same player and
  // count give the same cards.
  std::mt19937 dice(player.record.player.id * 7919 + ++player.state<Store>().draws);
  U10611 drawn{.ret = 1};
  for (int i = 0; i < (isTen ? 10 : 1); ++i) {
    // Ten cards for gold begin with a sure quality 5, and the first free draw gives at least 4.
    const int least = kind == 2 && !i ? orange : isFirst ? purple : 1;
    drawn.items.push_back({drawCard(dice, kind % 3 ? picked : common, least, known), 1, 1});
  }
  for (const U10611Items& card : drawn.items) addItem(player, static_cast<int>(card.baseId), 1);
  player.send(drawn);
}

void features::store() {
  on<P10610>(tellDraws);
  on<P10611>(draw);
  on<P10618>(tellGoods);
  on<P10619>(tellPacks);
  on<P10620>(order);
  on<P10621>([](Player& player, const P10621& ask) { player.answer<U10621>(buyGood(player, ask.idx), "购买成功"); });
  on<P10630>(tellShields);
  on<P10631>([](Player& player, const P10631& ask) { player.answer<U10631>(buyShield(player, ask.idx), "购买成功"); });
  on<P11215>([](Player& player) { player.answer<U11215>(claimFirst(player), "领取成功"); });
  on<P11220>(tellFirstCharge);
  // The daily limits begin anew, so the goods are sent again with their counts.
  at(Moment::day, tellGoods);
  page("/pay", payPage);
  // Goes straight to pay, so it needs no order and leaves an open one as it is.
  command("pay", "PACK: 10001 to 10006, as if it had been paid for", [](Player& player, std::istream& words) -> std::string {
    uint32_t id = 0;
    words >> id;
    const auto pack = std::ranges::find(packs, id, &Pack::id);
    if (pack == std::end(packs)) return "no such pack";
    return pay(player, *pack), "paid";
  });
}
}  // namespace standin
