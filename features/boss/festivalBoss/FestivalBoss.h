#pragma once
#include <optional>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/Boss.h"
#include "game/tables/Bosses.h"
#include "game/window/Request.h"

// The festival boss: a beast that the whole server fights, each player as often as he has tokens.
namespace FestivalBossMsg {
inline constexpr Msg<> ACT_INFO_LOADED{"boss_info_loaded"};
inline constexpr Msg<> BOSS_LOADED{"boss_loaded"};
inline constexpr Msg<> RANK_LOADED{"rank_loaded"};
}  // namespace FestivalBossMsg

class FestivalBossDataManager : public DataManager<FestivalBossDataManager> {
 public:
  U12600 event{{.type = 1}};
  uint32_t bossHp = 0, bossMax = 0;
  std::optional<U12601List> own;          // the player's part
  std::vector<U12620RoleList> rankArray;  // the ten best
  std::optional<U12602> lastFight;        // none until its result has come
  std::optional<U12603> over;             // how it has ended, until the player has seen it

  bool isOpen() const { return event.isOpen; }
  const FestivalBossConfig& config() const { return actBossData.row(static_cast<int>(event.type)); }
  std::string overDescribe() const;
  std::vector<RewardTuple> actOverReward() const;
};

struct FestivalBossFacade {
  static void init();
  static inline FestivalBossDataManager dataManager;

  static void fight(BitmapButton* button = nullptr);
  static void leaveFight();  // its result has been read
  static void endSeen();
};
