#pragma once
#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/Shop.h"
#include "game/window/Request.h"

namespace MysteryShopMsg {
inline constexpr Msg<> MYSTICAL_STOP_UPDATE{"mystical_stop_update"};   // the stall has changed
inline constexpr Msg<int> MYSTERY_BUY_SUCCESS{"mystery_buy_success"};  // the good in this slot is the player's
}  // namespace MysteryShopMsg

// The stall that an explorer comes upon. The server fills it anew from time to time.
struct MysteryShopDataManager : DataManager<MysteryShopDataManager> {
  ServerTime nextTime;  // of the next filling; 0: no stall has come yet
  std::vector<U10601Items> goods;
};

struct MysteryShopFacade {
  enum Refresh { WHEN_DUE, FOR_TOKEN, FOR_DIAMONDS };
  static void init();
  static inline MysteryShopDataManager dataManager;
  static Request<P10604, U10604> purchase;
  static void refresh(Refresh how, BitmapButton* button = nullptr);
  static void buy(const U10601Items& good, BitmapButton& button);
};
