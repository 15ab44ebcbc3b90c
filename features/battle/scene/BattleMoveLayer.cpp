/*
 * Scales and places the ground for a battle, then lets fingers drag and pinch it. show sets the
 * first scale and place; touch drags with one finger and hands two to pinch. All these ways pass
 * through hold, which keeps the ground over the screen.
 */
#include "features/battle/scene/BattleMoveLayer.h"

#include <algorithm>

#include "game/assets/ArmyAssetManager.h"
#include "game/core/GameManager.h"

namespace {
constexpr float groundWidth = 1280, groundHeight = 800;  // until its picture is there
constexpr float spare = 1.03f;                           // for a shake that shows no edge
constexpr float topControls = 78, bottomControls = 45;
constexpr float firstRow = 74, lastRow = 555, middle = 592;  // of the armies, in the grid
constexpr float names = 58;                                  // stand over the units
}  // namespace

// The armies stand between the controls.
void BattleMoveLayer::show(const MapData& map) {
  ground_.setTexture(ArmyAssetManager::instance().getTexture(std::to_string(map.assetsId)));
  ground_.readjustSize();
  ground_.setScale(ground_.width() > 0 ? groundWidth / ground_.width() : 1);
  ground_.setOpaque(true);
  grid_.setVisible(true);

  const Rect& view = GameManager::viewRect;
  const float scale = std::max(view.w / groundWidth, view.h / (size().y / scaleY())) * spare;
  const float room = view.h - topControls - bottomControls, height = names + lastRow - firstRow;
  // A view of 1280 by 600 over a ground 800 high gives scale 1.03, room 477 and height 539, so
  // share is 477 / 555 = 0.86.
  const float share = std::min(1.f, room / (height * scale));  // the armies get smaller on a low screen, not the ground
  const float first = topControls + (room - height * share * scale) / 2 + names * share * scale;
  setScale(scale);
  moveTo((view.w - groundWidth * scale) / 2, first - (static_cast<float>(map.gridY) + firstRow) * scale);
  hold();
  for (Sprite* part : std::initializer_list<Sprite*>{&grid_, &elements_}) {
    part->setScale(share);
    // hold may have shifted the ground, so the place is worked back from the real y(), and the
    // first row still lands on first. Across, the middle of the grid stays where it is at full
    // size.
    part->moveTo(static_cast<float>(map.gridX) + middle * (1 - share), (first - y()) / scale - firstRow * share);
  }
}

Point BattleMoveLayer::size() const {
  return {groundWidth * scaleX(), (ground_.texture() ? ground_.height() : groundHeight) * scaleY()};
}

void BattleMoveLayer::hold() {
  const Point least = Point{GameManager::viewRect.w, GameManager::viewRect.h} + shake - size();
  // At scale 1.03 a view 1280 wide leaves x between -31.4 and 0. The inner min keeps the bounds in
  // order, as clamp demands, when the ground is too small.
  moveTo(std::clamp(x(), std::min(0.f, least.x), 0.f), std::clamp(y(), std::min(0.f, least.y), 0.f));
}

void BattleMoveLayer::touch(Touch& touch) {
  const auto finger = std::ranges::find(fingers_, touch.finger, &Finger::id);
  if (touch.phase == Touch::Began && finger == fingers_.end()) fingers_.push_back({touch.finger, touch.at});
  if (finger == fingers_.end()) return;
  if (touch.phase == Touch::Ended) {
    fingers_.erase(finger);
  } else if (touch.phase == Touch::Moved) {
    // The index is 1 for the first finger and 0 for the second, so it picks the other one. The old
    // place is overwritten last, since pinch and the drag both measure from it.
    if (fingers_.size() == 2) pinch(*finger, touch.at, fingers_[finger == fingers_.begin()].at);
    if (fingers_.size() == 1) moveTo(x() + touch.at.x - finger->at.x, y() + touch.at.y - finger->at.y), hold();
    finger->at = touch.at;
  }
}

// What lies between the fingers stays there.
void BattleMoveLayer::pinch(const Finger& moved, Point to, Point other) {
  const auto distance = [&](Point a) { return std::hypot(a.x - other.x, a.y - other.y); };
  // Fingers less than 1 apart would make the ratio below huge or divide by zero.
  if (distance(moved.at) < 1) return;
  const Rect& view = GameManager::viewRect;
  const float least = std::max(view.w / groundWidth, view.h / (size().y / scaleY())) * spare;
  const float scale = std::clamp(scaleX() * distance(to) / distance(moved.at), least, std::max(least, 1.f));
  const Point middle = (to + other) * 0.5f, under = fromStage(middle);
  setScale(scale);
  const Point now = toStage(under);
  moveTo(x() + middle.x - now.x, y() + middle.y - now.y);
  hold();
}
