#pragma once
#include "game/goods/GoodsItemVo.h"
#include "game/protocol/Army.h"
#include "standin/features/Bag.h"

namespace standin {

// The places of a player's army, and of his deputies.
struct Army {
  static constexpr const char* part = "army";
  struct Place {
    uint32_t cardId = 0;  // 0: free
    int32_t cell = 0;     // of the defence
    std::vector<U10102Items> worn;
    void wire(auto& io) { io.u32(cardId).i8(cell).list(worn); }
  };
  std::vector<Place> places;
  std::vector<U10102Items> deputies{6};  // 0: free
  std::string told;                      // as the client last heard it

  explicit Army(Player& owner);  // the lord and as many heroes as there is room for at first
  bool serves(uint32_t cardId) const;
  bool wears(uint32_t equipId) const;
  void wire(auto& io) { io.list(places, deputies); }
};
size_t openPlaces(Player& player);
bool canWear(const Player& player, int type);  // an ItemType
GoodsItemVo itemVo(const Item& item);
GoodsItemVo mustered(Player& player, const Item& hero);  // as strong as he is with what he wears; the lord also with his stars

// How he has lined them up for an attack, those in the army in their order: so they stand next time.
void keepLineUp(Player& player, const std::vector<int32_t>& cells);

// Who stands in the army has changed, or what he is: works out the army's strength anew and tells the client.
void renewArmy(Player& player);
U11500 armyOf(Player& player);

}  // namespace standin
