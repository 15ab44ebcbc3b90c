/*
 * Sells goods in two shops and turns on a wheel, as long as the activity behind them is running.
 * Sales are counted twice, in Sold for the whole realm and in Bought for the player, both under
 * the subId of the run, so stock and limits are fresh with each new run. Purchases by the player
 * and by others meet in sell, which raises the realm's count and tells those who are playing. The
 * wheel has no stock; it keeps only the free turn of the day and the prizes arranged for the next
 * go.
 */
#include "game/tables/TypeCodes.h"
#include "standin/Daily.h"
#include "standin/Features.h"
#include "standin/features/Activities.h"
#include "standin/features/Bag.h"

// What the activities sell: two shops and a wheel.
namespace standin {
namespace {

// shop and id together name a good. stock is shared by the whole realm, limit is for one player,
// and both hold for one run.
struct Good {
  uint32_t shop, id;
  const char* things;
  uint32_t before, price, stock, limit;  // 0: without end
};
constexpr Good goods[] = {
    {ActivityType::SHOP_LIMIT_NUM, 1, "{8,10,0,0},{2,30000,0,0}", 300, 98, 200, 3},
    {ActivityType::SHOP_LIMIT_NUM, 2, "{10,15702,1,2},{12,10,0,0},{11,5,0,0}", 680, 288, 50, 2},
    {ActivityType::SHOP_LIMIT_NUM, 3, "{10,10008,1,1},{8,20,0,0},{15,500,0,0},{2,50000,0,0}", 2880, 1280, 2, 1},
    {ActivityType::SHOP_LIMIT_NUM, 4, "{3,20000,0,0}", 60, 30, 0, 0},
    {ActivityType::SHOP_LIMIT_TIME, 1, "{10,31080,1,1}", 880, 480, 0, 1},
    {ActivityType::SHOP_LIMIT_TIME, 2, "{10,41120,1,5}", 200, 120, 0, 0},
    {ActivityType::SHOP_LIMIT_TIME, 3, "{8,5,0,0}", 150, 68, 0, 5},
    {ActivityType::SHOP_LIMIT_TIME, 4, "{12,10,0,0}", 260, 128, 100, 0},
};

struct Purchase {
  uint32_t subId = 0, id = 0, count = 0;
  void wire(auto& io) { io.u32(subId, id, count); }
};
// of makes an entry with count 0 for what was never bought, so callers can add to it at once. The
// reference points into the vector and may be lost with the next new entry.
struct Purchases {
  std::vector<Purchase> all;
  uint32_t& of(uint32_t subId, uint32_t id) {
    const auto same = [&](const Purchase& bought) { return bought.subId == subId && bought.id == id; };
    const auto found = std::ranges::find_if(all, same);
    return found == all.end() ? all.emplace_back(subId, id, 0).count : found->count;
  }
  void wire(auto& io) { io.list(all); }
};
struct Sold : Purchases {
  static constexpr const char* part = "activitySold";
};
struct Bought : Purchases {
  static constexpr const char* part = "activityBought";
};

U12810ShopList offered(Realm& realm, const Course& course, const Good& good) {
  return {.id = good.id,
          .list = RewardText(good.things).list(),
          .prePrice = good.before,
          .price = good.price,
          .svrNum = good.stock,
          .roleNum = good.limit,
          .buyNum = realm.state<Sold>().of(course.subId, good.id)};
}

void tellShop(Player& player, const P12811& ask) {
  const Course* course = running(player.realm, ask.subType);
  U12811 shop{.subType = ask.subType};
  if (!course) return player.send(shop);
  for (const Good& good : goods) {
    if (good.shop != ask.subType) continue;
    shop.shopList.push_back(offered(player.realm, *course, good));
    if (const uint32_t own = player.state<Bought>().of(course->subId, good.id)) shop.shopInfo.push_back({good.id, own});
  }
  player.send(shop);
}

void sell(Realm& realm, const Course& course, const Good& good, uint32_t count, const Player* buyer) {
  realm.state<Sold>().of(course.subId, good.id) += count;
  // The buyer is left out because answerBuy gives him the new numbers; with a null buyer all who
  // are playing are told.
  for (const Player* player : realm.playing())
    if (player != buyer) player->send(U12810{.subType = good.shop, .shopList = {offered(realm, course, good)}});
}

Refusal buy(Player& player, const Good* good) {
  const Course* course = good ? running(player.realm, good->shop) : nullptr;
  if (!course) return "活动已经结束";
  uint32_t& own = player.state<Bought>().of(course->subId, good->id);
  if (good->limit && own >= good->limit) return "您的购买次数已用完";
  if (good->stock && player.realm.state<Sold>().of(course->subId, good->id) >= good->stock) return "该商品已经售完";
  // Payment is the last thing that can refuse, so a sold-out good or a used-up limit costs
  // nothing, and nothing is counted until it is paid.
  if (const Refusal refusal = player.pay({{GoodsType::GOLD, good->price}})) return refusal;
  ++own;
  sell(player.realm, *course, *good, 1, &player);
  receive(player, RewardText(good->things).list());
  return {};
}

const Good* find(uint32_t shop, uint32_t id) {
  const Good* found = std::ranges::find_if(goods, [&](const Good& good) { return good.shop == shop && good.id == id; });
  return found == std::end(goods) ? nullptr : found;
}

void answerBuy(Player& player, const P12812& ask) {
  const Good* good = find(ask.subType, ask.itemId);
  const Refusal refusal = buy(player, good);
  U12812 reply{.ret = !refusal, .msg = refusal ? refusal.text() : "购买成功", .subType = ask.subType, .itemId = ask.itemId};
  // Read after buy, so that the numbers include what was just bought; a refused purchase reports
  // them as well while the run lasts.
  if (const Course* course = good ? running(player.realm, good->shop) : nullptr) {
    reply.buyNum = player.realm.state<Sold>().of(course->subId, good->id);
    reply.roleBuyNum = player.state<Bought>().of(course->subId, good->id);
  }
  player.send(reply);
}

struct Prize {
  const char* thing;
  uint32_t chance;
};
// The chances add up to 100, the range that draw rolls in; a change to one must be balanced in
// another.
constexpr Prize prizes[] = {{"{1,500,0,0}", 3}, {"{2,20000,0,0}", 25}, {"{8,5,0,0}", 15}, {"{10,15702,1,1}", 8},
                            {"{1,88,0,0}", 14}, {"{3,20000,0,0}", 25}, {"{12,5,0,0}", 9}, {"{10,10010,1,1}", 1}};
constexpr uint32_t once = 50, tenTimes = 450;

struct Wheel {
  static constexpr const char* part = "wheel";
  Daily today;
  void wire(auto& io) { today.wire(io); }
};
struct Arranged {
  static constexpr const char* part = "wheelArranged";
  std::vector<uint32_t> prizes;  // of the next go
};

void tellWheel(Player& player, const P12813& ask) {
  U12813 wheel{.subType = ask.subType,
               .hasOpen = player.state<Wheel>().today.done(player.realm) != 0,
               .price = once,
               .priceTen = tenTimes};
  for (const Prize& prize : prizes)
    wheel.shopList.push_back({static_cast<uint32_t>(wheel.shopList.size()) + 1, RewardText(prize.thing).list()});
  player.send(wheel);
}

// Takes each chance off the roll until what remains falls within one. A roll of 30 leaves 27 after
// the first prize and 2 after the second, which is below 15, so id is 3. The loop stops at the
// last id, so one always comes out.
uint32_t draw(Realm& realm) {
  uint32_t rest = realm.roll(100), id = 1;
  for (; id < std::size(prizes) && rest >= prizes[id - 1].chance; ++id) rest -= prizes[id - 1].chance;
  return id;
}

Refusal turn(Player& player, const P12814& ask, std::vector<U12814GainList>& gains) {
  Wheel& wheel = player.state<Wheel>();
  if (ask.subType != ActivityType::TURNPLATE || !running(player.realm, ActivityType::TURNPLATE)) return "活动已经结束";
  if (ask.openNum != 1 && ask.openNum != 10) return "没有这种玩法";
  // Only a single turn can be free, once a day; ten at once cost 450 even if the free one is still
  // open.
  const bool isFree = ask.openNum == 1 && !wheel.today.done(player.realm);
  if (!isFree)
    if (const Refusal refusal = player.pay({{GoodsType::GOLD, ask.openNum == 1 ? once : tenTimes}})) return refusal;
  if (isFree) wheel.today.doAgain(player.realm);
  // Arranged prizes are taken out as they are used, so they serve one go; draws fill up what is
  // lacking.
  std::vector<uint32_t> won = std::exchange(player.realm.state<Arranged>().prizes, {});
  while (won.size() < ask.openNum) won.push_back(draw(player.realm));
  for (const uint32_t id : won) {
    // Arranged ids may lie beyond the table and wrap round: with 8 prizes, id 9 gives the first.
    const auto things = RewardText(prizes[(id - 1) % std::size(prizes)].thing).list();
    gains.push_back({id, things});
    receive(player, things, &Player::reward);
  }
  return {};
}
}  // namespace

void features::activityGoods() {
  on<P12811>(tellShop);
  on<P12812>(answerBuy);
  on<P12813>(tellWheel);
  on<P12814>([](Player& player, const P12814& ask) {
    U12814 reply;
    const Refusal refusal = turn(player, ask, reply.gainList);
    reply.ret = !refusal, reply.msg = refusal.text();
    player.send(reply);
  });
  at(Moment::day, [](Player& player) {
    if (running(player.realm, ActivityType::TURNPLATE)) tellWheel(player, {.subType = ActivityType::TURNPLATE});
  });
  at(Moment::lives, [](Player& lord) {  // others buy, too
    const Good& good = goods[lord.realm.roll(std::size(goods))];
    const Course* course = running(lord.realm, good.shop);
    // Others leave the last two for the players: of a stock of 50 they buy while fewer than 48 are
    // sold. A good without end has stock 0 and never passes, and of the tries that do pass one in
    // six buys.
    if (course && good.stock > 2 + lord.realm.state<Sold>().of(course->subId, good.id) && !lord.realm.roll(6))
      sell(lord.realm, *course, good, 1, nullptr);
  });
  command("wheel", "ID...: what it gives next", [](Realm& realm, std::istream& words) {
    auto& next = realm.state<Arranged>().prizes = {};
    // 0 becomes 1, since turn takes 1 off and an unsigned 0 would wrap round.
    for (uint32_t id = 0; words >> id;) next.push_back(std::max(1u, id));
    return std::to_string(next.size()) + " prizes";
  });
  command("sell", "SHOP ID N: others buy so many", [](Realm& realm, std::istream& words) -> std::string {
    uint32_t shop = 0, id = 0, count = 0;
    words >> shop >> id >> count;
    const Good* good = find(shop, id);
    const Course* course = good ? running(realm, shop) : nullptr;
    if (!course) return "not for sale";
    return sell(realm, *course, *good, count, nullptr), "sold";
  });
}
}  // namespace standin
