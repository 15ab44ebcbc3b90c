#pragma once
#include <optional>

#include "game/window/Alert.h"

// What the VIP level allows, and more of it.
namespace Privileges {
void show();  // their window, which leads back to where the player was

inline constexpr const char* noMoreToday = "当前已达每日购买次数上限,是否升级VIP等级提高购买次数上限";

// Further tries for diamonds, dearer each time, as often a day as his level allows.
struct Offer {
  const char* question;  // {0} the price, {1} how much he gets, {2} the number of this purchase, {3} how many a day may have
  int firstPrice, dearer, amount = 0;
  int most;
  std::function<std::optional<int>()> bought;  // today; nothing while he needs none
  Html reason = {};                            // comes before the question, and before the word that there are no more
};
void offerMore(const Offer& offer, const Alert::Answer& buy);

// For tries that are only sold once there are none left, as the server tells of them.
template <class Tries>
std::optional<int> boughtWhenEmpty(const std::optional<Tries>& now) {
  return now && !now->cnt ? std::optional(static_cast<int>(now->dayBuyNum)) : std::nullopt;
}
}  // namespace Privileges
