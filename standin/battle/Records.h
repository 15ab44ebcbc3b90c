#pragma once
#include "game/protocol/BattleEnd.h"
#include "game/protocol/BattleStart.h"
#include "game/protocol/Player.h"
#include "standin/battle/Battle.h"

namespace standin {

struct BattleFrame {
  std::string bytes;
  void wire(auto& io) { io.str(bytes); }
};
struct BattleBatch {  // what is played together
  std::vector<BattleFrame> frames;
  void wire(auto& io) { io.list(frames); }
};

// A battle that was fought, as the client was told of it.
struct BattleRecord {
  U10510 header;
  U10511 lineUp;
  std::vector<BattleBatch> batches;
  U10530 result, defence;  // how the attacker has fared, and how the defender
  uint32_t id = 0;
  ServerTime when;
  uint32_t defended = 0;       // 1: the player was attacked
  U10546Attacker raider = {};  // or whom he challenged on the rank ladder
  uint32_t rank = 0;           // his own there, afterwards
  BattleArmy raiders = {};
  uint32_t avenged = 0;  // 1: nobody avenges a raid twice
  void wire(auto& io) {
    io.part(header, lineUp).list(batches).part(result, defence).u32(id, when, defended);
    io.part(raider).u32(rank).part(raiders).u32(avenged);
  }
};

void keepRecord(Player& player, BattleRecord record);  // the latest of them
BattleRecord* findRecord(Player& player, uint32_t id);
BattleRecord& lastRecord(Player& player);         // there must be one
U10546Attacker onReports(Player& lord);           // as they name him
void countBattles(Player& player, U10020& card);  // how many, and how many won
void tellReports(Player& player, uint32_t type);
BattleRecord fightOut(BattleOrder order);  // while nobody looks on

// A replay goes the same road as a battle, but its result comes before its last batch.
void beginReplay(Player& player);
void goOnWithReplay(Player& player, uint32_t playIdx);

}  // namespace standin
