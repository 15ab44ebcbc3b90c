#pragma once
#include <functional>

#include "game/assets/BaseAssetManager.h"
#include "game/goods/GoodsItemVo.h"
#include "runtime/core/Geometry.h"

// The one floating panel that describes an item beside the place where it was touched. The next touch closes it.
namespace TipsManager {
struct Tip {
  Ref<GoodsItemVo> item;
  Point at;                               // on the stage
  bool isShowGet = true;                  // offers where to get it, and to show the player's own to others
  WeakRef<BaseAssetManager> assets = {};  // for its picture; else the one that all share
};
void showTip(const Tip& tip);  // takes the place of one that is open
void closeTips();
bool isOpen();

enum Channel { WORLD = 1, ALLIANCE };
bool requestShow(Channel channel, GoodsItemVo& item);  // true: it was sent

// Other features know these.
inline std::function<bool(int32_t stageId)> isStageOpen = [](int32_t) { return false; };
inline std::function<bool()> hasAlliance = [] { return false; };

void init();  // binds the window that shows an item to others
}  // namespace TipsManager
