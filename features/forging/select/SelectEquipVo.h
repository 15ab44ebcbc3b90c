#pragma once
#include "game/goods/GoodsItemVo.h"
#include "runtime/core/Callback.h"

// What "select_equip_panel" is opened with: which of the player's pieces may be chosen, and who hears of the choice.
struct SelectEquipVo {
  std::vector<int> tabList = {};  // a tab for each of these ItemTypes
  Callback<const Ref<GoodsItemVo>&> callBack = {};
  std::vector<int32_t> siftIdList = {}, baseIdList = {};  // not these pieces; only these kinds, which get their tabs
  bool siftDress = false;                                 // only what nobody wears
};
