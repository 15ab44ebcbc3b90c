#pragma once
#include "game/goods/BagManager.h"

// Lists of owned cards and equipment, filtered and sorted by the choice that the player last made.
class SortManager {
 public:
  enum Order { LEV_HIGH, LEV_LOW, QUALITY_HIGH, QUALITY_LOW, ATK_HIGH, ATK_LOW, HP_HIGH, HP_LOW, ID, SOULS };
  static constexpr int CURRENT = -1;
  using List = std::vector<Ref<GoodsItemVo>>;

  int openState = 0;                                   // whose choice it is
  int index1 = 0, index2 = 0, index3 = 0, index4 = 0;  // order; quality, and troop or slot, 0 for all
  std::array<int, 6> restArr{};

  List getChooseHeroSortList(const GoodsStore& store, int order = CURRENT, int quality = CURRENT, int troop = CURRENT) const;
  List getHerosViewSortList(int order = CURRENT, int quality = CURRENT, int troop = CURRENT) const;
  List getEquipViewSortList(int order = CURRENT, int quality = CURRENT, int slot = CURRENT) const;  // slot: 1 weapon to 6 mount

 private:
  List choose(const GoodsStore& store, int order, int quality, auto passes) const;
};
inline SortManager sortManager;
