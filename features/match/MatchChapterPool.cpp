/*
 * Scrolls through the chapter maps with a fixed number of views that are passed from chapter to
 * chapter. matchOpen() asks MatchScroll which chapters belong in the slots, reuses the views that
 * already show one of them, loads the others and then sets the position. show() hands each map the
 * visible stretch in its own units, so that it can hide what lies outside.
 */
#include "features/match/MatchChapterPool.h"

#include <algorithm>

#include "features/match/MatchFacade.h"
#include "game/tables/MatchItemRule.h"

namespace {
// What must stay free of the title and of the chests: from the first stage's flag to the lowest plate.
constexpr float top = 134, bottom = 570, title = 48, chests = 85;
// Shrinks the maps when the height is short, but doesn't enlarge them: 351 gives (351 - 133) / 436
// = 0.5, and from 569 upwards the scale is 1.
float scaleFor(float h) { return std::min(1.f, (h - title - chests) / (bottom - top)); }
}  // namespace

// The size is divided by the scale that is set right after, so on the screen the strip still
// measures w by h.
MatchChapterPool::MatchChapterPool(float w, float h)
    : ScrollView(w / scaleFor(h), h / scaleFor(h), {.layout = ScrollType::HORIZONTAL}) {
  setScale(scaleFor(h));
  for (int slot = 0; slot < MatchScroll::slots; ++slot) {
    views_.emplace_back(&content().add(make<MatchChapterView>()));
    // Centres the map, but not so high that its first flag would slip under the title.
    views_.back()->setY(std::max(std::round((area().h - MatchItemRule::mapSize.y) / 2), title / scaleFor(h) - top));
  }
}

int MatchChapterPool::chapterInView() const {
  for (const Ref<MatchChapterView>& view : views_) {
    // The right edge is excluded, so a position on the border belongs to the next map alone.
    if (view->chapterId() > 0 && view->x() <= scrollPosition() && scrollPosition() < view->x() + view->area().w)
      return view->chapterId();
  }
  return chapterId_;
}

// A map that shows a chapter that is still wanted only moves to its new place.
void MatchChapterPool::matchOpen(int chapterId, float x, bool anew) {
  chapterId_ = chapterId;
  const auto chapters = MatchScroll::getChapterList(chapterId, MatchFacade::dataManager.getLastChapterId());
  for (int slot = 0; slot < MatchScroll::slots; ++slot) {
    const auto known = std::ranges::find(views_, chapters[slot], &MatchChapterView::chapterId);
    // Swapping keeps every view in the strip; the displaced one may be matched or reloaded in a
    // later slot.
    if (chapters[slot] > 0 && known != views_.end()) std::swap(views_[slot], *known);
  }
  length_ = 0;
  for (int slot = 0; slot < MatchScroll::slots; ++slot) {
    // Loading a chapter refreshes all its stages, so it is skipped for a map that already shows
    // it, unless the stages have changed.
    if (anew || views_[slot]->chapterId() != chapters[slot]) views_[slot]->setChapterId(chapters[slot]);
    views_[slot]->setX(MatchScroll::slotX(slot, chapterId));
    // Ends up at the right edge of the last slot with a real chapter, so empty slots add no
    // length.
    if (chapters[slot] > 0) length_ = views_[slot]->x() + views_[slot]->area().w;
  }
  // Comes after length_ is known, since contentLength() returns it.
  scrollToPosition(MatchScroll::slotX(MatchScroll::focus, chapterId) + x);
  show();
}

void MatchChapterPool::selectMatchStep(const MatchStepVo* step) {
  for (const Ref<MatchChapterView>& view : views_) view->selectMatchStep(step);
}

void MatchChapterPool::show() {
  ScrollView::show();
  for (const Ref<MatchChapterView>& view : views_) {
    // With the content at -500 and a map at 400, the visible part begins at 100 in that map.
    const float left = -content().x() - view->x();
    view->showWithin(left, left + area().w);
  }
}
