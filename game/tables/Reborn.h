#pragma once
#include "game/tables/Table.h"
#include "game/tables/Texts.h"

// What is given back when a hero card, a piece of equipment or a change of troops is undone.

struct RebornAdvanceRow {
  int32_t quality = 0, lev = 0, advance = 0;  // advance: tokens
  void wire(auto& io) { io.i32(quality, lev, advance); }
};
extern Table<&RebornAdvanceRow::quality, &RebornAdvanceRow::lev> rebornAdvance;

struct RebornStrengthRow {
  int32_t quality = 0, lev = 0, coin = 0;
  void wire(auto& io) { io.i32(quality, lev, coin); }
};
extern Table<&RebornStrengthRow::quality, &RebornStrengthRow::lev> rebornStrength;

struct RebornReEqmRow {
  int32_t quality = 0, lev = 0, coin = 0, equipNum = 0;  // equipNum: copies of the same piece
  void wire(auto& io) { io.i32(quality, lev, coin, equipNum); }
};
extern Table<&RebornReEqmRow::quality, &RebornReEqmRow::lev> rebornReEqm;

struct RebornCardRow {
  int32_t quality = 0, lev = 0, card5 = 0, card10 = 0, card15 = 0, card35 = 0;  // experience cards of these levels
  void wire(auto& io) { io.i32(quality, lev, card5, card10, card15, card35); }
  std::vector<RewardTuple> expCard() const;
};
extern Table<&RebornCardRow::quality, &RebornCardRow::lev> rebornCard;

struct RebornTreasureRow {
  int32_t quality = 0, lev = 0, treasure10 = 0, treasure35 = 0;  // experience treasures of these levels
  void wire(auto& io) { io.i32(quality, lev, treasure10, treasure35); }
  std::vector<RewardTuple> expEquip() const;
};
extern Table<&RebornTreasureRow::quality, &RebornTreasureRow::lev> rebornTreasure;

struct RebornTroopRow {
  int32_t troop = 0, advance = 0;  // advance: tokens
  void wire(auto& io) { io.i32(troop, advance); }
};
extern Table<&RebornTroopRow::troop> rebornTroop;

struct RebornUpstarRow {
  int32_t quality = 0, lev = 0, cardNum = 0, godSoul = 0;  // cardNum: copies of the same card
  void wire(auto& io) { io.i32(quality, lev, cardNum, godSoul); }
};
extern Table<&RebornUpstarRow::quality, &RebornUpstarRow::lev> rebornUpstar;
