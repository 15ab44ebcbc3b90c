#pragma once
#include <array>
#include <optional>
#include <string>

#include "game/goods/GoodsItemVo.h"
#include "game/protocol/Army.h"
#include "game/tables/TypeCodes.h"

// The six places for a hero's equipment, in the order in which every screen shows them.
namespace MilitaryEquipType {
inline constexpr std::array<int, 6> all{ItemType::WEAPON, ItemType::ARMOR, ItemType::RIDE,
                                        ItemType::ARTS,   ItemType::BOOK,  ItemType::TREASURE};
int getTipsByIndex(int type);  // the player's level that opens it, 0 when it always is
}  // namespace MilitaryEquipType

// What the player could do about a place.
enum class MilitaryEquipShowType { NONE, DRESS, COMBINE, BETTER };

struct MilitaryEquipVo {
  int type = 0;  // ItemType
  bool isOpen = false;
  int32_t id = 0;  // of what is worn there, 0 for nothing

  Ref<GoodsItemVo> equipVo() const;
  std::string character() const;  // what opens a closed one
  MilitaryEquipShowType addType() const;
};

// One place in the player's army.
struct MilitaryHeroVo {
  int idx = 0;                      // 0: nobody can be sent there
  std::optional<U11500Army> entry;  // none while the place is closed, and where nobody fights
  bool alliance = false;            // for a hero whom an ally lends
  bool isVice = false;              // leads to the deputies
  std::string character;            // what opens a closed one
  Ref<GoodsItemVo> helper;          // the ally's hero

  const U11500Army& army() const;  // a neutral one when there is none
  Ref<GoodsItemVo> goodsVo() const;
  bool isOpen() const { return entry.has_value(); }
  std::array<MilitaryEquipVo, 6> equipList() const;  // as MilitaryEquipType::all
};
inline auto identityOf(const MilitaryHeroVo& is) { return std::pair(is.idx, is.helper); }
