/*
 * Turns a share into the handle's place, and a drag back into a share. Dragging does not move the
 * handle here: onDrag tells the share, and show() sets the handle.
 */
#include "game/ui/ScrollBar.h"

#include "game/ui/UITools.h"

namespace {
constexpr float trackWidth = 10, handleHeight = 51;
}

ScrollBar::ScrollBar()
    : track_(UITools::createScale9Image("common/window/dragBg", {.x = (width - trackWidth) / 2, .w = trackWidth})),
      handle_(UITools::createScale9Image("common/window/dragButton", {.w = width, .h = handleHeight})) {
  add(track_);
  add(handle_);
}

void ScrollBar::place(Point window) {
  height_ = window.y;
  track_->setHeight(height_);
  moveTo(window.x - width, 0);
}

void ScrollBar::show(float share) {
  setVisible(share >= 0);
  handle_->setY(std::clamp(share, 0.f, 1.f) * way());
}

void ScrollBar::touch(Touch& touch) {
  touch.stop();
  // With 200 of way, a handle at 50 pulled down by 10 gives 0.3.
  if (touch.phase == Touch::Moved && way() > 0) onDrag((handle_->y() + touch.in(*this).y - touch.beforeIn(*this).y) / way());
}
