/*
 * Draws one chapter: a ground, the stages at fixed places and the lines between them. Images and
 * items are created once, and setChapterId() refills them through tabStep() from the data manager,
 * hiding the lines that aren't needed. showWithin() works on the number of stages that tabStep()
 * left in shown_, so it depends on that having run.
 */
#include "features/match/MatchChapterView.h"

#include <numbers>

#include "features/match/MatchFacade.h"
#include "game/tables/MatchItemRule.h"

MatchChapterView::MatchChapterView() {
  for (const MatchItemRule::Line& line : MatchItemRule::lines) {
    Image& image = *lines_.emplace_back(&add(UITools::createImage("match/point_green")));
    // The pivot lies in the middle, so that the line turns about the point it is moved to.
    image.setPivot(image.width() / 2, image.height() / 2);
    image.moveTo(line.middle.x, line.middle.y);
    image.setRotation(line.degrees * std::numbers::pi_v<float> / 180);
    image.setTouchable(false);
  }
  for (const Point& place : MatchItemRule::items) items_.emplace_back(&add(make<MatchItem>()))->moveTo(place.x, place.y);
  ground_.setOpaque(true);
}

void MatchChapterView::setChapterId(int chapterId) {
  chapterId_ = chapterId;
  UITools::setTexture(ground_, chapterId % 2 ? "match/bg_map_1" : "match/bg_map_2");
  tabStep();
}

void MatchChapterView::tabStep() {
  const std::vector<Ref<MatchStepVo>> steps = MatchFacade::dataManager.getMatchChapterList(chapterId_);
  shown_ = std::min(steps.size(), items_.size());
  // Items beyond the stages get null, which clears what an earlier chapter left in them.
  for (size_t i = 0; i < items_.size(); ++i) items_[i]->update(i < shown_ ? steps[i] : nullptr);
  for (size_t i = 0; i < lines_.size(); ++i) {
    lines_[i]->setVisible(i + 1 < shown_);
    if (i + 1 >= shown_) continue;
    const bool isOpen = steps[i + 1]->state() != MatchStepVo::NOT_OPENED;
    UITools::setTexture(*lines_[i], isOpen ? "match/point_green" : "match/point_gray");
  }
  // An empty map doesn't ask, because gotoVo() also schedules the newly opened stage to be
  // forgotten.
  selectMatchStep(shown_ ? MatchFacade::dataManager.gotoVo().get() : nullptr);
}

void MatchChapterView::selectMatchStep(const MatchStepVo* step) {
  // Without the check for null, a null step would select every item that has no stage.
  for (size_t i = 0; i < items_.size(); ++i) items_[i]->setSelected(step && items_[i]->stepVo() == step);
}

void MatchChapterView::showWithin(float left, float right) {
  constexpr float reach = 110;  // of a stage to either side, with its ring
  setVisible(left < area().w && right > 0);
  // A stage at x 100 still shows when the view begins at 200, since 100 + 110 lies beyond it, but
  // not at 215.
  for (size_t i = 0; i < shown_; ++i) items_[i]->setVisible(items_[i]->x() + reach > left && items_[i]->x() - reach < right);
}
