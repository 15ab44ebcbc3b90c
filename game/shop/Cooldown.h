#pragma once
#include <functional>

#include "game/window/Alert.h"
#include "runtime/core/Time.h"

// A queue that is at work until a moment. Diamonds free it at once, fewer the longer one waits.
//   Cooldown::offerToEnd([] { return data().queue.told.ts; }, [] { clear.send({}); });
namespace Cooldown {
struct Rate {
  double factor = 1;  // of his VIP level
  int dearer = 1;
};
int price(ServerTime until, const Rate& rate = {});
void offerToEnd(const std::function<ServerTime()>& until, const Alert::Answer& pay, const Rate& rate = {},
                const char* question = "是否花费{0}钻石加速队列");
}  // namespace Cooldown
