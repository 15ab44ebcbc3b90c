/*
 * Moves goods in and out of a player's record and tells his client what became different. `pay`,
 * `gain` and their like only write the record; nothing is sent until `tellChanges` compares it
 * with `told_`, what the client last knew. They share the table of resources, so a new resource is
 * one more row there.
 */
#include "standin/Player.h"

#include "game/core/StringTool.h"
#include "game/tables/TypeCodes.h"
#include "standin/Feature.h"

namespace standin {
namespace {
using Held = uint32_t U10000::*;

struct Resource {
  int type;  // GoodsType
  Held held;
  uint32_t U10002::* told;
  Held most = nullptr;  // what the stores hold, for what has an end
};
constexpr Resource resources[] = {
    {GoodsType::GOLD, &U10000::gold, &U10002::gold},
    {GoodsType::COIN, &U10000::coin, &U10002::coin, &U10000::coinMax},
    {GoodsType::FOOD, &U10000::food, &U10002::food, &U10000::foodMax},
    {GoodsType::GOODS, &U10000::mate, &U10002::mate},
    {GoodsType::BARRACK, &U10000::troops, &U10002::troops, &U10000::troopsMax},
    {GoodsType::MEDAL, &U10000::honor, &U10002::honor, &U10000::honorMax},
    {GoodsType::WILL, &U10000::will, &U10002::will},
    {GoodsType::REFRESH, &U10000::fToken, &U10002::fToken},
    {GoodsType::ADVANCE, &U10000::jToken, &U10002::jToken},
    {GoodsType::FEAT, &U10000::feat, &U10002::feat},
    {GoodsType::PSTONE, &U10000::pStone, &U10002::pStone},
    {GoodsType::GODSOUL, &U10000::mStone, &U10002::mStone},
    {GoodsType::CHALLENGE, &U10000::cToken, &U10002::cToken},
    {GoodsType::JEWEL, &U10000::jewelry, &U10002::jewelry},
};
// Told beside them, but nothing to pay with.
constexpr std::pair<Held, uint32_t U10002::*> figures[] = {
    {&U10000::seal, &U10002::seal},         {&U10000::coinMax, &U10002::coinMax},     {&U10000::foodMax, &U10002::foodMax},
    {&U10000::honorMax, &U10002::honorMax}, {&U10000::troopsMax, &U10002::troopsMax},
};

const Resource& resource(int type) {
  const Resource* found = std::ranges::find(resources, type, &Resource::type);
  if (found == std::end(resources)) throw std::invalid_argument("no resource " + std::to_string(type));
  return *found;
}

// How much of it there was room for.
int64_t add(uint32_t& held, int64_t amount, uint32_t most) {
  const int64_t before = held;
  // A store that is over its end already stays so: with 120 held of 100, 10 more leaves 120 and
  // gives back 0, instead of taking 20 away.
  held = static_cast<uint32_t>(std::clamp(before + amount, int64_t{0}, int64_t{std::max(held, most)}));
  return held - before;
}
}  // namespace

Lord::Lord() {
  record.lev = 1;
  record.honorMax = 1000000;
  record.gold = 2000;
  record.coin = record.food = 6000;
  record.troops = 3000;
  record.will = 10;
  record.fToken = record.jToken = record.cToken = 5;
}

// `keep` must be declared before `lord`, and `lord` before `record`, as each is made from the one
// before. The given id replaces one that came with the Keep.
Player::Player(Realm& realm, uint32_t id, Keep kept)
    : realm(realm), keep(std::move(kept)), lord(state<Lord>()), record(lord.record) {
  record.player.id = id;
}

Refusal Player::pay(std::initializer_list<Cost> costs) {
  // A copy, so that a cost he can't meet leaves the record as it was. Of 100 gold, costs of 30 and
  // 80 fail at the second, with 70 left in the copy.
  U10000 left = record;
  for (const auto& [type, amount] : costs) {
    uint32_t& held = left.*resource(type).held;
    if (held < amount) return StringTool::changeTxt("您的{0}不足", GoodsType::getRewardName(type));
    held -= static_cast<uint32_t>(amount);
  }
  // Before the record is replaced, as it needs the gold from before.
  state<Spending>().diamonds += record.gold - left.gold;
  record = left;
  return {};
}

int64_t Player::gain(Cost what) {
  const Resource& of = resource(what.type);
  return add(record.*of.held, what.amount, of.most ? record.*of.most : UINT32_MAX);
}

int64_t Player::reward(Cost what) { return add(record.*resource(what.type).held, what.amount, UINT32_MAX); }

void Player::own(uint32_t amount) {
  for (const Resource& of : resources) record.*of.held = of.most ? std::min(amount, record.*of.most) : amount;
}

void Player::heap(uint32_t amount) {
  for (const Resource& of : resources) record.*of.held = amount;
}

void Player::enter(GameLink& at) {
  at.leave();
  if (link) link->close(1, "主公，您的账号已在别处登录！");
  link = &at;
  at.player = this;
  // After `link` is set, so that features can already send to him.
  bring(Moment::entering, *this);
  told_ = record;  // he asks for the whole of it next
}

void Player::tellChanges() {
  // The level goes first: what features change on `Moment::raised` still goes out with the
  // messages below. Without a link nothing is sent, but the moment comes all the same.
  if (record.lev != told_.lev) {
    U10001 level;
    level.lev = record.lev;
    send(level);
    bring(Moment::raised, *this);
  }
  if (record.fight != told_.fight) {
    U10003 power;
    power.fight = record.fight;
    send(power);
  }
  U10002 now;
  bool changed = false;
  const auto take = [&](Held held, uint32_t U10002::* told) {
    now.*told = record.*held;
    // One difference is enough to send them all.
    changed |= record.*held != told_.*held;
  };
  for (const Resource& of : resources) take(of.held, of.told);
  for (const auto& [held, told] : figures) take(held, told);
  if (changed) send(now);
  told_ = record;
}

}  // namespace standin
