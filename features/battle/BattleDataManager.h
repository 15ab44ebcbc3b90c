#pragma once
#include <optional>

#include "game/core/App.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/BattleStart.h"
#include "game/tables/TypeCodes.h"
#include "runtime/display/Sprite.h"

// Where a battle's grid lies on its ground.
struct MapData {
  int32_t assetsId = 0, gridX = 0, gridY = 0;
};

// The battle that is fought now, from its header to the way out.
class BattleDataManager : public IDataManager {
 public:
  std::optional<U10510> u10510;  // the header
  std::optional<MapData> mapData;

  bool isBattle = false;       // a header has come, and no end
  bool isStartBattle = false;  // the opening has played
  bool isBattleScene = false;  // its window is open
  bool isResultKnown = false;  // ahead of the end, as of a replay
  bool hasResult = false;      // a window shows how it has ended
  std::string backWindow;      // that shows once it is left

  TimerManager timer;            // of this battle's steps, hits and waits; nothing on it outlives the fight
  WeakRef<Sprite> elementLayer;  // the field, where stories put their effects
  int currentSellId = 0;         // the unit whose turn it is

  int type() const { return u10510 ? static_cast<int>(u10510->type) : 0; }
  bool isReplay() const { return type() == BattleType::REPLAY; }

  // The player's choices stay from battle to battle.
  bool battleInfoSwitch() const { return battleInfo_; }  // names above the units
  void setBattleInfoSwitch(bool show);
  bool isAutoSkill = false;

  // The own side's fury: what its units hold, less what has been spent on skills since.
  int furyTotal() const { return furyTotal_; }
  void setFuryTotal(int fury);
  void countFuryTotal();
  void addConsumptionFury(int value);

  void clear();
  void dispose() override;

 private:
  int furyTotal_ = 0;
  int64_t consumed_ = 0;
  bool battleInfo_ = false;
};
