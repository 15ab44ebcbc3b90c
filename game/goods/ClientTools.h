#pragma once
#include <string>

#include "game/core/GameDataManager.h"
#include "runtime/core/Value.h"

// Asked before anything is spent or collected. Who is short is told so, or offered more.
namespace ClientTools {
// True when the player holds so much of a GoodsType. `needTip`: just tell, offer nothing.
bool canBuy(int moneyNum, int moneyType, bool needTip = false);

void needBuyFood(bool foodLess = true);  // foodLess: because a check has failed, and not by the player's own wish
void canGetCoinAndFood(int coin, const Value::Function& okFun);  // at once, or after a warning that the store would run over
constexpr double getExchangeByPlatform() { return 1; }           // what the platform's currency is worth
bool isMineId(int roleId, const std::string& platform, int serverId);

// Two figures that other features keep up to date for these checks.
struct Stock : IDataManager {
  int materials = 0;      // the alliance's
  int foodPurchases = 0;  // left today
  void dispose() override { materials = foodPurchases = 0; }
};
inline Stock stock;
}  // namespace ClientTools
