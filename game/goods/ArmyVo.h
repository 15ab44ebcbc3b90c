#pragma once
#include <algorithm>
#include <optional>
#include <string>
#include <vector>

#include "game/protocol/BattlePlay.h"
#include "game/tables/Attributes.h"
#include "game/tables/Battle.h"
#include "game/tables/BattleCodes.h"
#include "runtime/core/Ref.h"

// One unit of a battle, from the line-up to the end: built from the first record that tells of it and merged with each later
// one. Line-up, sprite, action bar and damage counts hold the same object.
class ArmyVo : public Object {
 public:
  ArmyVo() = default;
  template <class Record>
  explicit ArmyVo(const Record& record) {
    concat(record);
  }

  int32_t id = 0, idx = 0, baseId = 0, level = 0, extLevel = 0, starLev = 0, subTroop = 0;
  int32_t belongType = 0, elementType = 0, boostType = 0;
  Amount maxHp = 0;
  int32_t atk = 0, def = 0, critpoint = 0, blockpoint = 0;
  uint32_t fury = 0, show = 0;
  int32_t posIdx = 0, defPos = 0;  // cells 1 to 12 of the line-up, and of the player's defence
  int32_t mapX = 0, mapY = 0;      // on the field
  int32_t cardId = 0;
  std::string name;
  bool isDead = false, isUnmove = false, isUnatk = false, isUnatked = false;
  std::optional<std::vector<U10521CBuffs>> cBuffs;  // unknown until the first attack has been played

  GoodsAttrVo attr() const { return {static_cast<int32_t>(std::min<Amount>(maxHp, INT32_MAX)), atk, def, critpoint, blockpoint}; }
  Amount curHp() const { return curHp_; }
  void changeHp(int32_t by) { curHp_ = std::min(curHp_ + by, maxHp); }
  void changeFury(int32_t by) { fury = static_cast<uint32_t>(std::clamp<int64_t>(int64_t{fury} + by, 0, UINT16_MAX)); }

  // Neutral rows when the tables don't know the unit.
  const UnitRow& petConfig() const { return unitData.row(baseId); }
  const AtkRow& atkConfig() const { return atkData.row(baseId, subTroop); }
  std::string assetsUrl() const;  // of its figures

  // Takes every field that the record has under a name of its own, whatever its value.
  template <class Record>
  void concat(const Record& record);

 private:
  Amount curHp_ = 0;
};

template <class Record>
void ArmyVo::concat(const Record& record) {
#define TAKE(own, theirs) \
  if constexpr (requires { record.theirs; }) own = static_cast<decltype(own)>(record.theirs)
  TAKE(id, id);
  TAKE(idx, idx);
  TAKE(baseId, baseId);
  TAKE(level, lev);
  TAKE(extLevel, extLev);
  TAKE(starLev, starLev);
  TAKE(subTroop, subTroop);
  TAKE(belongType, group);
  TAKE(elementType, type);
  TAKE(boostType, boostType);
  TAKE(fury, fury);
  TAKE(maxHp, hpMax);
  TAKE(curHp_, hp);
  TAKE(atk, atk);
  TAKE(def, def);
  TAKE(critpoint, critpoint);
  TAKE(blockpoint, blockpoint);
  TAKE(posIdx, posIdx);
  TAKE(defPos, defPos);
  TAKE(mapX, x);
  TAKE(mapY, y);
  TAKE(cardId, cardId);
  TAKE(show, show);
  TAKE(name, name);
  TAKE(isDead, isDie);
  TAKE(isUnmove, isUnmove);
  TAKE(isUnatk, isUnatk);
  TAKE(isUnatked, isUnatked);
  TAKE(cBuffs, cBuffs);
#undef TAKE
}
