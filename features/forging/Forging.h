#pragma once
#include <set>
#include <string>
#include <vector>

#include "game/core/GameDataManager.h"
#include "game/goods/GoodsItemVo.h"

struct EquipCombineRow;

// The armoury's tabs, and to which of them a kind of item belongs.
namespace ForgingTabType {
enum { NONE = -1, EQUIP, TREASURES, CHIP, BOOK, REFINING, REBORN };
int getBelongByEquip(int goodsType);
}  // namespace ForgingTabType

namespace ForgingEquipType {
enum { ALLEQUIP = -1, EQUIP, TREASURES };
}

// A piece of equipment in a list. It keeps nothing of its own: what it answers is true when it is asked.
struct ForgingEquipVo {
  Ref<GoodsItemVo> equipVo;  // none: an empty place that fills the list up
  bool bookShow = false;     // in the codex: the player has had it

  int32_t id() const { return equipVo ? equipVo->id : 0; }
  std::string attr() const;            // a line for each attribute that it gives
  Ref<GoodsItemVo> dressHero() const;  // the hero of the army who wears it
  std::string whoDress() const;        // "已被“关羽”装备"
  int isDress(int32_t heroId) const;   // 2 worn by that hero, 1 by another one, 0 free

  int sellPrice() const;                     // silver for smelting it
  int sellAppend() const;                    // and polishing essence
  const EquipCombineRow* combineVo() const;  // what a chip is a part of; null when of nothing
};

// What the player owns in equipment, the best first. Each list is made from the bag when it is asked for, so nothing has to be
// done when that changes; who needs one several times keeps it.
class ForgingDataManager : public DataManager<ForgingDataManager> {
 public:
  using List = std::vector<ForgingEquipVo>;
  static constexpr size_t shown = 4;  // so many entries at least, if need be empty ones, have these two:
  List equipList() const;
  List treasuresList() const;
  List equipChipList() const;
  List getEquipListByType(int equipType, bool isFiltration = false) const;  // isFiltration: only what nobody wears
  List getAllEquipList(int type, bool isFiltration = true) const;           // ForgingEquipType, without empty entries
  ForgingEquipVo getForgingEquipVo(int32_t id) const;

  List getBookListByGoodType(int goodsType) const;  // every piece there is
  int openNum() const;                              // so many kinds the player has had,
  int totalNum() const;                             // and so many there are

  int currentInTabIndex = ForgingTabType::EQUIP;
  std::set<int32_t> needRefiningList;  // the pieces that are to be smelted
  int32_t targetRebornVo = 0;          // the piece that is to begin anew
};

struct ForgingFacade {
  static void init();
  static inline ForgingDataManager dataManager;
};
