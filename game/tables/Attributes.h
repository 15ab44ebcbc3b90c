#pragma once
#include <array>

#include "game/tables/Table.h"

// The five attributes of a hero or a piece of equipment.
struct GoodsAttrVo {
  int32_t hpMax = 0, atk = 0, def = 0, critpoint = 0, blockpoint = 0;
  void wire(auto& io) { io.i32(hpMax, atk, def, critpoint, blockpoint); }
  bool operator==(const GoodsAttrVo&) const = default;

  using Member = int32_t GoodsAttrVo::*;
  static const std::array<Member, 5> all;

  static constexpr double worth[] = {1, 1.96, 1.5, 2.1, 2.1};  // of a point of each
  // The combat power of who has them. Summed in this order: another one differs in the last bit.
  double fight() const { return (hpMax + def * worth[2] + atk * worth[1] + critpoint * worth[3] + blockpoint * worth[4]) / 5; }
};
inline constexpr std::array<GoodsAttrVo::Member, 5> GoodsAttrVo::all{&GoodsAttrVo::hpMax, &GoodsAttrVo::atk, &GoodsAttrVo::def,
                                                                     &GoodsAttrVo::critpoint, &GoodsAttrVo::blockpoint};

// Factors in hundredths; those of a missing row change nothing.
struct Factors : GoodsAttrVo {
  Factors() : GoodsAttrVo{100, 100, 100, 100, 100} {}
  // Not divided by 100: that differs in the last bit, and what is computed with it is floored.
  double of(Member attribute) const { return this->*attribute * 0.01; }
};

// Points by level, troop type and so on, from which attributes are computed.
struct AttrLevRow {
  int32_t index = 0;
  GoodsAttrVo points;
  void wire(auto& io) { points.wire(io.i32(index)); }
};
extern Table<&AttrLevRow::index> attrLev;

struct AttrTroopRow {
  int32_t troop = 0;
  Factors factors;
  void wire(auto& io) { factors.wire(io.i32(troop)); }
};
extern Table<&AttrTroopRow::troop> attrTroop;

struct AttrQualityRow {
  int32_t quality = 0;
  Factors factors;
  void wire(auto& io) { factors.wire(io.i32(quality)); }
};
extern Table<&AttrQualityRow::quality> attrQuality;

struct AttrReviseRow {
  int32_t index = 0, lv = 0;  // a hero's base id and level
  GoodsAttrVo points;
  void wire(auto& io) { points.wire(io.i32(index, lv)); }
};
extern Table<&AttrReviseRow::index, &AttrReviseRow::lv> attrRevise;

struct AttrAdvanceRow {
  int32_t lev = 0;
  GoodsAttrVo points;
  void wire(auto& io) { points.wire(io.i32(lev)); }
};
extern Table<&AttrAdvanceRow::lev> attrAdvance;

struct AttrUpstarRow {
  int32_t starNum = 0;
  GoodsAttrVo points;
  void wire(auto& io) { points.wire(io.i32(starNum)); }
};
extern Table<&AttrUpstarRow::starNum> attrUpstar;

struct AttrEquipLevRow {
  int32_t index = 0;
  GoodsAttrVo points;
  void wire(auto& io) { points.wire(io.i32(index)); }
};
extern Table<&AttrEquipLevRow::index> attrEquipLev;

struct AttrEquipReRow {
  int32_t type = 0, quality = 0, lev = 0;
  GoodsAttrVo points;
  void wire(auto& io) { points.wire(io.i32(type, quality, lev)); }
};
extern Table<&AttrEquipReRow::type, &AttrEquipReRow::quality, &AttrEquipReRow::lev> attrEquipRe;

struct AttrEquipRow {
  int32_t type = 0;
  Factors factors;
  void wire(auto& io) { factors.wire(io.i32(type)); }
};
extern Table<&AttrEquipRow::type> attrEquip;
