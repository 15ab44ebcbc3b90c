#include "features/guide/TaskGuideView.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "game/core/App.h"
#include "game/core/GameManager.h"
#include "game/ui/GuideButtonManager.h"

namespace {
constexpr float furthest = 10, edge = 4;
constexpr float depth = 10;  // how far it reaches over the edge of its control
constexpr float inset = 5;   // of the words in their bubble

// How an arrow of each arrow_type lies at the edge of its control.
struct Way {
  Point to;
  float quarterTurns;
  bool within;  // as deep as that lies its middle, else its tip
  float gap;    // to the words behind it
};
constexpr Way ways[] = {{{-1, 0}, 2, false, 10}, {{1, 0}, 0, true, 10}, {{0, -1}, 3, false, 10}, {{0, 1}, 1, true, 5}};
constexpr int directions = std::size(ways);

float along(Point way, Point length) { return std::abs(way.x * length.x + way.y * length.y); }
// Of the smaller one: who lies on a large card hides little of it, and is still taken to belong to it.
float overlap(const Rect& one, const Rect& other) {
  const Rect common = one.intersect(other);
  return common.w * common.h / std::max(1.f, std::min(one.w * one.h, other.w * other.h));
}

Point bubbleSize(std::string_view text) {
  const auto letters = std::ranges::count_if(text, [](char byte) { return (byte & 0xC0) != 0x80; });
  if (letters < 2) return {145, 60};
  if (letters < 7) return {155, 60};
  return {185, letters < 11 ? 60.f : 80.f};
}

// Some stand where the plain rule would hide what they point at.
Point shiftOf(const TaskActionRow& action) {
  constexpr int lastPlainId = 1000;  // above it are stages of the campaign
  if (action.arrow_type == 1 && std::atoi(action.button_id.c_str()) > lastPlainId) return {-30, -10};
  if (action.arrow_type == 3 && action.button_id == "mv32") return {0, -30};
  return {};
}
}  // namespace

TaskGuideView::TaskGuideView() {
  setTouchable(false);
  arrow_.setPivot(std::trunc(arrow_.width() / 2), std::trunc(arrow_.height() / 2));
}

void TaskGuideView::open(const TaskActionRow& action) {
  action_ = &action;
  placed_.reset();
  swing_ = 0, speed_ = 1;
  text_.setText(action.arrow_msg);
  size_ = bubbleSize(action.arrow_msg);
  bubble_.setSize(size_.x, size_.y);
  text_.setSize(size_.x - 2 * inset, size_.y);
  App::timer.doFrameLoop(1, {this, &TaskGuideView::step});
  follow();
}

void TaskGuideView::close() {
  App::timer.clearTimer({this, &TaskGuideView::step});
  action_ = nullptr;
}

std::optional<Point> TaskGuideView::target() const {
  return action_ && visible() && onStage() ? std::optional(home_ + way_ * arrow_.pivotX()) : std::nullopt;
}

void TaskGuideView::step() {
  swing_ += speed_;
  if (std::abs(swing_) > furthest) speed_ = swing_ > 0 ? -1.f : 1.f;
  follow();
}

void TaskGuideView::follow() {
  const auto target = GuideButtonManager::getMainUIButtonPtById(action_->button_id);
  setVisible(target && GuideButtonManager::isSeen(action_->button_id));
  visible() ? place(*target) : placed_.reset();
  moveTo(home_.x + way_.x * swing_, home_.y + way_.y * swing_);
}

// While its control moves it just goes along; where that comes to rest, it looks around.
void TaskGuideView::place(const Rect& target) {
  if (action_->arrow_type < 1 || action_->arrow_type > directions) return;  // it stays where the step before had it
  constexpr int rest = 20;
  const bool isNew = !placed_;
  stillFrames_ = placed_ == target ? stillFrames_ + 1 : 0;
  placed_ = target;
  if (isNew || stillFrames_ == rest) chooseStand(target);
  else lay(target, stand_);
}

void TaskGuideView::chooseStand(const Rect& target) {
  const GuideButtonManager::Others others = GuideButtonManager::othersAround(action_->button_id);
  std::optional<Stand> best;
  float fewest = 0;
  for (int i = 0; i < directions; ++i) {
    for (const int aside : {0, -1, 1}) {
      const Stand stand{1 + (action_->arrow_type - 1 + i) % directions, aside};
      lay(target, stand);
      const float found = faults(target, others) + (i ? 0.3f : 0) + (aside ? 0.2f : 0);
      if (!best || found < fewest) best = stand, fewest = found;
    }
  }
  lay(target, stand_ = *best);
}

// What speaks against standing as it lies: above all what hides the target or makes it point elsewhere.
float TaskGuideView::faults(const Rect& target, const GuideButtonManager::Others& others) const {
  const Rect arrow{home_.x - arrow_.pivotX(), home_.y - arrow_.pivotY(), arrow_.width(), arrow_.height()};
  const Rect words{home_.x + bubble_.x(), home_.y + bubble_.y(), size_.x, size_.y};
  const Rect screen{0, 0, GameManager::viewRect.w, GameManager::viewRect.h};
  float sum = (target.intersect(words).empty() ? 0.f : 10.f) + 10 * overlap(words, arrow);
  if (!screen.contains(home_)) sum += 20;
  if (!GuideButtonManager::isTouched(action_->button_id, home_ + way_ * arrow_.pivotX())) sum += 5;
  for (const auto* all : {&others.buttons, &others.texts}) {  // what a tap would go through to, and what may be the price
    for (const Rect& other : *all) sum += 3 * overlap(words, other) + 6 * overlap(arrow, other);
  }
  return sum;
}

void TaskGuideView::lay(const Rect& target, const Stand& stand) {
  const Way& way = ways[stand.direction - 1];
  const Point middle{target.x + target.w / 2, target.y + target.h / 2};
  const float tip = arrow_.pivotX(), inside = way.within ? depth : depth - tip;
  way_ = way.to;
  home_ = middle - way_ * (along(way.to, {target.w, target.h}) / 2 - inside);
  if (stand.direction == action_->arrow_type) home_ = home_ + shiftOf(*action_);
  home_ = {std::trunc(home_.x), std::trunc(home_.y)};
  arrow_.setRotation(way.quarterTurns * std::numbers::pi_v<float> / 2);

  const Point half = size_ * 0.5f, across{way.to.y, way.to.x};
  const float behind = along(way.to, half) + (stand.aside ? inside + furthest : tip + way.gap);
  const Point words = home_ - half - way.to * behind + across * (static_cast<float>(stand.aside) * (tip + along(across, half)));
  const Rect& view = GameManager::viewRect;
  const Point corner{std::trunc(std::clamp(words.x, edge, view.w - size_.x - edge) - home_.x),
                     std::trunc(std::clamp(words.y, edge, view.h - size_.y - edge) - home_.y)};
  bubble_.moveTo(corner.x, corner.y);
  text_.moveTo(corner.x + inset, corner.y);
}
