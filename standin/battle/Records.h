#pragma once
#include "game/protocol/BattleEnd.h"
#include "game/protocol/BattleStart.h"
#include "game/protocol/Player.h"
#include "standin/battle/Battle.h"

namespace standin {

// A battle that was fought, as the client was told of it.
struct BattleRecord {
  U10510 header;
  U10511 lineUp;
  std::vector<std::vector<std::string>> batches;  // frames that are played together
  U10530 result, defence;  // how the attacker has fared, and how the defender
  uint32_t id = 0;
  ServerTime when;
  bool defended = false;  // the player was attacked
  U10546Attacker raider = {};  // or whom he challenged on the rank ladder
  uint32_t rank = 0;           // his own there, afterwards
  BattleArmy raiders = {};
  bool avenged = false;
};

void keepRecord(Player& player, BattleRecord record);  // the latest of them
BattleRecord* findRecord(Player& player, uint32_t id);
BattleRecord& lastRecord(Player& player);  // there must be one
U10546Attacker onReports(Player& lord);    // as they name him
void countBattles(Player& player, U10020& card);  // how many, and how many won
void tellReports(Player& player, uint32_t type);
BattleRecord fightOut(BattleOrder order);  // while nobody looks on

// A replay goes the same road as a battle, but its result comes before its last batch.
void beginReplay(Player& player);
void goOnWithReplay(Player& player, uint32_t playIdx);

}  // namespace standin
