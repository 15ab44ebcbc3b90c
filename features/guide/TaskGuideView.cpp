#include "features/guide/TaskGuideView.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "game/core/App.h"
#include "game/core/GameManager.h"
#include "game/ui/GuideButtonManager.h"

namespace {
constexpr float furthest = 10, edge = 4;
constexpr float depth = 10;     // how far it reaches over the edge of its control
constexpr float inset = 5;      // of the words in their bubble
constexpr float small = 0.75f;  // where there is little room for them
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
float share(const std::vector<Rect>& parts, const Rect& whole) {
  float sum = 0;
  for (const Rect& part : parts) sum += share(part, whole);
  return sum;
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
  if (visible()) place(*target);
  moveTo(home_.x + way_.x * swing_, home_.y + way_.y * swing_);
}

// While its control moves it just goes along; where that comes to rest, it looks around.
void TaskGuideView::place(const Rect& target) {
  if (action_->arrow_type < 1 || action_->arrow_type > directions) return;  // it stays where the step before had it
  const bool isNew = !placed_, moved = placed_ != target;
  placed_ = target;
  if (isNew) return look(), chooseStand(target);
  lay(target, stand_);
  if (moved) faults_ = -1, looks_ = 1;
  if (--looks_ >= 0) return;
  looks_ = framesBetweenLooks;
  look();
  constexpr float bearable = 0.5f;
  if (faults_ < 0 || arrowFaults(stand_) + stand_.strange + wordFaults(target) > faults_ + bearable) chooseStand(target);
}

void TaskGuideView::look() {
  others_ = GuideButtonManager::othersAround(action_->button_id);
  texts_ = GuideButtonManager::textsAround(action_->button_id);
}

void TaskGuideView::chooseStand(const Rect& target) {
  std::optional<Stand> best;
  const auto compare = [&](const std::vector<Stand>& stands) {  // of one arrow
    lay(target, stands.front());
    const float arrow = arrowFaults(stands.front());
    for (const Stand& stand : stands) {
      lay(target, stand);
      const float found = arrow + stand.strange + wordFaults(target);
      if (!best || found < faults_) best = stand, faults_ = found;
    }
  };
  for (const bool deep : {false, true}) {
    for (int i = 0; i < directions; ++i) compare(usualStands(1 + (action_->arrow_type - 1 + i) % directions, deep));
  }
  lay(target, *best);
  if (hidden(others_, target) > 0) compare(anyPlaceFor(*best));
  looks_ = framesBetweenLooks;
  lay(target, stand_ = *best);
}

// With the words behind the arrow, or to one side of it.
std::vector<TaskGuideView::Stand> TaskGuideView::usualStands(int direction, bool deep) const {
  const Way& way = ways[direction - 1];
  const Point across{way.to.y, way.to.x};
  const float tip = arrow_.pivotX();
  std::vector<Stand> stands;
  for (const float scale : {1.f, small}) {
    const Point half = size_ * (scale / 2);
    for (const int aside : {0, -1, 1}) {
      const Point middle = way.to * -(along(way.to, half) + (aside ? 0 : tip + way.gap)) +
                           across * (static_cast<float>(aside) * (0.7f * tip + along(across, half)));
      stands.push_back({direction,
                        deep,
                        {middle.x - half.x, middle.y - half.y, 2 * half.x, 2 * half.y},
                        (aside ? 0.3f : 0) + (scale < 1 ? 0.3f : 0)});
    }
  }
  return stands;
}

std::vector<TaskGuideView::Stand> TaskGuideView::anyPlaceFor(const Stand& stand) const {
  constexpr float step = 16, far = 150;
  const Rect& view = GameManager::viewRect;
  std::vector<Stand> stands;
  for (const float scale : {1.f, small}) {
    const Point size = size_ * scale;
    for (float y = edge; y + size.y + edge <= view.h; y += step) {
      for (float x = edge; x + size.x + edge <= view.w; x += step) {
        const float away = std::hypot(x + size.x / 2 - home_.x, y + size.y / 2 - home_.y);
        stands.push_back(
            {stand.direction, stand.deep, {x - home_.x, y - home_.y, size.x, size.y}, away / far + (scale < 1 ? 0.3f : 0)});
      }
    }
  }
  return stands;
}

Rect TaskGuideView::wordBox() const {
  return {home_.x + bubble_.x() - std::abs(way_.x) * furthest, home_.y + bubble_.y() - std::abs(way_.y) * furthest,
          bubble_.width() + 2 * std::abs(way_.x) * furthest, bubble_.height() + 2 * std::abs(way_.y) * furthest};
}

Rect TaskGuideView::arrowBox() const {
  const Point half{arrow_.pivotX() + std::abs(way_.x) * furthest, arrow_.pivotY() + std::abs(way_.y) * furthest};
  return {home_.x - half.x, home_.y - half.y, 2 * half.x, 2 * half.y};
}

// How much its words lie on what can be tapped.
float TaskGuideView::hidden(const std::vector<Rect>& others, const Rect& target) const {
  return share(others, wordBox()) + share(target, wordBox());
}

bool TaskGuideView::hidesButtons() const {
  return target() && placed_ && hidden(GuideButtonManager::othersAround(action_->button_id), *placed_) > 0;
}

// What speaks against standing there, weighed against each other by looking at all that the guide points at.
float TaskGuideView::wordFaults(const Rect& target) const {
  const Rect words = wordBox(), arrow = arrowBox();
  const float covers = hidden(others_, target);
  return (covers > 0 ? 10 + 10 * covers : 0) + 10 * share(words, arrow) + 2 * share(texts_, words);
}

float TaskGuideView::arrowFaults(const Stand& stand) const {
  const Rect screen{0, 0, GameManager::viewRect.w, GameManager::viewRect.h}, arrow = arrowBox();
  const Point tip = home_ + way_ * arrow_.pivotX();
  float sum = (stand.direction != action_->arrow_type ? 0.6f : 0) + (stand.deep ? 0.5f : 0);
  if (!screen.contains(home_)) sum += 20;
  if (!GuideButtonManager::isTouched(action_->button_id, tip)) sum += 5;
  sum += 8 * share(others_, arrow) + 3 * share(texts_, arrow);
  if (!stand.deep) return sum;
  constexpr float near = 120;  // from within it would seem to mean what lies behind
  const Point ahead = tip + way_ * near;
  return sum + 4 * share(others_, {std::min(tip.x, ahead.x), std::min(tip.y, ahead.y), std::max(1.f, std::abs(ahead.x - tip.x)),
                                   std::max(1.f, std::abs(ahead.y - tip.y))});
}

void TaskGuideView::lay(const Rect& target, const Stand& stand) {
  const Way& way = ways[stand.direction - 1];
  const Point middle{target.x + target.w / 2, target.y + target.h / 2};
  const float size = along(way.to, {target.w, target.h}), tip = arrow_.pivotX();
  const float inside = stand.deep ? size / 2 - tip : way.within ? depth : depth - tip;
  way_ = way.to;
  home_ = middle - way_ * (size / 2 - inside);
  if (!stand.deep && stand.direction == action_->arrow_type) home_ = home_ + shiftOf(*action_);
  home_ = {std::trunc(home_.x), std::trunc(home_.y)};
  arrow_.setRotation(way.quarterTurns * std::numbers::pi_v<float> / 2);

  const Rect &view = GameManager::viewRect, &words = stand.words;
  const float scale = words.h / size_.y;
  const Point corner{std::trunc(std::clamp(home_.x + words.x, edge, view.w - words.w - edge) - home_.x),
                     std::trunc(std::clamp(home_.y + words.y, edge, view.h - words.h - edge) - home_.y)};
  bubble_.setScale(scale), text_.setScale(scale);
  bubble_.moveTo(corner.x, corner.y);
  text_.moveTo(corner.x + inset * scale, corner.y);
}
