#pragma once
#include "game/assets/BaseAssetManager.h"
#include "game/core/GameBus.h"
#include "game/goods/GoodsItemVo.h"
#include "runtime/display/DisplayObject.h"

// What a touched item asks to be described.
struct ItemTip {
  Ref<GoodsItemVo> item;
  Point at;                               // on the stage
  bool isShowGet = true;                  // offers where to get it, and to show the player's own to others
  WeakRef<BaseAssetManager> assets = {};  // for its picture; else the one that all share
  WeakRef<DisplayObject> from = {};       // what was touched; the tip ends with it
};

namespace TipsMsg {
inline constexpr Msg<ItemTip> SHOW_TIP{"TipsMsgshow_tip"};
}
