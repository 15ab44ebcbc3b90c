/*
 * Reports a change only when the index is valid and new; with no picture shown, the area is empty
 * and nothing is drawn.
 */
#include "runtime/motion/FrameClip.h"

void FrameClip::goToFrame(size_t index) {
  if (index >= frames_.size() || index == frame_) return;
  frame_ = index;
  change();
}

Rect FrameClip::area() const {
  const Texture* texture = shown();
  return texture ? Rect{0, 0, texture->width(), texture->height()} : Rect{};
}

void FrameClip::draw(Painter& painter, const Pen& pen) const {
  if (const Texture* texture = shown()) painter.picture(pen, *texture);
}
