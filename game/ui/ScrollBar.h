#pragma once
#include "runtime/core/Action.h"
#include "runtime/display/Shapes.h"
#include "runtime/display/Sprite.h"

// How far a tall window has been scrolled; its handle can be dragged.
class ScrollBar : public Sprite {
 public:
  static constexpr float width = 17;
  ScrollBar();
  Action<float> onDrag;  // 0 the top, 1 the bottom

  void place(Point window);  // at its right edge
  void show(float share);    // below 0: there is nothing to scroll

  void touch(Touch& touch) override;
  const char* kind() const override { return "ScrollBar"; }

 private:
  float way() const { return height_ - handle_->height(); }

  Ref<Scale9Image> track_, handle_;
  float height_ = 0;
};
