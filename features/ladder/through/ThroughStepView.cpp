/*
 * Shows four gates at a time on a path that climbs upwards, built from one picture repeated. Gates
 * have fixed places in a layer where y grows more negative as they rise; scrolling moves that
 * layer down, and two tiles are shifted to stay behind the visible part. update() decides between
 * gliding and jumping, and showGates() sets the four items to the gates around the current one.
 */
#include "features/ladder/through/ThroughStepView.h"

#include <cmath>

namespace {
constexpr float tile = 938;  // how high the picture is
constexpr int perTile = 5;
constexpr Point places[perTile] = {{56, 11}, {137, 681}, {320, 511}, {94, 354}, {311, 215}};  // by the gate's number
constexpr Seconds glide = 0.3;

// Counted upwards from the foot of the lowest picture.
Point placeOf(int gate) {
  const Point in = places[gate % perTile];
  // Gate 5 takes entry 0 and lands at y 11 - 938 = -927; gate 6 takes entry 1 in the next picture,
  // at 681 - 1876 = -1195.
  return {in.x, in.y - tile * static_cast<float>((gate - 1) / perTile + 1)};
}
}  // namespace

ThroughStepItem::ThroughStepItem() {
  swept_.moveTo(64, 62);
  lit_.setPivot(lit_.width() / 2, lit_.height() / 2);
  lit_.moveTo(64, 62);
  head_.setScale(1.15f);
  head_.moveTo(64 - 45 * 1.15f, 62 - 45 * 1.15f);
  head_.setRoundMask(true);
  pulse_ = Tween::together({Tween::to(lit_, 1, {.scale = 1.45f}), Tween::to(lit_, 1, {.alpha = 0})}).repeat();
  pulse_.stop();
}

void ThroughStepItem::show(const Ladder& ladder, const GateRow& gate) {
  const bool next = gate.id == ladder.last() + 1;
  // The portrait is asked for anew just when the item has got another gate.
  if (std::exchange(gate_, gate.id) != gate.id) head_.resImage(gate.resId);
  number_.setText(std::to_string(gate.id));
  UITools::setTexture(badge_, gate.isBoss ? "through/underway_bg" : "through/break_bg");
  UITools::setTexture(mark_, gate.id <= ladder.last() ? "through/gray_attack"
                             : next                   ? "through/yellow_attack"
                                                      : "through/blue_attack");
  mark_.moveTo(94, 66);
  lit_.setVisible(next);
  // The pulse leaves it enlarged and faded, so both are put back before it starts again.
  lit_.setScale(1), lit_.setAlpha(1);
  next ? void(pulse_.restart()) : void(pulse_.stop());
  swept_.show(next && ladder.isSweeping());
}

ThroughStepView::ThroughStepView(const Ladder& ladder) : ladder_(ladder) {
  setClip(Rect{0, 0, width, height});
  for (int i = 0; i < 4; ++i) items_.push_back(Ref<ThroughStepItem>(&layer_.add(make<ThroughStepItem>())));
}

// The lowest gates stand still; the last ones reach the upper edge.
float ThroughStepView::scrollOf(int gate) const {
  const float top = tile * std::ceil(static_cast<float>(ladder_.highest()) / perTile);
  // Each gate past the second adds 187.6, so gate 3 gives 787.6. With 10 gates the limit is 1876,
  // reached at gate 9.
  return std::min(height + tile / perTile * static_cast<float>(std::max(0, gate - 2)), top);
}

void ThroughStepView::scrollTo(double up) {
  layer_.setY(static_cast<float>(std::floor(up)));
  const float lowest = std::floor(std::max(0.f, static_cast<float>(up) - height) / tile);
  // The view is 600 high and a tile 938, so two neighbouring tiles are enough to cover it.
  for (int i = 0; i < 2; ++i) tiles_[i]->setY(-tile * (lowest + static_cast<float>(i) + 1));
}

void ThroughStepView::update(bool settled) {
  const int gate = ladder_.current();
  const bool advanced = !settled && gate == shown_ + 1;
  if (!settled && gate == shown_) return showGates();
  // Read before shown_ changes, as the glide starts from the old gate.
  const float from = scrollOf(shown_);
  shown_ = gate;
  showGates();
  glide_.stop();
  if (!advanced) return scrollTo(scrollOf(gate));
  glide_ = Tween::number(from, scrollOf(gate), glide, {this, &ThroughStepView::scrollTo});
}

void ThroughStepView::showGates() {
  // With 10 gates, gate 5 shows 3 to 6 and gate 10 shows 7 to 10. The inner max keeps the bounds
  // of clamp in order when there are fewer than four gates.
  const int first = std::clamp(shown_ - 2, 1, std::max(1, ladder_.highest() - 3));
  for (size_t i = 0; i < items_.size(); ++i) {
    const int gate = first + static_cast<int>(i);
    const GateRow* row = ladder_.is.gates.find(gate);
    items_[i]->setVisible(row);
    if (!row) continue;
    items_[i]->show(ladder_, *row);
    const Point at = placeOf(gate);
    items_[i]->moveTo(at.x, at.y);
  }
}
