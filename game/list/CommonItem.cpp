/*
 * Hands each cell's record to its head, the name setting first; a value that holds no RewardTuple
 * sets no reward.
 */
#include "game/list/CommonItem.h"

void CommonRewardItem::update() {
  const CommonItemVo& cell = data<CommonItemVo>();
  head_.setShowName(cell.showName);
  if (const RewardTuple* reward = cell.data.as<RewardTuple>()) head_.setReward(*reward);
}

void CommonItemGrid::update() {
  const CommonItemVo& cell = data<CommonItemVo>();
  head_.setShowName(cell.showName);
  head_.setItemVo(cell.data.to<Ref<GoodsItemVo>>());
}
