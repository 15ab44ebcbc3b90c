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
constexpr int framesBetweenLooks = 20;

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
float share(const Rect& part, const Rect& whole) {
  const Rect common = part.intersect(whole);
  return common.w * common.h / std::max(1.f, whole.w * whole.h);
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
  const Point size = bubbleSize(action.arrow_msg);
  bubble_.setSize(size.x, size.y);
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
  if (visible()) place(*target);
  moveTo(home_.x + way_.x * swing_, home_.y + way_.y * swing_);
}

// While its control moves it just goes along; where that comes to rest, it looks around.
void TaskGuideView::place(const Rect& target) {
  if (action_->arrow_type < 1 || action_->arrow_type > directions) return;  // it stays where the step before had it
  const bool isNew = !placed_, moved = placed_ != target;
  placed_ = target;
  if (isNew) return chooseStand(target);
  lay(target, stand_);
  if (moved) faults_ = -1, looks_ = 1;
  if (--looks_ >= 0) return;
  looks_ = framesBetweenLooks;
  constexpr float bearable = 0.5f;
  if (faults_ < 0 || faults(target, stand_, GuideButtonManager::textsAround(action_->button_id)) > faults_ + bearable)
    chooseStand(target);
}

void TaskGuideView::chooseStand(const Rect& target) {
  const std::vector<Rect> texts = GuideButtonManager::textsAround(action_->button_id);
  std::optional<Stand> best;
  for (const bool deep : {false, true}) {
    for (int i = 0; i < directions; ++i) {
      for (const int aside : {0, -1, 1}) {
        const Stand stand{1 + (action_->arrow_type - 1 + i) % directions, deep, aside};
        lay(target, stand);
        const float found = faults(target, stand, texts);
        if (!best || found < faults_) best = stand, faults_ = found;
      }
    }
  }
  looks_ = framesBetweenLooks;
  lay(target, stand_ = *best);
}

Rect TaskGuideView::words() const { return {home_.x + bubble_.x(), home_.y + bubble_.y(), bubble_.width(), bubble_.height()}; }

Rect TaskGuideView::arrowBox() const {
  const Point half{arrow_.pivotX() + std::abs(way_.x) * furthest, arrow_.pivotY() + std::abs(way_.y) * furthest};
  return {home_.x - half.x, home_.y - half.y, 2 * half.x, 2 * half.y};
}

// What speaks against standing there, weighed against each other by looking at all that the guide points at.
float TaskGuideView::faults(const Rect& target, const Stand& stand, const std::vector<Rect>& texts) const {
  const std::string& id = action_->button_id;
  const Rect screen{0, 0, GameManager::viewRect.w, GameManager::viewRect.h}, arrow = arrowBox(), bubble = words();
  const Point tip = home_ + way_ * arrow_.pivotX();
  float sum = (stand.direction != action_->arrow_type ? 0.6f : 0) + (stand.deep ? 0.5f : 0) + (stand.aside ? 0.3f : 0);
  if (!screen.contains(home_)) sum += 20;
  if (!GuideButtonManager::isTouched(id, tip)) sum += 5;
  sum += 10 * share(bubble, arrow) + 6 * std::max(0.f, share(bubble, target) - 0.25f);  // a large card may carry the words
  sum += 8 * GuideButtonManager::othersUnder(arrow, id) + 4 * GuideButtonManager::othersUnder(bubble, id);
  for (const Rect& text : texts) sum += 3 * share(text, arrow) + 2 * share(text, bubble);
  if (!stand.deep) return sum;
  constexpr float near = 120;  // from within it would seem to mean what lies behind
  const Point ahead = tip + way_ * near;
  return sum +
         4 * GuideButtonManager::othersUnder(
                 {std::min(tip.x, ahead.x), std::min(tip.y, ahead.y), std::abs(ahead.x - tip.x), std::abs(ahead.y - tip.y)}, id);
}

void TaskGuideView::lay(const Rect& target, const Stand& stand) {
  const Way& way = ways[stand.direction - 1];
  const Point middle{target.x + target.w / 2, target.y + target.h / 2}, across{way.to.y, way.to.x};
  const Point half{bubble_.width() / 2, bubble_.height() / 2};  // of the words
  const float size = along(way.to, {target.w, target.h}), tip = arrow_.pivotX();
  const float inside = stand.deep ? size / 2 - tip : way.within ? depth : depth - tip;
  way_ = way.to;
  home_ = middle - way_ * (size / 2 - inside);
  if (!stand.deep && stand.direction == action_->arrow_type) home_ = home_ + shiftOf(*action_);
  home_ = {std::trunc(home_.x), std::trunc(home_.y)};
  arrow_.setRotation(way.quarterTurns * std::numbers::pi_v<float> / 2);

  Point words = home_ - way_ * (along(way_, half) + (stand.aside ? 0 : tip + way.gap));
  if (stand.aside) words = words + across * (static_cast<float>(stand.aside) * (0.7f * tip + along(across, half)));
  const Rect& view = GameManager::viewRect;
  const Point corner{std::trunc(std::clamp(words.x - half.x, edge, view.w - 2 * half.x - edge) - home_.x),
                     std::trunc(std::clamp(words.y - half.y, edge, view.h - 2 * half.y - edge) - home_.y)};
  bubble_.moveTo(corner.x, corner.y);
  text_.moveTo(corner.x + 5, corner.y);
  text_.setSize(bubble_.width() - 10, bubble_.height());
}
