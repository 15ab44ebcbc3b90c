#pragma once
#include <map>

#include "game/core/GameDataManager.h"
#include "game/goods/GoodsItemVo.h"

// One part of the bag: what the player owns, by the id that the server gave each piece.
class GoodsStore : public std::map<int32_t, Ref<GoodsItemVo>> {
 public:
  Ref<GoodsItemVo> get(int32_t id) const;
  Ref<GoodsItemVo> getByBaseId(int32_t baseId) const;  // the one owned longest
};

namespace PackageType {
inline constexpr int HERO = 1, SOUL = 2, EQUIP = 3, CHIP = 4;
}

struct BagManager : DataManager<BagManager> {
  GoodsStore heroDic;       // the lord's own card among them
  GoodsStore heroGhostDic;  // souls
  GoodsStore equipDic;
  GoodsStore equipChipDic;
  Ref<GoodsItemVo> playerItemVo;  // the lord's own card

  GoodsStore* package(uint32_t type);  // null for none of the four
  void cleanHeroAllDic();
};
inline BagManager bagManager;
