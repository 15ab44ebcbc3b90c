#include "features/guide/TaskGuideView.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "game/core/App.h"
#include "game/core/GameManager.h"
#include "game/ui/GuideButtonManager.h"

namespace {
constexpr float furthest = 10, edge = 4;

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
  text_.setVerticalAlign(Align::Middle);
}

void TaskGuideView::open(const TaskActionRow& action) {
  action_ = &action;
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
  setVisible(target && !target->empty());
  if (visible()) place(*target);
  moveTo(home_.x + way_.x * swing_, home_.y + way_.y * swing_);
}

void TaskGuideView::place(const Rect& target) {
  const float px = arrow_.pivotX(), py = arrow_.pivotY(), length = 2 * px, thick = 2 * py;
  const float bw = bubble_.width(), bh = bubble_.height(), middle = target.x + target.w / 2;
  const float beside = -std::trunc((bh - thick) / 2), above = px - std::trunc(bw / 2);
  const auto lay = [&](float turn, Point home, Point arrow, Point bubble, Point tip) {
    home_ = home + shiftOf(*action_), tip_ = tip;
    arrow_.setRotation(turn * std::numbers::pi_v<float> / 2);
    arrow_.moveTo(arrow.x, arrow.y);
    layBubble(bubble);
  };
  switch (action_->arraw_type) {
    case LEFT:
      way_ = {1, 0};
      return lay(2, {target.x + target.w - 10, target.y + target.h / 2 - py}, {px, py}, {length + 10, beside}, {0, py});
    case RIGHT:
      way_ = {1, 0};
      return lay(0, {target.x + 10, target.y + target.h / 2 - py}, {0, py}, {-bw - px - 10, beside}, {px, py});
    case UP:
      way_ = {0, 1};
      return lay(3, {std::trunc(middle) - px, target.y + target.h - 10}, {px, py}, {above, length + 10}, {px, 0});
    case DOWN:
      way_ = {0, 1};
      return lay(1, {middle - py + 5, target.y + 10}, {px, 0}, {above, -bh - py - 5}, {px, px});
    default:
      break;  // it stays where the step before had it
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
