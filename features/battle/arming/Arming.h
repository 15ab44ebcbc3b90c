#pragma once
#include <optional>
#include <vector>

#include "features/battle/embattle/EmbattleDataManager.h"
#include "game/core/GameBus.h"
#include "game/protocol/Army.h"

namespace ArmingMsg {
inline constexpr Msg<> GUIDE_ARMING{"task_guidguid_arming"};  // show the player how a hero is moved
}

namespace PvpMatchMsg {
inline constexpr Msg<> ENTER_PVP_MATCH{"pvp_matchenter_pvp_match"};  // nothing covers the map of other cities any more
}

// Where the player's heroes, and what his alliance lends, await those who attack his city.
class ArmingDataManager : public DataManager<ArmingDataManager> {
 public:
  std::vector<EmbattleHeroVo> armyList() const;
  std::vector<EmbattleHeroVo> elemList() const;
  void send(const P11501& places);  // which count from now on, unless the server refuses them
  void forget() { sent_.reset(); }

 private:
  std::optional<P11501> sent_;
};

struct ArmingFacade {
  static void init();
  static inline ArmingDataManager dataManager;
};
