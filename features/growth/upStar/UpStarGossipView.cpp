/*
 * Turns the wheel step by step and opens and closes its disc. rendering() changes the speed
 * according to the pace and turns disc and ring against each other, while tweens set the disc
 * upright and move its halves. Both write the disc's rotation, so the pace should be STILL while
 * correctRotation runs.
 */
#include "features/growth/upStar/UpStarGossipView.h"

#include <algorithm>
#include <numbers>

#include "game/effects/ParticleType.h"

namespace {
// From 0.01 to 0.1 takes 18 steps of gain; slowing from 0.1 to a stop takes 100 steps of loss.
constexpr float start = 0.01f, gain = 0.005f, loss = 0.001f, fastest = 0.1f;  // radians a step
constexpr float gap = 50;                                                     // that each half moves aside
constexpr float wholeTurn = 2 * std::numbers::pi_v<float>;
}  // namespace

UpStarGossipView::UpStarGossipView() : light_(add(make<ParticleEffectNew>(ParticleType::UPSTAT_PEX_20071))), speed_(start) {
  wheel_.setPivot(wheel_.width() / 2, wheel_.height() / 2);
  // The halves are held at their inner edges, so they meet at the disc's origin and turn around
  // the seam.
  left_.setPivot(left_.width(), left_.height() / 2);
  right_.setPivot(0, right_.height() / 2);
}

void UpStarGossipView::rendering() {
  if (pace_ == Pace::STILL) return;
  if (pace_ == Pace::FASTER) speed_ = std::min(speed_ + gain, fastest);
  if (pace_ == Pace::SLOWER) speed_ = std::max(speed_ - loss, 0.f);
  gossip_.setRotation(gossip_.rotation() + speed_);
  wheel_.setRotation(wheel_.rotation() - speed_);
}

void UpStarGossipView::correctRotation(Callback<> upright) {
  // Brings the angle between minus half a turn and half a turn, so the tween always runs forward
  // to a whole turn. From 7 radians it becomes about 0.72, with some 5.57 left to go.
  gossip_.setRotation(std::remainder(gossip_.rotation(), wholeTurn));
  Tween::to(gossip_, 0.5, {.rotation = wholeTurn}).onComplete(std::move(upright));
}

void UpStarGossipView::openGossip(Callback<> opened) {
  const Tween apart = Tween::together({Tween::to(left_, 0.3, {.x = -gap}), Tween::to(right_, 0.3, {.x = gap})});
  Tween::sequence({Tween::to(gossip_, 0.3, {.scale = 1.1f}), apart}).onComplete(std::move(opened));
}

void UpStarGossipView::closeGossip(Callback<> closed) {
  // Runs beside the sequence, which takes 0.8 seconds, so this half is in place before closed is
  // called.
  Tween::to(left_, 0.5, {.x = 0});
  Tween::sequence({Tween::to(right_, 0.3, {.x = 0}), Tween::to(gossip_, 0.5, {.scale = 1})}).onComplete(std::move(closed));
}

void UpStarGossipView::clear() {
  for (DisplayObject* part : std::initializer_list<DisplayObject*>{&gossip_, &left_, &right_}) Tween::stopAll(*part);
  light_.clear();
  left_.setX(0), right_.setX(0);
  gossip_.setScale(1), gossip_.setRotation(0);
  pace_ = Pace::EVEN, speed_ = start;
}
