#pragma once
#include <string>
#include <vector>

#include "game/core/GameBus.h"
#include "game/protocol/Message.h"

class BitmapButton;

// The window that lists what the player can claim. Its opener says how it is claimed, with the button that asks for it, and
// closes it when the server has answered.
//   WindowManager::openWindow(WindowName::GETREWARD_VIEW, GetReward{box.rewards, "关卡达到15星可领奖", {this,
//   &MatchView::claim}});
struct GetReward {
  std::vector<RewardTuple> rewards;
  std::string content;
  Callback<BitmapButton*> callback;
};

namespace GetRewardMsg {
inline constexpr Msg<> CLOSE_GETREWARD{"GetRewardclose_getreward"};  // it has closed, however
}

namespace GetRewardFacade {
void init();
}
