#pragma once
#include <functional>

#include "game/card/ItemTip.h"
#include "runtime/core/Action.h"

// The one floating panel that describes an item beside the place where it was touched. The next touch closes it.
namespace TipsManager {
using Tip = ItemTip;
void showTip(const Tip& tip);  // takes the place of one that is open
void closeTips();
bool isOpen();

enum Channel { WORLD = 1, ALLIANCE };
bool requestShow(Channel channel, GoodsItemVo& item);  // true: it was sent

// The campaign knows it.
inline std::function<bool(int32_t stageId)> isStageOpen = [](int32_t) { return false; };

inline Action<> leaveScene;  // before a tip leads elsewhere

void init();  // from now on touched items are described
}  // namespace TipsManager
