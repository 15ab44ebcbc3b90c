/*
 * Switches between bare content and the same content inside a button, which exists only while
 * touch is allowed.
 */
#include "game/ui/TapSprite.h"

void TapSprite::setCanTouch(bool can) {
  if (can == static_cast<bool>(button_)) return;
  if (can) {
    button_ = make<BitmapButton>(content_);
    button_->onClick = [this] { tapped(); };
    add(button_);
    centre();
  } else {
    add(content_);
    button_->removeFromParent();
    button_.reset();
  }
}

void TapSprite::centre() {
  if (!button_) return;
  // Cut to whole units: content 75 wide turns about 37.
  const Point middle{std::trunc(content_->width() / 2), std::trunc(content_->height() / 2)};
  button_->setPivot(middle.x, middle.y);
  button_->moveTo(middle.x, middle.y);
}

void TapSprite::tapped() { onClick(); }
