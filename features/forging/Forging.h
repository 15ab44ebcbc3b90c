#pragma once
#include <string>
#include <vector>

#include "game/goods/GoodsItemVo.h"

// The armoury's tabs, and to which of them a kind of item belongs.
namespace ForgingTabType {
enum { NONE = -1, EQUIP, TREASURES, CHIP, BOOK, REFINING, REBORN };
int getBelongByEquip(int goodsType);
}  // namespace ForgingTabType

// A piece of equipment in a list. It keeps nothing of its own: what it answers is true when it is asked.
struct ForgingEquipVo {
  Ref<GoodsItemVo> equipVo;  // none: an empty place that fills the list up

  std::string attr() const;             // a line for each attribute that it gives
  Ref<GoodsItemVo> dressHero() const;   // the hero of the army who wears it
  std::string whoDress() const;         // "已被“关羽”装备"
  int isDress(int32_t heroId) const;    // 2 worn by that hero, 1 by another one, 0 free
  int sortNum() const;                  // what is worn first, then by quality and levels
};

// What the player owns in equipment, the best first.
struct ForgingDataManager {
  std::vector<ForgingEquipVo> getEquipListByType(int equipType, bool isFiltration = false) const;  // only what nobody wears
};

struct ForgingFacade {
  static void init();
  static inline ForgingDataManager dataManager;
};
