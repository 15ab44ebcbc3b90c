/*
 * Shows rewards in a row of heads that are kept and used again; heads beyond the current list
 * leave the display but stay in the pool.
 */
#include "features/daily/RewardHeads.h"

void RewardHeads::show(const std::vector<RewardTuple>& rewards) {
  const auto count = static_cast<float>(rewards.size());
  // The last head has no gap after it: three of 72 with gaps of 10 take 3 * 82 - 10 = 236. A row
  // wider than the room starts at 0.
  const float pitch = options_.side + options_.gap, all = count * pitch - options_.gap;
  float x = options_.middle ? std::max(0.f, (width_ - all) / 2) : 0;
  while (heads_.size() < rewards.size()) heads_.push_back(UITools::createHead({.w = options_.side}, options_.head));
  for (size_t i = 0; i < heads_.size(); ++i) {
    if (i >= rewards.size()) {
      heads_[i]->removeFromParent(), heads_[i]->cleanHead();
      continue;
    }
    add(heads_[i]).setReward(rewards[i]);
    heads_[i]->moveTo(x, 0);
    x += pitch;
  }
}

void RewardHeads::clear() {
  for (const auto& head : heads_) head->cleanHead();
}
