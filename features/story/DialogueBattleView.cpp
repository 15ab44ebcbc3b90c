/*
 * Darkens the battle around one hero and explains his skill in a box beside a guide's portrait.
 * Once the darkness has faded in, explain shows the pointer and the text. Meanwhile look asks
 * every 100 ms whether the lesson is learned, and calls its complete callback when it is.
 */
#include "features/story/DialogueBattleView.h"

#include "game/core/GameManager.h"

namespace {
constexpr float heroWidth = 96, heroHeight = 123, windowWidth = 592, windowHeight = 155;
constexpr const char* text =
    "主公，武将头像框<font color='#6ff227'>发光</font>时就表示他们可以释放"
    "<font color='#f39700'>怒气技能</font>哦~~"
    "在战场上让每个武将选准时机释放怒气技能可以起到出其不意的效果，快点试一下吧。";
}  // namespace

DialogueBattleView::DialogueBattleView(BattleLesson lesson) : lesson_(std::move(lesson)) {
  // The hole is centred on the hero: at (300, 500) with scale 0.5 it measures 48 by 61.5 and
  // starts at (276, 469.25).
  const Point size = Point{heroWidth, heroHeight} * lesson_.scale;
  masker_.setMask({lesson_.hero.x - size.x / 2, lesson_.hero.y - size.y / 2, size.x, size.y});
  masker_.setAlpha(0);
  pointer_.moveTo(lesson_.hero.x - 30, lesson_.hero.y - 20);
  pointer_.setAlpha(0);
  pointer_.setTouchable(false);
  buildContent();
  Tween::to(masker_, 0.5, {.alpha = 1}).onComplete({this, &DialogueBattleView::explain});
  App::timer.doLoop(100, {this, &DialogueBattleView::look});
}

void DialogueBattleView::buildContent() {
  content_.add(UITools::createScale9Image("common/tips/bg_Tips", {.w = windowWidth, .h = windowHeight}));
  constexpr Box portrait{.x = -70, .y = -99, .w = 244, .h = 250};
  constexpr float frame = 4;
  // A backing 4 larger on each side makes the portrait's frame: 252 by 258, starting at (-74,
  // -103).
  content_.add(UITools::createScale9Image(
      "common/tips/bg_Tips",
      {.x = portrait.x - frame, .y = portrait.y - frame, .w = portrait.w + 2 * frame, .h = portrait.h + 2 * frame}));
  BigCardImage& guide = content_.add(make<BigCardImage>(Rect{119, 70, portrait.w, portrait.h}));
  guide.moveTo(portrait.x, portrait.y);
  guide.resImage("card_10002");
  content_.add(UITools::createAutoTxt(text, {.x = 192, .y = 20, .w = 388}, Style::body, Grow::Down));
  content_.setPivot(331, 128);
  content_.placeAt(150, std::floor((GameManager::viewRect.h - windowHeight) / 2) - 30);
  content_.setTouchable(false);
  content_.setVisible(false);
  // Built stopped, because the box stays hidden until explain restarts it.
  pop_ = Tween::sequence({Tween::to(content_, 0.2, {.scale = 1.3}), Tween::to(content_, 0.2, {.scale = 1})}).stop();
}

void DialogueBattleView::explain() {
  Tween::to(pointer_, 0.3, {.alpha = 1});
  content_.setVisible(true);
  pop_.restart();
}

void DialogueBattleView::look() {
  if (!lesson_.learned()) return;
  // The polling ends before the callback runs, so complete is not called again by a later tick.
  App::timer.clearTimer({this, &DialogueBattleView::look});
  lesson_.complete();
}

// The timer and the tweens refer to this view and its parts, so they stop before the base class
// disposes of it.
void DialogueBattleView::dispose() {
  App::timer.clearTimer({this, &DialogueBattleView::look});
  Tween::stopAll(masker_), Tween::stopAll(pointer_);
  pop_.stop();
  BaseSprite::dispose();
}
