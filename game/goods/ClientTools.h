#pragma once
#include <string>

#include "game/core/GameDataManager.h"
#include "game/protocol/Message.h"
#include "game/window/Alert.h"
#include "game/window/Request.h"

// Asked before anything is spent or collected. Who is short is told so, or offered more.
namespace ClientTools {
Amount held(int moneyType);  // what the player has of a GoodsType
// True when the player holds so much of a GoodsType. `needTip`: just tell, offer nothing.
bool canBuy(Amount moneyNum, int moneyType, bool needTip = false);

void needBuyFood(bool foodLess = true);  // foodLess: because a check has failed, and not by the player's own wish
// At once, or when he agrees that it fills a store beyond its limit.
void receive(const std::vector<RewardTuple>& rewards, const Alert::Answer& take, const Alert::Basis& goesBy = {});
// Orders what brings them, likewise.
template <class Ask, class... Answers>
void claim(Request<Ask, Answers...>& request, const std::type_identity_t<Ask>& ask, BitmapButton* button,
           const std::vector<RewardTuple>& rewards, const Alert::Basis& goesBy = {}) {
  receive(rewards, {&request, [&request, ask, button = WeakRef<BitmapButton>(button)] { request.send(ask, button.get()); }},
          goesBy);
}
constexpr double getExchangeByPlatform() { return 1; }  // what the platform's currency is worth

// The city keeps it up to date.
struct Stock : DataManager<Stock> {
  int foodPurchases = 0;  // left today
};
inline Stock stock;
}  // namespace ClientTools
