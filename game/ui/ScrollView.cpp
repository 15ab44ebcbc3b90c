/*
 * Moves a content sprite behind a clipped window; the scroller holds the position, and shown_ is
 * the one last drawn. A finger goes through begin(), tryDrag(), follow() and letGo(), while run()
 * hooks up onFrame(), which steps the scroller, shows each change and tells when it rests. stack()
 * lays the things out and keeps the earlier layouts for a moment, so that hit() can lead a touch
 * to what lay there before.
 */
#include "game/ui/ScrollView.h"

#include "runtime/Loop.h"
#include "runtime/Screen.h"

namespace {
constexpr float arrowReach = 10;
constexpr Seconds wheelTime = 0.12, pageTime = 0.25;
constexpr float flick = 300;            // units a second: turns the page, however short the way
constexpr Milliseconds reaction = 350;  // of a player, to what has come under his finger
}  // namespace

ScrollView::ScrollView(float w, float h, const ScrollOptions& options) : options_(options) {
  add(content_);
  if (options.bar) bar_ = Ref<ScrollBar>(&add(make<ScrollBar>()));
  if (bar_) bar_->onDrag = [this](float share) { scrollToPosition(share * maxScrollPosition()); };
  resize({w, h});
  if (!options.none.empty()) setNone(options.none);
}

void ScrollView::resize(Point window) {
  window_ = window;
  setClip(Rect{0, 0, window.x, window.y});
  if (bar_) bar_->place(window);
  show();
}

float ScrollView::contentLength() const {
  const Rect all = content_->area();
  return horizontal() ? all.right() : all.bottom();
}

float ScrollView::maxScrollPosition() {
  // Set anew at each call, since the content may have changed its size in between.
  scroller_.setLimit(contentLength() - along(window_));
  return scroller_.limit();
}

void ScrollView::forgetEarlier() {
  std::erase_if(earlier_, [](const Lay& lay) { return Clock::now() - lay.until >= reaction; });
}

void ScrollView::stack() {
  forgetEarlier();
  // The old layout is closed with the position that was really drawn, before the things are moved.
  lay_.scrolled = shown_, lay_.until = Clock::now();
  if (!lay_.things.empty()) earlier_.push_back(std::exchange(lay_, {}));
  float at = 0;
  for (size_t i = 0; i < content_->count(); ++i) {
    DisplayObject& child = content_->child(i);
    const Point place = point(at, 0);
    child.moveTo(place.x, place.y);
    // A thing's stretch includes the gap after it: heights of 50 and 30 with a gap of 2 give 0 to
    // 52 and 52 to 84, with no hole between for pushedOn().
    const float from = std::exchange(at, at + along({child.width() + options_.gap.x, child.height() + options_.gap.y}));
    lay_.things.push_back({child, from, at});
  }
  show();
  showNone(!content_->count());
}

void ScrollView::setArrows(DisplayObject& previous, DisplayObject& next) {
  previous_ = previous;
  next_ = next;
  show();
}

void ScrollView::setNone(std::string_view words) {
  constexpr float line = 56, between = 8;
  // New words replace the whole sprite, so whether it was showing is carried over.
  const bool shown = none_ && none_->visible();
  if (none_) none_->removeFromParent();
  none_ = make<Sprite>();
  const auto picture = UITools::createImage(options_.sign);
  const float above = picture->height() + between;
  // In a window 300 high a sign of 150 fits, as 158 + 56 = 214. The block starts at 43 and the
  // words at 201. Without room for the sign, the words alone are centred.
  const bool fits = above + line <= window_.y && picture->width() <= window_.x;
  const float top = std::max(0.f, std::floor((window_.y - line - (fits ? above : 0)) / 2));
  if (fits) none_->add(picture).moveTo(std::floor((window_.x - picture->width()) / 2), top);
  none_->add(UITools::createTxt(words, {.x = 8, .y = top + (fits ? above : 0), .w = window_.x - 16, .h = line},
                                Style::body.middle().in(ColorUtils::GREY)));
  none_->setTouchable(false);
  none_->setVisible(shown);
  add(none_);
}

void ScrollView::showNone(bool none) {
  if (none_) none_->setVisible(none);
}

int ScrollView::page() const { return static_cast<int>(std::round(scrollPosition() / std::max(1.f, along(window_)))); }

void ScrollView::scrollToPosition(float position, Seconds time) {
  maxScrollPosition();
  scroller_.moveTo(position, time);
  if (scroller_.moving()) run();
  if (shown_ != scrollPosition()) moved();
}

void ScrollView::show() {
  const float limit = maxScrollPosition();
  shown_ = scrollPosition();
  const Point place = point(-shown_, 0);
  content_->moveTo(place.x, place.y);
  // Below 0 hides the bar, and a limit of 0 is never divided by.
  if (bar_) bar_->show(limit > 0 ? shown_ / limit : -1);
  if (DisplayObject* previous = previous_.get()) previous->setVisible(shown_ > arrowReach);
  if (DisplayObject* next = next_.get()) next->setVisible(shown_ < limit - arrowReach);
}

void ScrollView::moved() {
  show();
  onScroll();
}

void ScrollView::run() {
  // Once the view itself moves, the earlier layouts no longer tell what lies under the finger.
  earlier_.clear();
  Loop::frames().add({this, &ScrollView::onFrame});
}

void ScrollView::onFrame(Seconds time) {
  maxScrollPosition();
  scroller_.step(time);
  // Taken off before the listeners are told: one of them may start a new move, and its run() must
  // not be undone here.
  if (!scroller_.moving()) Loop::frames().remove({this, &ScrollView::onFrame});
  if (shown_ != scrollPosition()) moved();
  // Asked again, because onScroll may have set it moving once more.
  if (!scroller_.moving()) onComplete();
}

// Say a thing lay at 0 to 52 and a new one has pushed it to 52, with nothing scrolled. A touch at
// 20 meant it, the result is 52, and hit() looks at 72 instead.
std::optional<float> ScrollView::pushedOn(Point own) {
  forgetEarlier();
  if (earlier_.empty() || (bar_ && bar_->bounds().contains(own))) return 0;
  // The oldest layout within the reaction time: the player may have aimed by it.
  const Lay& seen = earlier_.front();
  const float at = along(own) + seen.scrolled;
  const auto meant =
      std::ranges::find_if(seen.things, [at](const Lay::Thing& thing) { return thing.from <= at && at < thing.to; });
  if (meant == seen.things.end()) return 0;
  const Ref<DisplayObject> object = meant->object.lock();
  if (!object || object->parent() != content_.get()) return std::nullopt;
  return along({object->x(), object->y()}) - shown_ - (meant->from - seen.scrolled);
}

DisplayObject* ScrollView::hit(Point own) {
  // Settled while no finger is down and then kept, so that one touch does not change its target
  // halfway.
  if (!finger_) aside_ = pushedOn(own);
  DisplayObject* found = aside_ ? Sprite::hit(own + point(*aside_, 0)) : nullptr;
  // Bare places in the window answer as the view itself, so it can be dragged there too. So does a
  // place whose thing has gone.
  return found || !area().contains(own) ? found : this;
}

void ScrollView::touch(Touch& touch) {
  Sprite::touch(touch);
  if (touch.phase == Touch::Wheel) return wheel(touch);
  if (dragging_) return touch.drag();  // by another finger
  if (touch.phase == Touch::Began) return begin(touch);
  if (finger_ != touch.finger) return;
  if (touch.phase == Touch::Moved && !touch.dragged) tryDrag(touch);
  if (touch.phase == Touch::Ended) end(touch);
}

void ScrollView::begin(const Touch& touch) {
  finger_ = touch.finger;
  began_ = touch.at;
  // Remembered until the finger is lifted: end() then makes the touch a drag, and it taps nothing.
  caught_ = scroller_.moving();
  if (caught_) scroller_.hold();
}

void ScrollView::tryDrag(Touch& touch) {
  const Point way = touch.at - began_;
  // A way that is too short, or goes more across than along, does not move this view.
  if (std::abs(along(way)) < Touch::tapReach || std::abs(along(way)) < std::abs(across(way))) return;
  if (options_.stillIfFits && maxScrollPosition() <= 0) return;
  dragging_ = true;
  touch.drag();
  scroller_.hold();
  // Heard from the stage, so that the finger is still followed outside the window. letGo() takes
  // this off again.
  if (Screen* screen = Screen::current()) screen->stage().touches().add({this, &ScrollView::follow});
  run();
  onStart();
}

void ScrollView::follow(Touch& touch) {
  if (finger_ != touch.finger) return;
  touch.drag();
  // A finger that goes up by 10 scrolls 10 further.
  if (touch.phase == Touch::Moved) scroller_.follow(along(touch.beforeIn(*this)) - along(touch.in(*this)));
  if (touch.phase == Touch::Ended) letGo();
}

void ScrollView::end(Touch& touch) {
  const Point way = touch.at - began_;
  if (caught_ || std::max(std::abs(way.x), std::abs(way.y)) >= Touch::tapReach) touch.drag();
  letGo();
}

void ScrollView::letGo() {
  // Read before the flags are cleared. After a plain tap the scroller is left as it is.
  const bool held = dragging_ || caught_;
  finger_.reset();
  dragging_ = caught_ = false;
  if (Screen* screen = Screen::current()) screen->stage().touches().remove({this, &ScrollView::follow});
  if (!held) return;
  scroller_.release();
  // After release(), so that the way to a page replaces the free glide.
  if (options_.pages) scroller_.moveTo(nextPage() * along(window_), pageTime);
}

float ScrollView::nextPage() const {
  const float page = scrollPosition() / along(window_), speed = scroller_.speed();
  // At 1.2 pages a slow finger goes back to 1, one with a speed of 400 on to 2.
  return std::abs(speed) < flick ? std::round(page) : speed > 0 ? std::ceil(page) : std::floor(page);
}

void ScrollView::wheel(Touch& touch) {
  const Point way = touch.at - touch.before;
  // Before stop(), so a view with nothing to scroll does not hold up the wheel for others.
  if (maxScrollPosition() <= 0) return;
  touch.stop();
  const bool starts = !scroller_.moving();
  const float step = along(way) != 0 ? along(way) : across(way);  // a mouse has one wheel
  // Counted from the goal and not the position, so quick turns add up. With pages, turns during a
  // motion are passed over, or one spin would run through several.
  if (!options_.pages) scroller_.moveTo(scroller_.goal() - step, wheelTime);
  else if (starts) scroller_.moveTo(static_cast<float>(page() + (step < 0 ? 1 : -1)) * along(window_), pageTime);
  run();
  if (starts) onStart();
}

// A window that closes under the finger never hears of its end.
void ScrollView::removedFromStage() {
  // Asked first, for the steps below end the motion.
  const bool interrupted = scroller_.moving();
  lay_ = {}, earlier_.clear();
  letGo();
  Loop::frames().remove({this, &ScrollView::onFrame});
  // After letGo(), which may have set a page as the new goal. The view then rests at its end
  // instead of halfway.
  scroller_.jumpTo(scroller_.goal());
  if (!interrupted) return;
  moved();
  onComplete();
}

Ref<ScrollView> UITools::createScroll(const Box& box, const ScrollOptions& options) {
  auto view = make<ScrollView>(box.w, box.h, options);
  view->moveTo(box.x, box.y);
  return view;
}
