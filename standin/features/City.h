#pragma once
#include "game/protocol/Building.h"
#include "standin/Player.h"

namespace standin {

struct Building {
  int32_t id = 0, lev = 0;  // BuildId
  uint32_t store = 0;       // what was there to harvest at that time; it has grown since
  ServerTime since;
  void wire(auto& io) { io.i32(id, lev).u32(store, since); }
};

// The player's buildings and build queues. The city hall's level is the lord's own.
struct City {
  static constexpr const char* part = "city";
  std::vector<Building> buildings;
  std::vector<WorkQueue> queues;
  int32_t toldVipLev;  // with what the farm and the market hold

  explicit City(Player& owner);
  Building* find(int id);
  void wire(auto& io) { io.list(buildings, queues); }
};

int buildingLevel(Player& player, int id);
uint32_t capacity(const Player& player, int32_t volume);  // the VIP level makes every store larger
uint32_t stock(Player& player, const Building& building);
void settle(Player& player, Building& building);  // its stock so far, before it grows in another way
void tellBuilding(Player& player, const Building& building);
void tellQueues(Player& player);

}  // namespace standin
