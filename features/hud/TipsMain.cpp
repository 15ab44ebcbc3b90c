#include "features/hud/TipsMain.h"

#include "game/ui/UITools.h"
#include "runtime/display/Stage.h"

namespace {
constexpr float margin = 10;
}

void TipsMain::touch(Touch& touch) {
  const Point at = touch.in(*this);
  if (touch.phase == Touch::Ended && !touch.dragged && place_.contains(at)) show(at);
}

void TipsMain::show(Point at) {
  hide();
  at_ = at;
  const Ref<DisplayObject> content = maker_();
  tip_ = make<Sprite>();
  tip_->add(
      UITools::createScale9Image("common/tips/tips2", {.w = content->width() + 2 * margin, .h = content->height() + 2 * margin}));
  tip_->add(content).moveTo(margin, margin);
  tip_->moveTo(side_ == Side::Left ? at.x - tip_->width() : at.x, at.y);
  add(tip_);
  if (Stage* root = stage()) heard_ = root, root->touches().add({this, &TipsMain::hideElsewhere});
}

void TipsMain::refresh() {
  if (tip_) show(at_);
}

void TipsMain::hide() {
  if (!tip_) return;
  tip_->removeFromParent();
  tip_.reset();
  if (const Ref<Stage> root = heard_.lock()) root->touches().remove({this, &TipsMain::hideElsewhere});
}

void TipsMain::hideElsewhere(const Touch& touch) {
  if (touch.phase == Touch::Began && !covers(touch.in(*this))) hide();
}
