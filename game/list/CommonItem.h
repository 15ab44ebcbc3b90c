#pragma once
#include "game/card/GoodsHead.h"
#include "game/ui/ListRender.h"

// A cell of a list of heads.
struct CommonItemVo {
  Value data;  // a RewardTuple or an item's record
  bool showName = true;
};

namespace CommonItemUtils {
// Of any message's or table's rewards.
std::vector<CommonItemVo> getCommonVoListBy(const std::ranges::input_range auto& rewards, bool showName = true) {
  std::vector<CommonItemVo> cells;
  for (const RewardTuple& reward : rewards) cells.push_back({RewardTuple(reward), showName});
  return cells;
}
}  // namespace CommonItemUtils

// A reward; its tip opens at a tap.
class CommonRewardItem : public ListRender {
 public:
  static constexpr Point size{100, 120};

 protected:
  void update() override;
  void clean() override { head_.cleanHead(); }

 private:
  GoodsHead& head_ = add(UITools::createHead({.w = 99}, {.openTips = true}));
};

// An item with its level.
class CommonItemGrid : public ListRender {
 public:
  static constexpr Point size{110, 110};

 protected:
  void update() override;
  void clean() override { head_.cleanHead(); }

 private:
  GoodsHead& head_ = add(UITools::createHead({.x = 9, .w = 92}, {.showLev = true, .openTips = true}));
};
