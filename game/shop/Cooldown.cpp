#include "game/shop/Cooldown.h"

#include <cmath>

#include "game/core/ServerClock.h"
#include "game/core/StringTool.h"
#include "game/tables/TypeCodes.h"

namespace {
constexpr double secondsADiamond = 200;
}

// In the order in which the server reckons: another one rounds to another diamond.
int Cooldown::price(ServerTime until, const Rate& rate) {
  return static_cast<int>(std::ceil(static_cast<double>(ServerClock::left(until)) / secondsADiamond * rate.factor * rate.dearer));
}

// The price that he has read only falls, until there is nothing left to end.
void Cooldown::offerToEnd(const std::function<ServerTime()>& until, const Alert::Answer& pay, const Rate& rate,
                          const char* question) {
  const int diamonds = price(until(), rate);
  const auto work = [until] { return ServerClock::left(until()) ? until() : ServerTime(); };
  Alert::showRes(StringTool::changeTxt(question, diamonds), GoodsType::GOLD, diamonds, pay, {.goesBy = work});
}
