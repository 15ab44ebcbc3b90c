#pragma once
#include "game/tables/Table.h"
#include "game/tables/Texts.h"

// What it costs and yields to make, raise and give away cards, equipment and troops.

namespace GoodsRule {  // highest levels
inline constexpr int HERO_ADVANCE_MAX = 10, HERO_UPSTAR_MAX = 10, HERO_LEV_MAX = 150;
inline constexpr int EQUIP_REFINE_MAX = 15, EQUIP_LEV_MAX = 150;
}  // namespace GoodsRule

struct CardCombineRow {
  int32_t index = 0;  // the recipe, as the request names it
  int32_t baseId = 0, lev = 0, soulBaseId = 0, num = 0;
  void wire(auto& io) { io.i32(index, baseId, lev, soulBaseId, num); }
};
extern Table<&CardCombineRow::soulBaseId> cardCombine;

// A hero's advances, up to the highest.
struct CardAdvanceRow {
  int32_t quality = 0, lev = 0;
  int32_t food = 0, coin = 0, jtoken = 0;  // for the next one; jtoken: tokens
  int32_t saleJtoken = 0;                  // tokens for giving the hero away
  IdText skillAppend;                      // skills that he has from this one on
  void wire(auto& io) { io.i32(quality, lev, food, coin, jtoken, saleJtoken).str(skillAppend); }
};
extern Table<&CardAdvanceRow::quality, &CardAdvanceRow::lev> cardAdvance;

struct CardSaleRow {
  int32_t quality = 0, lev = 0, coin = 0;
  void wire(auto& io) { io.i32(quality, lev, coin); }
};
extern Table<&CardSaleRow::quality, &CardSaleRow::lev> cardSale;

struct CardUpRow {
  int32_t quality = 0, lev = 0;
  int32_t exp = 0, coin = 0;  // to the next level
  int32_t beEatExp = 0;       // what such a hero gives to the one who devours him
  void wire(auto& io) { io.i32(quality, lev, exp, coin, beEatExp); }
};
extern Table<&CardUpRow::quality, &CardUpRow::lev> cardUp;

struct CardUpstarRow {
  int32_t quality = 0, starNum = 0;
  int32_t lev = 0, expendCard = 0, expendStone = 0;  // for the next star: his level, copies of him, soul stones
  void wire(auto& io) { io.i32(quality, starNum, lev, expendCard, expendStone); }
};
extern Table<&CardUpstarRow::quality, &CardUpstarRow::starNum> cardUpstar;

struct EquipUpRow {
  int32_t type = 0, quality = 0, lev = 0;
  int32_t buildLevNeed = 0, needCoin = 0;  // the forge's level and silver for the next level
  void wire(auto& io) { io.i32(type, quality, lev, buildLevNeed, needCoin); }
};
extern Table<&EquipUpRow::type, &EquipUpRow::quality, &EquipUpRow::lev> equipUp;

struct EquipReRow {
  int32_t type = 0, quality = 0, reLev = 0;
  int32_t needCoin = 0, needEquipNum = 0, percent = 0;  // percent: the chance of success
  void wire(auto& io) { io.i32(type, quality, reLev, needCoin, needEquipNum, percent); }
};
extern Table<&EquipReRow::type, &EquipReRow::quality, &EquipReRow::reLev> equipRe;

struct EquipUpGemRow {
  int32_t type = 0, quality = 0, level = 0;
  int32_t expNeed = 0, soulExp = 0;  // for the treasure's next level; for whoever swallows it
  void wire(auto& io) { io.i32(type, quality, level, expNeed, soulExp); }
};
extern Table<&EquipUpGemRow::type, &EquipUpGemRow::quality, &EquipUpGemRow::level> equipUpGem;

struct PolishDataConfig {
  int32_t idx = 0;  // the way of polishing, 1 to 3
  int32_t pStone = 0, coin = 0, gold = 0;
  void wire(auto& io) { io.i32(idx, pStone, coin, gold); }
};
extern Table<&PolishDataConfig::idx> polishData;

struct PolishStarConfig {
  int32_t type = 0, quality = 0;
  int32_t max_point = 0;  // the highest score, in the rows of type 1
  void wire(auto& io) { io.i32(type, quality, max_point); }
};
extern Table<&PolishStarConfig::quality, &PolishStarConfig::type> polishStars;

struct EquipCombineRow {
  int32_t index = 0;  // the recipe, as the request names it
  int32_t eqm_id = 0, eqm_lev = 0, chip_id = 0, num = 0;
  void wire(auto& io) { io.i32(index, eqm_id, eqm_lev, chip_id, num); }
};
extern Table<&EquipCombineRow::chip_id> equipCombine;

// Treasures are made of different chips, one of each.
struct EquipCombineGemRow {
  int32_t index = 0, type = 0, eqmid = 0;
  IdText chipList;
  void wire(auto& io) { io.i32(index, type, eqmid).str(chipList); }
};
extern Table<&EquipCombineGemRow::eqmid> equipCombineGem;

struct EquipSaleRow {
  int32_t type = 0, quality = 0, lev = 0;
  int32_t saleCoin = 0, salePstone = 0;
  void wire(auto& io) { io.i32(type, quality, lev, saleCoin, salePstone); }
};
extern Table<&EquipSaleRow::type, &EquipSaleRow::quality, &EquipSaleRow::lev> equipSale;

// What a hero's troops may rise to.
struct TroopAdvanceRow {
  int32_t troopType = 0, advanceType = 0;  // from, to
  int32_t needLev = 0, needCoin = 0, needFood = 0, needJToken = 0;
  std::string content;
  void wire(auto& io) { io.i32(troopType, advanceType, needLev, needCoin, needFood, needJToken).str(content); }
};
extern Table<&TroopAdvanceRow::advanceType> troopAdvance;

struct TroopUpRow {
  int32_t type = 0, lev = 0;  // no row: the highest level
  int32_t needBuildLev = 0, needTime = 0, needFood = 0;
  void wire(auto& io) { io.i32(type, lev, needBuildLev, needTime, needFood); }
};
extern Table<&TroopUpRow::type, &TroopUpRow::lev> troopUp;

struct AttrTechRow {
  int32_t type = 0, lev = 0;
  int32_t hp = 0, attack = 0, defense = 0, critpoint = 0, blockpoint = 0;
  void wire(auto& io) { io.i32(type, lev, hp, attack, defense, critpoint, blockpoint); }
};
extern Table<&AttrTechRow::type, &AttrTechRow::lev> attrTech;

struct LevupRoleRow {
  int32_t lev = 0, exp = 0;
  void wire(auto& io) { io.i32(lev, exp); }
};
extern Table<&LevupRoleRow::lev> levupRole;
