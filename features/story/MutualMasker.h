#pragma once
#include "runtime/display/Shapes.h"
#include "runtime/display/Sprite.h"

// Darkness over the whole screen but for one hole, through which touches pass.
class MutualMasker : public Sprite {
 public:
  MutualMasker();
  void setMask(const Rect& hole);
  const char* kind() const override { return "MutualMasker"; }

 private:
  Ref<Quad> blocks_[4];  // above, left, right, below
};
