#pragma once
#include "features/battle/BattleArmyDataManager.h"
#include "features/battle/BattleDataManager.h"
#include "features/battle/BattleKinds.h"
#include "features/battle/embattle/EmbattleDataManager.h"
#include "game/window/Request.h"

namespace WorldBossMsg {
inline constexpr Msg<> WORLD_BOSS_END_STOP{"WorldBossMsgworld_boss_end_stop"};  // a battle begins: an open boss window rests
}

// Battles: the server fights them, the client plays them back. Every mode of the game starts its own here and ends in a result.
struct BattleFacade {
  static void init();
  static inline BattleDataManager dataManager;
  static inline BattleArmyDataManager armyData;
  static inline EmbattleDataManager embattle;

  // `back` is the window that shows once the battle is left, when it isn't that of its kind.
  static void attackStage(int stageId, const std::string& back = {});
  static void plunder(const PlayerId& rival);
  static void replay(int logId, const std::string& back = {});
  static void avenge(const PlayerId& raider, int logId, const std::string& back = {});
  static std::string begun();  // a header has come; returns where its battle leads back to

  // Who tries again has left the lost battle for it: where that leads back to shows if the new one doesn't begin.
  static void leftFor(const std::string& back);
  static void notBegun();

  static void lineUp(const std::vector<P10511List>& list);  // empty: as the server has it
  static Request<P10544, U10544> ready;                     // for a replay
  static Request<P10518, U10518> skip;
  static void answered();  // nobody waits for anything within the battle
};

namespace BattleUtils {
inline constexpr int attackFood = 250, PVEAttackFood = 250;  // what an attack costs

// Whether the army's troops are there; else the player is offered what helps. `window` is the one that starts the battle.
bool getByBarrackNum(const std::string& window);
bool getByBarrackFill(const std::string& window);  // full barracks will do for a larger army
bool barrackNumIfEnough();

bool isRestrain(int attackId, int targetId);  // one unit's troops beat the other's
void battleEnd();                             // nothing of it loads, waits or plays any more; its window stays beneath the result
void endReplay();                             // at its last blow, or when the player has seen enough
void showResult(const std::string& window);   // over the field; without that window the battle is left
void exitBattleScene();                       // the window has closed
void leave();                                 // the battle, whether it goes on or its result shows
void goBack();                                // leaves it for the window that it was started from
}  // namespace BattleUtils
