#pragma once
#include "game/effects/BaseEffect.h"
#include "runtime/display/Sprite.h"

// Blades flash over the gate that is being swept.
class SweptMark : public Sprite {
 public:
  void show(bool swept);

 private:
  Ref<BaseEffect> blades_;
};
