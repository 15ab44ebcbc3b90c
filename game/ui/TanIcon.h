#pragma once
#include "runtime/display/Shapes.h"
#include "runtime/display/Sprite.h"

// The mark on what waits for the player. It jumps every five seconds while it can be seen.
class TanIcon : public Sprite {
 public:
  explicit TanIcon(float x = 0, float y = 0);
  void keepStill();  // until it is shown anew
  const char* kind() const override { return "TanIcon"; }

 protected:
  void addedToStage() override;
  void removedFromStage() override { keepStill(); }

 private:
  void jump();
  Ref<Image> notice_;
};
