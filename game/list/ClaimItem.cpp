/*
 * Shows how far a reward is from being claimed, either alone or at the right end of a list row.
 * The row passes its state on to its button, and a tap comes back through onClaim to the row's
 * claim(), which each list supplies.
 */
#include "game/list/ClaimItem.h"

namespace {
constexpr float right = 18;  // beside the button
}  // namespace

ClaimButton::ClaimButton(const ClaimLook& look)
    : far_(add(UITools::createImage(look.far))),
      claim_(add(UITools::createBitmapButton(look.ready))),
      taken_(add(UITools::createImage(look.taken, {.x = 7, .y = -8}))) {
  claim_.onClick = [this] { onClaim(claim_); };
  show(Claim::Far);
}

void ClaimButton::show(Claim state, int64_t now, int64_t needed) {
  const bool pictured{far_.texture()};
  far_.setVisible(state == Claim::Far);
  // Without a picture for what is far off, the bar stands in for it, so the two do not show
  // together.
  bar_.setVisible(state == Claim::Far && !pictured);
  claim_.setVisible(state == Claim::Ready);
  taken_.setVisible(state == Claim::Taken);
  bar_.set(now, needed);
  // Without a target there is no progress to count, so the bar carries words instead.
  if (needed <= 0) bar_.setLabel("未达成");
}

ClaimItem::ClaimItem(Point size, const ClaimLook& look)
    : ground_(add(UITools::createScale9Image(look.ground, {.w = size.x, .h = size.y}))),
      lit_(add(UITools::createScale9Image("common/list/lit", {.w = size.x, .h = size.y}))),
      shade_(make<Quad>(size.x - 2, size.y - 2, ColorUtils::BLACK)),
      claim_(make<ClaimButton>(look)) {
  shade_->moveTo(1, 1);
  shade_->setAlpha(1 / 3.f);
  // It covers nearly the whole row and must not catch taps meant for what lies below.
  shade_->setTouchable(false);
  // In a row of 690 by 116 the button stands at 532, 31.
  claim_->moveTo(size.x - ClaimButton::size.x - right, std::floor((size.y - ClaimButton::size.y) / 2));
  claim_->onClaim = [this](BitmapButton& button) { claim(button); };
}

// The columns have come in between: the shade lies over them and the stamp over that.
void ClaimItem::show(Claim state, int64_t now, int64_t needed) {
  lit_.setVisible(state == Claim::Ready);
  state == Claim::Taken ? void(add(shade_)) : shade_->removeFromParent();
  add(claim_);
  claim_->show(state, now, needed);
}
