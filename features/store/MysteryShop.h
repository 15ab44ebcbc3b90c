#pragma once
#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/Shop.h"

namespace MysteryShopMsg {
inline constexpr Msg<> MYSTICAL_STOP_UPDATE{"mystical_stop_update"};   // the stall has changed
inline constexpr Msg<int> MYSTERY_BUY_SUCCESS{"mystery_buy_success"};  // the good in this slot is the player's
}  // namespace MysteryShopMsg

// The stall that an explorer comes upon. The server fills it anew from time to time.
class MysteryShopDataManager : public IDataManager {
 public:
  ServerTime nextTime;  // of the next filling; 0: no stall has come yet
  std::vector<U10601Items> goods;
  void dispose() override { nextTime = {}, goods.clear(), bought = -1, asked = {}; }

 private:
  friend struct MysteryShopFacade;
  int bought = -1;   // the slot whose purchase waits for its answer
  ServerTime asked;  // when a filling was due and asked for
};

struct MysteryShopFacade {
  enum Refresh { WHEN_DUE, FOR_TOKEN, FOR_DIAMONDS };
  static void init();
  static inline MysteryShopDataManager manager;
  static void refresh(Refresh how);
  static void buy(const U10601Items& good);

 private:
  static void bought(const U10604& reply);
};
