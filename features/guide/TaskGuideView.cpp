#include "features/guide/TaskGuideView.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "game/core/App.h"
#include "game/core/GameManager.h"
#include "game/ui/GuideButtonManager.h"

namespace {
constexpr float furthest = 10, edge = 4;
constexpr int framesBetweenLooks = 20;

Point bubbleSize(std::string_view text) {
  const auto letters = std::ranges::count_if(text, [](char byte) { return (byte & 0xC0) != 0x80; });
  if (letters < 2) return {145, 60};
  if (letters < 7) return {155, 60};
  return {185, letters < 11 ? 60.f : 80.f};
}

// Some stand where the plain rule would hide what they point at.
Point shiftOf(const TaskActionRow& action) {
  constexpr int lastPlainId = 1000;  // above it are stages of the campaign
  if (action.arraw_type == 1 && std::atoi(action.button_id.c_str()) > lastPlainId) return {-30, -10};
  if (action.arraw_type == 3 && action.button_id == "mv32") return {0, -30};
  return {};
}
}  // namespace

TaskGuideView::TaskGuideView() {
  setTouchable(false);
  arrow_.setPivot(std::trunc(arrow_.width() / 2), std::trunc(arrow_.height() / 2));
}

void TaskGuideView::open(const TaskActionRow& action) {
  action_ = &action;
  looks_ = 0;
  swing_ = 0, speed_ = 1;
  text_.setText(action.arraw_msg);
  const Point size = bubbleSize(action.arraw_msg);
  bubble_.setSize(size.x, size.y);
  App::timer.doFrameLoop(1, {this, &TaskGuideView::step});
  follow();
}

void TaskGuideView::close() {
  App::timer.clearTimer({this, &TaskGuideView::step});
  action_ = nullptr;
}

std::optional<Point> TaskGuideView::target() const {
  return action_ && visible() && onStage() ? std::optional(home_ + tip_) : std::nullopt;
}

void TaskGuideView::step() {
  swing_ += speed_;
  if (std::abs(swing_) > furthest) speed_ = swing_ > 0 ? -1.f : 1.f;
  follow();
}

void TaskGuideView::follow() {
  const auto target = GuideButtonManager::getMainUIButtonPtById(action_->button_id);
  setVisible(target && GuideButtonManager::isSeen(action_->button_id));
  if (visible()) place(*target);
  moveTo(home_.x + way_.x * swing_, home_.y + way_.y * swing_);
}

void TaskGuideView::place(const Rect& target) {
  if (action_->arraw_type < LEFT || action_->arraw_type > DOWN) return;  // it stays where the step before had it
  lay(target, side_);
  if (--looks_ < 0 || target != placed_) {
    if (target != placed_ || othersUnder(side_)) side_ = freeSide(target);
    placed_ = target, looks_ = framesBetweenLooks;
    lay(target, side_);
  }
  bubble_.setVisible(side_.words), text_.setVisible(side_.words);
}

// As its step wants it, if it can.
TaskGuideView::Side TaskGuideView::freeSide(const Rect& target) {
  const int wanted = action_->arraw_type;
  const int directions[] = {wanted, DOWN, UP, LEFT, RIGHT};
  std::vector<Side> sides{{wanted}, {wanted, true}};
  for (const bool within : {false, true}) {
    for (const int direction : directions) sides.push_back({direction, within});
  }
  for (const float apart : {0.f, 110.f, 220.f}) {
    for (const int direction : directions) sides.push_back({direction, true, true, apart});
  }
  for (const int direction : directions) sides.push_back({direction, true, false});
  const Rect screen{0, 0, GameManager::viewRect.w, GameManager::viewRect.h};
  for (const Side& side : sides) {
    lay(target, side);
    if (!screen.contains(home_ + Point{arrow_.x(), arrow_.y()}) || (side.words && hides(target))) continue;
    const bool asWanted = side.direction == wanted && !side.within;
    if ((asWanted || GuideButtonManager::isTouched(action_->button_id, home_ + tip_)) && !othersUnder(side)) return side;
  }
  return {wanted, false, false};
}

Rect TaskGuideView::words() const { return {home_.x + bubble_.x(), home_.y + bubble_.y(), bubble_.width(), bubble_.height()}; }

// A large card may carry the words; a small button would vanish under them, and so would they under the arrow.
bool TaskGuideView::hides(const Rect& target) const {
  const Rect covered = words().intersect(target);
  return covered.w * covered.h > target.w * target.h / 4 || words().contains(home_ + Point{arrow_.x(), arrow_.y()});
}

int TaskGuideView::othersUnder(Side side) const {
  const float half = arrow_.pivotX();
  const Rect arrow{home_.x + arrow_.x() - half, home_.y + arrow_.y() - half, 2 * half, 2 * half};
  return GuideButtonManager::othersUnder(arrow, action_->button_id) +
         (side.words ? GuideButtonManager::othersUnder(words(), action_->button_id) : 0);
}

void TaskGuideView::lay(const Rect& target, Side side) {
  const float px = arrow_.pivotX(), py = arrow_.pivotY(), length = 2 * px, thick = 2 * py;
  const float bw = bubble_.width(), bh = bubble_.height(), middle = target.x + target.w / 2;
  const float beside = -std::trunc((bh - thick) / 2), above = px - std::trunc(bw / 2);
  const bool together = side.words && !side.apart;
  const auto lay = [&](float turn, Point home, Point arrow, Point bubble, Point tip, Point inwards, Point away) {
    home_ = home + shiftOf(*action_), tip_ = tip;
    if (side.within) home_ = home_ + inwards;
    if (side.apart) bubble = bubble + away * *side.apart;
    arrow_.setRotation(turn * std::numbers::pi_v<float> / 2);
    arrow_.moveTo(arrow.x, arrow.y);
    layBubble(bubble);
  };
  switch (side.direction) {
    case LEFT:
      way_ = {1, 0};
      return lay(2, {target.x + target.w - 10, target.y + target.h / 2 - py}, {px, py}, {length + 10, beside}, {0, py},
                 {-length - (together ? bw : 0) - furthest, 0}, {1, 0});
    case RIGHT:
      way_ = {1, 0};
      return lay(0, {target.x + 10, target.y + target.h / 2 - py}, {0, py}, {-bw - px - 10, beside}, {px, py},
                 {px + (together ? bw : 0) + furthest, 0}, {-1, 0});
    case UP:
      way_ = {0, 1};
      return lay(3, {std::trunc(middle) - px, target.y + target.h - 10}, {px, py}, {above, length + 10}, {px, 0},
                 {0, -length - (together ? bh : 0) - furthest}, {0, 1});
    default:
      way_ = {0, 1};
      return lay(1, {middle - py + 5, target.y + 10}, {px, 0}, {above, -bh - py - 5}, {px, px},
                 {0, py + (together ? bh : 0) + furthest}, {0, -1});
  }
}

// Beside a control at the screen's edge it moves inwards, or its words would be cut, and there under or over the arrow.
void TaskGuideView::layBubble(Point corner) {
  const Rect& view = GameManager::viewRect;
  const float thick = 2 * arrow_.pivotY(), wide = bubble_.width(), high = bubble_.height();
  const float x = std::clamp(home_.x + corner.x, edge, view.w - wide - edge) - home_.x;
  if (way_.x != 0 && x != corner.x) corner.y = home_.y + thick + high + edge < view.h ? thick : -high;
  corner.x = x;
  corner.y = std::clamp(home_.y + corner.y, edge, view.h - high - edge) - home_.y;
  bubble_.moveTo(corner.x, corner.y);
  text_.moveTo(corner.x + 5, corner.y);
  text_.setSize(bubble_.width() - 10, bubble_.height());
}
