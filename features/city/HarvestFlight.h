#pragma once
#include "runtime/core/Geometry.h"
#include "runtime/display/Sprite.h"

// What has been harvested flies to the resource bar.
class HarvestFlight : public Object {
 public:
  ~HarvestFlight() override { coins_->removeFromParent(); }
  void start(Point from, int goodsType);  // from: on the stage

 private:
  const Ref<Sprite> coins_ = make<Sprite>();
};
