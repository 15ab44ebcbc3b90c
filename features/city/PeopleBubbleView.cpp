#include "features/city/PeopleBubbleView.h"

#include "game/tables/LoadTips.h"
#include "game/ui/UITools.h"
#include "runtime/motion/Tween.h"

namespace {
constexpr float w = 160, tip = 30;  // how far from the edge the tip points down
}  // namespace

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
  const bool atEdge = speaker.x() < w - 2 * tip;  // of the map: then it is turned round
  background_->setScaleX(atEdge ? -1 : 1), background_->setX(atEdge ? w : 0);
  setPivot(atEdge ? tip : w - tip, background_->height());
  follow(speaker);
  setVisible(true);
  setScale(0.1f);
  Tween::to(*this, 0.5, {.scale = 1}).ease(Ease::outBack);
}

void PeopleBubbleView::close() {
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
