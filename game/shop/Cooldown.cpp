#include "game/shop/Cooldown.h"

#include <cmath>

#include "game/core/ServerClock.h"
#include "game/core/StringTool.h"
#include "game/tables/TypeCodes.h"

namespace {
constexpr double secondsADiamond = 200;
}

int Cooldown::price(ServerTime until, double factor) {
  return static_cast<int>(std::ceil(static_cast<double>(ServerClock::left(until)) / secondsADiamond * factor));
}

// The price that he has read only falls, until there is nothing left to end.
void Cooldown::offerToEnd(const std::function<ServerTime()>& until, const Alert::Answer& pay, double factor,
                          const char* question) {
  const int diamonds = price(until(), factor);
  const auto work = [until] { return ServerClock::left(until()) ? until() : ServerTime(); };
  Alert::showRes(StringTool::changeTxt(question, diamonds), Alert::BUY, GoodsType::GOLD, diamonds, pay, {.goesBy = work});
}
