#pragma once
#include "game/protocol/Bag.h"
#include "game/tables/Goods.h"
#include "game/tables/Texts.h"
#include "standin/Player.h"

namespace standin {

enum class Package : uint32_t { heroes = 1, souls, equipment, chips };
using Item = U10100Items;
inline const BaseGoodsItem& kindOf(const Item& item) { return goodsData.row(static_cast<int>(item.baseId)); }

// What a player owns in cards, souls, equipment and chips.
class Bag {
 public:
  static constexpr const char* part = "bag";
  Bag();  // what a new player begins with; the lord's own card comes first

  const U10100& all() const { return all_; }
  const U10114& book() const { return book_; }  // every kind ever owned
  std::vector<Item>& items(Package package) { return all_.packages[static_cast<size_t>(package) - 1].items; }
  Item* find(Package package, uint32_t id);
  // Souls and chips in one pile, others one by one.
  std::vector<Item> put(const BaseGoodsItem& kind, uint32_t count, uint32_t lev = 1);
  bool learn(const BaseGoodsItem& kind);  // into the book; false when nothing changes there

  void wire(auto& io) {
    all_.wire(io);
    book_.wire(io);
    io.u32(lastId_);
  }

 private:
  U10100 all_;
  U10114 book_;
  uint32_t lastId_ = 0;
};

// These change the bag and tell the client.
bool addItem(Player& player, int baseId, uint32_t count = 1, uint32_t lev = 1);  // false when there is no such item
// Items and all else. Heroes for whom the mansion has no room come by letter; what the stores have no room for is lost, unless
// nobody could have told the player before.
void receive(Player& player, const std::vector<RewardTuple>& rewards, int64_t (Player::*take)(Cost) = &Player::gain);
Refusal lacksRoom(Player& player, const std::vector<RewardTuple>& rewards);  // for heroes among them
Refusal lacksRoom(Player& player);                                           // for any hero
void removeItem(Player& player, int baseId, uint32_t count = 1);             // as many as there are
bool assemble(Player& player, int part, int count, int whole);  // false, and nothing changes, when the parts don't suffice
void dropItem(Player& player, Package package, uint32_t id);
void dropItems(Player& player, Package package, const std::vector<uint32_t>& ids);
void changeItem(Player& player, Package package, const Item& item);

}  // namespace standin
