#pragma once
#include <functional>
#include <map>
#include <memory>

#include "game/goods/GoodsItemVo.h"
#include "game/protocol/BattleEnd.h"
#include "game/tables/BattleCodes.h"
#include "standin/Player.h"
#include "standin/battle/Fight.h"

namespace standin {

struct BattleArmy {
  std::string name, clanName;
  std::vector<U10510AtkUnits> units;  // with their places in the line-up; also buildings, which only stand there
  uint32_t troops() const;
  void wire(auto& io) { io.str(name, clanName).list(units); }
};

// What a mode of the game asks for.
struct BattleOrder {
  int type = 3;  // BattleType: it decides whether the player lines up first, and what he sees at the end
  uint32_t sceneId = 1, levelId = 0, seed = 1;
  BattleArmy attacker, defender;
  std::map<int, U10522> stories = {};                        // told before the round
  std::vector<WideRewardTuple> spoils = {};                  // fall onto the field with the last enemy
  std::function<void(Player&, U10530& result)> settle = {};  // gives what the player has won, and says so in the result
  std::function<void(Player&, const Fight&)> fought = {};    // before that: how everybody stands at its end
  uint32_t coin = 0;                                         // that he can win, as the line-up tells him
  int honorWin = 0, honorLose = 0;                           // and what he stakes
  std::function<void(Player&)> told = {};                    // once he has heard the result
  bool teachesFury = false;                                  // it waits while he lets his first fury skill go
};

// From the header to the result, or until the player logs off. A new battle takes the place of the one before.
void startBattle(Player& player, BattleOrder order);

// A hero of the player's, wounded as he may be.
U10510AtkUnits unitOf(const GoodsItemVo& hero, uint32_t id, int posIdx, uint32_t hpPer = 100);
// As he has lined it up for an attack, or on the other side for his city.
BattleArmy ownArmy(Player& player, uint32_t side = ATTACK_SIDE);
// Strength: what all together are worth.
BattleArmy enemyArmy(std::string name, const std::vector<const BaseGoodsItem*>& heroes, double strength, int level);
void fortify(BattleArmy& defenders);                  // by a watchtower behind them
void lead(BattleArmy& men, const std::string& boss);  // he stands where one sees him, and bears as much as all of them
BattleArmy onSide(uint32_t group, BattleArmy army);   // ATTACK_SIDE or DEFEND_SIDE
// Heroes of any kind, unless one of them is wanted to lead.
BattleArmy wildArmy(double strength, int count, uint32_t seed, int level, int leader = 0);

}  // namespace standin
