#pragma once
#include <set>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/Vip.h"
#include "game/window/Request.h"

namespace VipMsg {
inline constexpr Msg<> VIP_GIFT_UPDATE{"ChatvipGiftUpdate"};  // the server has answered to a claim
}

// The player's VIP level, and which levels' gifts he has taken.
class VipDataManager : public DataManager<VipDataManager> {
 public:
  int getVipLev = 0;
  uint32_t vipGold = 0;  // diamonds recharged in all
  std::set<int> vipGiftReward;
  bool canClaim(int level) const { return level > 0 && level <= getVipLev && !vipGiftReward.contains(level); }
};

struct VipFacade {
  static void init();
  static inline VipDataManager dataManager;
  static int vipMaxLevel();
  static Request<P11402, U11402> claim;  // the gift of a level
};
