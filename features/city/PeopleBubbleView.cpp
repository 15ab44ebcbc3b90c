/*
 * Shows a random tip in a bubble over a walking person's head for ten seconds. A caller can ask
 * hasRoom() whether the bubble will fit; show() then fixes text, side and pivot, and each step()
 * moves the bubble along until the time is up or the person is gone, when close() shrinks it. The
 * time spoken is the state between them: at its full value, as before the first show(), step()
 * does nothing.
 */
#include "features/city/PeopleBubbleView.h"

#include "features/city/CityPanel.h"
#include "game/core/GameManager.h"
#include "game/tables/LoadTips.h"
#include "game/ui/LayerManager.h"
#include "game/ui/UITools.h"
#include "runtime/motion/Tween.h"

namespace {
constexpr float w = 160, tallest = 110, tip = 30;  // how far from the edge the tip points down

// No icon lies over it.
bool isFree(const Rect& box) {
  if (!Rect{0, 0, GameManager::viewRect.w, GameManager::viewRect.h}.contains(box)) return false;
  // Nine points stand for the whole box: corners, middles of the edges and the centre.
  for (const float x : {0.f, 0.5f, 1.f}) {
    for (const float y : {0.f, 0.5f, 1.f}) {
      if (LayerManager::mainUILayer->hit({box.x + x * box.w, box.y + y * box.h})) return false;
    }
  }
  return true;
}
}  // namespace

bool PeopleBubbleView::hasRoom(const CityPeopleItem& speaker) {
  const bool turned = isTurned(speaker);
  // Looks at the start, after 5 seconds and after 10, since the speaker walks on while he talks.
  for (const Seconds later : {Seconds(0), Seconds(speech.count / 2000), Seconds(speech)}) {
    const Point head = CityPanel::onScreen(speaker.placeIn(later) + Point{speaker.width() / 2, 0});
    if (!isFree({head.x - (turned ? tip : w - tip), head.y - tallest, w, tallest})) return false;
  }
  return true;
}

// At the left edge of the screen.
bool PeopleBubbleView::isTurned(const CityPeopleItem& speaker) {
  // Takes the leftmost of where he is and where he will be in ten seconds, so that the side chosen
  // in show() suits the whole walk. Under 130 units from the edge, the bubble opens to the right.
  return CityPanel::onScreen({std::min(speaker.x(), speaker.placeIn(Seconds(speech)).x), 0}).x < w - tip;
}

PeopleBubbleView::PeopleBubbleView()
    : background_(UITools::createScale9Image("common/citybuild/bg_White", {.w = w})),
      text_(UITools::createAutoTxt("", {.x = 8, .y = 4, .w = 150, .h = 18}, Style::note.in(ColorUtils::BLACK), Grow::Down)) {
  add(background_), add(text_);
  setTouchable(false), setVisible(false);
}

void PeopleBubbleView::show(CityPeopleItem& speaker) {
  speaker_ = speaker;
  spoken_ = 0;
  text_->setHtml(Html::markup(LoadTips::getRandomTip()));
  background_->setHeight(text_->height() + 15);
  const bool turned = isTurned(speaker);
  // Mirroring flips the background to the left of its own x, so it is shifted by its width; the
  // text is a separate child and stays readable.
  background_->setScaleX(turned ? -1 : 1), background_->setX(turned ? w : 0);
  // The pivot lies on the tip, so the bubble grows out of the head and follow() can place it by
  // that point.
  setPivot(turned ? tip : w - tip, background_->height());
  follow(speaker);
  setVisible(true);
  setScale(0.1f);
  Tween::to(*this, 0.5, {.scale = 1}).ease(Ease::outBack);
}

void PeopleBubbleView::close() {
  // Marks the speech as over, or the next step() would start the shrinking again.
  spoken_ = speech.count;
  Tween::to(*this, 0.5, {.scale = 0}).onComplete({this, [this] { setVisible(false); }});
}

void PeopleBubbleView::step(Milliseconds passed) {
  if (spoken_ >= speech.count) return;
  spoken_ += passed.count;
  const Ref<CityPeopleItem> speaker = speaker_.lock();
  speaker&& spoken_ < speech.count ? follow(*speaker) : close();
}

void PeopleBubbleView::follow(const CityPeopleItem& speaker) {
  moveTo(std::trunc(speaker.x() + speaker.width() / 2), std::trunc(speaker.y()));  // over the head
}
