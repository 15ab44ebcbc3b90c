#pragma once
#include "game/card/GoodsHead.h"

// A few rewards side by side, in the middle of its width.
class RewardHeads : public Sprite {
 public:
  struct Options {
    float side = 72, gap = 10;
    bool middle = true;  // else from the left
    GoodsHead::Options head = {.showName = false, .openTips = true};
  };
  RewardHeads(float width, const Options& options) : width_(width), options_(options) {}

  void show(const std::vector<RewardTuple>& rewards);
  void clear();  // releases their pictures
  Rect area() const override { return {0, 0, width_, options_.side}; }
  const char* kind() const override { return "RewardHeads"; }

 private:
  float width_;
  Options options_;
  std::vector<Ref<GoodsHead>> heads_;
};

namespace UITools {
inline Ref<RewardHeads> createHeads(const Box& box, const RewardHeads::Options& options) {  // w: all the room there is
  auto heads = make<RewardHeads>(box.w, options);
  heads->moveTo(box.x, box.y);
  return heads;
}
}  // namespace UITools
