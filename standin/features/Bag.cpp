/*
 * Holds a player's items in four packages, fills them for a new player and tells the client what
 * changes. Heroes and equipment are single items with an id each, while souls and chips lie in
 * piles with a number. The Bag itself sends nothing: the free functions alter it first and then
 * send the difference through push(), which also renews the army where that may matter. Code that
 * edits an Item in place has to call changeItem() afterwards.
 */
#include "standin/features/Bag.h"

#include "game/tables/Goods.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/features/Army.h"
#include "standin/features/Mail.h"

namespace standin {
namespace {
constexpr int lordCards[] = {19100, 19200};  // a man's and a woman's

// For a new player: the first so many kinds of a type and quality in the item table.
struct Gift {
  // kinds limits how many different ones are given, count is the number of each: {SOUL, 4, 2, 6}
  // means six of each of the first two souls of quality 4.
  int type, quality, kinds;
  uint32_t count = 1;
};
constexpr Gift gifts[] = {
    {ItemType::HERO, 4, 1},     {ItemType::HERO, 3, 2},     {ItemType::HERO, 2, 3},         {ItemType::SOUL, 4, 2, 6},
    {ItemType::SOUL, 3, 1, 20}, {ItemType::WEAPON, 3, 1},   {ItemType::WEAPON, 2, 2},       {ItemType::ARMOR, 2, 2},
    {ItemType::RIDE, 2, 1},     {ItemType::CHIP, 3, 2, 12}, {ItemType::TREASURECHIP, 3, 2},
};

Package packageOf(const BaseGoodsItem& kind) {
  // The tests lean on the order of the ItemType numbers: the lord's type falls under heroes, and
  // SOUL has to be picked out before the comparison with CHIP.
  if (kind.goodsType <= ItemType::HERO) return Package::heroes;
  if (kind.goodsType == ItemType::SOUL) return Package::souls;
  return kind.goodsType < ItemType::CHIP ? Package::equipment : Package::chips;
}
bool pilesUp(Package package) { return package == Package::souls || package == Package::chips; }

// 10101 to 10103 differ in the name of their one list.
template <class Message, class Group>
void push(Player& player, std::vector<Group> Message::* list, Package package, decltype(Group::items) items) {
  Message message;
  (message.*list).push_back({static_cast<uint32_t>(package), std::move(items)});
  player.send(message);
  // Reads the bag again to work out the army, so the change must be in the bag before push() is
  // called.
  if (!pilesUp(package)) renewArmy(player);
}

// The lord's own card shows who he is.
Item& portrayLord(Player& player) {
  // Relies on the lord's card staying first among the heroes, where Bag() puts it.
  Item& card = player.state<Bag>().items(Package::heroes).front();
  // The look is set only when the names differ, as for a new lord. Portrait 2 picks the second
  // card, any other the first.
  if (card.name != player.record.name) card.baseId = lordCards[player.record.portrait == 2];
  card.name = player.record.name;
  card.lev = std::max(card.lev, player.record.lev);  // he may devour heroes too
  return card;
}
}  // namespace

void features::bag() {
  on<P10100>([](Player& player) { player.send(player.state<Bag>().all()); });
  on<P10114>([](Player& player) { player.send(player.state<Bag>().book()); });
  // On entering the card is only put right in the bag; when the lord is raised the client is told
  // as well.
  at(Moment::entering, [](Player& player) { portrayLord(player); });
  at(Moment::raised, [](Player& player) { changeItem(player, Package::heroes, portrayLord(player)); });
  command("item", "BASEID [N]: into the bag; a negative N takes away", [](Player& player, std::istream& words) -> std::string {
    int baseId = 0, count = 1;
    words >> baseId >> count;
    count = std::clamp(count, -999, 999);
    if (count < 0) return removeItem(player, baseId, -count), "taken";
    return addItem(player, baseId, count) ? "given" : "no such item";
  });
}

Bag::Bag() {
  for (uint32_t package = 1; package <= 4; ++package) all_.packages.push_back({package, {}});
  for (uint32_t type = 1; type <= 2; ++type) book_.list.push_back({type, {}});
  // Put in before the gifts, so that he is the first of the heroes.
  put(goodsData.row(lordCards[0]), 1);
  for (const Gift& gift : gifts) {
    int kinds = 0;
    for (const BaseGoodsItem& kind : goodsData.rows()) {
      // The counter moves only when type and quality fit, so it counts fitting kinds and not rows;
      // the order of the table decides which are given.
      if (kind.goodsType == gift.type && kind.quality == gift.quality && kinds++ < gift.kinds) put(kind, gift.count), learn(kind);
    }
  }
}

Item* Bag::find(Package package, uint32_t id) {
  const auto found = std::ranges::find(items(package), id, &Item::id);
  // Points into the package's vector: adding or removing items there can make it invalid.
  return found == items(package).end() ? nullptr : &*found;
}

std::vector<Item> Bag::put(const BaseGoodsItem& kind, uint32_t count, uint32_t lev) {
  const Package package = packageOf(kind);
  Item item;
  item.baseId = kind.baseId;
  item.name = kind.name;
  item.quality = kind.quality;
  item.lev = lev;
  item.num = pilesUp(package) ? count : 1;
  // Six souls become one item with num 6, two swords become two items with num 1.
  std::vector<Item> added(pilesUp(package) ? 1 : count, item);
  // One counter serves all packages. The returned copies carry the new ids, so they can be sent as
  // they are.
  for (Item& one : added) one.id = ++lastId_;
  items(package).insert(items(package).end(), added.begin(), added.end());
  return added;
}

bool Bag::learn(const BaseGoodsItem& kind) {
  const Package package = packageOf(kind);
  if (pilesUp(package) || kind.goodsType == ItemType::PLAYER) return false;
  // The book's first list is for heroes, its second for equipment. Piles and the lord were turned
  // away above.
  auto& known = book_.list[package == Package::equipment].cardbookList;
  const auto id = static_cast<uint32_t>(kind.baseId);
  if (std::ranges::find(known, id, &U10114CardbookList::id) != known.end()) return false;
  known.push_back({id});
  return true;
}

bool addItem(Player& player, int baseId, uint32_t count, uint32_t lev) {
  const BaseGoodsItem* kind = goodsData.find(baseId);
  if (!kind) return false;
  Bag& bag = player.state<Bag>();
  const Package package = packageOf(*kind);
  const auto pile = std::ranges::find(bag.items(package), static_cast<uint32_t>(baseId), &Item::baseId);
  // A second hero of the same kind doesn't join the first: only souls and chips look for a pile.
  if (pilesUp(package) && pile != bag.items(package).end()) {
    // Stops at 65535: 65530 and 10 more make 65535, and the rest is lost.
    pile->num = std::min(pile->num + count, uint32_t{UINT16_MAX});
    changeItem(player, package, *pile);
  } else {
    push(player, &U10101::addList, package, bag.put(*kind, count, std::max(1u, lev)));
  }
  // The book is sent again only when the kind was new to it.
  if (bag.learn(*kind)) player.send(bag.book());
  return true;
}

Refusal lacksRoom(Player& player) {
  constexpr size_t mostHeroes = 150;
  // The lord's own card counts towards the limit; lords whom nobody plays have none.
  const bool full = player.isPlayed() && player.state<Bag>().items(Package::heroes).size() >= mostHeroes;
  return full ? "武将府已满，请先清理武将！" : "";
}

Refusal lacksRoom(Player& player, const std::vector<RewardTuple>& rewards) {
  const bool any = std::ranges::any_of(rewards, [](const RewardTuple& reward) {
    const BaseGoodsItem* kind = reward.type == GoodsType::ITEM ? goodsData.find(static_cast<int>(reward.val1)) : nullptr;
    return kind && packageOf(*kind) == Package::heroes;
  });
  return any ? lacksRoom(player) : "";
}

void receive(Player& player, const std::vector<RewardTuple>& rewards, int64_t (Player::*take)(Cost)) {
  // For an item val1 is the kind, val2 the level and val3 the number, with 0 taken as one;
  // otherwise val1 is the amount and the caller's take books it. Room is looked at anew for each
  // reward, since the one before may have filled it.
  for (const RewardTuple& reward : rewards) {
    if (reward.type != GoodsType::ITEM) (player.*take)({static_cast<int>(reward.type), reward.val1});
    else if (lacksRoom(player, {reward}))
      deliver(player, "武将府已满", "有武将前来投奔，无处安顿。请主公清理武将府后，再来迎接。", {reward});
    else addItem(player, static_cast<int>(reward.val1), std::max(1u, reward.val3), reward.val2);
  }
}

void removeItem(Player& player, int baseId, uint32_t count) {
  const BaseGoodsItem* kind = goodsData.find(baseId);
  if (!kind || kind->goodsType == ItemType::PLAYER) return;  // he can't lose himself
  const Package package = packageOf(*kind);
  std::vector<Item>& items = player.state<Bag>().items(package);
  std::vector<U10102Items> removed;
  for (Item& item : items) {
    if (!count || item.baseId != static_cast<uint32_t>(baseId)) continue;
    // Takes from item after item until count is used up: 3 from a pile of 5 leave 2. If there is
    // less than asked for, all of it goes without complaint.
    const uint32_t taken = std::min(count, item.num);
    count -= taken;
    item.num -= taken;
    item.num ? changeItem(player, package, item) : removed.push_back({item.id});
  }
  // Emptied items are erased only now, because doing so inside the loop would upset it, and before
  // the push, which may work out the army from the bag.
  std::erase_if(items, [](const Item& item) { return !item.num; });
  if (!removed.empty()) push(player, &U10102::delList, package, std::move(removed));
}

bool assemble(Player& player, int part, int count, int whole) {
  const BaseGoodsItem* kind = goodsData.find(part);
  const auto suffices = [&](const Item& pile) {
    return static_cast<int>(pile.baseId) == part && static_cast<int>(pile.num) >= count;
  };
  // Both kinds must exist before anything is taken, or the parts would be lost for nothing. One
  // single pile has to hold the full count.
  if (!kind || !goodsData.find(whole)) return false;
  if (std::ranges::none_of(player.state<Bag>().items(packageOf(*kind)), suffices)) return false;
  removeItem(player, part, static_cast<uint32_t>(count));
  return addItem(player, whole);
}

void dropItem(Player& player, Package package, uint32_t id) { dropItems(player, package, {id}); }

void dropItems(Player& player, Package package, const std::vector<uint32_t>& ids) {
  std::vector<U10102Items> dropped;
  for (const uint32_t id : ids) dropped.push_back({id});
  // Unlike removeItem() this goes by id and drops the whole item, whatever its number.
  std::erase_if(player.state<Bag>().items(package),
                [&](const Item& item) { return std::ranges::find(ids, item.id) != ids.end(); });
  push(player, &U10102::delList, package, std::move(dropped));
}

// Sends the item but doesn't store it: the caller has already changed the one in the bag.
void changeItem(Player& player, Package package, const Item& item) { push(player, &U10103::upList, package, {item}); }

}  // namespace standin
