/*
 * Keeps a line of icons in which an icon's place follows from how many smaller ids are present.
 * Adding or removing one moves the rest at once; makeRoom() slides them instead, ahead of an icon
 * still to come.
 */
#include "features/hud/MainIconView.h"

#include "runtime/motion/Tween.h"

void MainIconView::addIcon(const Ref<MainIconItem>& icon) {
  items_[icon->icon().iconId] = icon;
  add(icon);
  arrange();
}

void MainIconView::makeRoom(int iconId, Seconds time) {
  removeIcon(iconId);
  ptrdiff_t index = 0;
  for (const auto& [id, item] : items_) {
    // One place further than now: with icons 5 and 7 and room wanted for 6, icon 7 slides from
    // place 1 to place 2.
    const Point next = place(index++ + 1);
    if (id > iconId) Tween::to(*item, time, {.x = next.x, .y = next.y}).ease(Ease::outBack);
  }
}

void MainIconView::removeIcon(int iconId) {
  const auto gone = items_.extract(iconId);
  if (gone.empty()) return;
  gone.mapped()->removeFromParent();
  arrange();
}

// Works for an absent id too: lower_bound finds the first id not below it, so 6 among 5 and 7 gets
// place 1.
Point MainIconView::getIconPoint(int iconId) const { return place(std::distance(items_.begin(), items_.lower_bound(iconId))); }

void MainIconView::arrange() {
  for (const auto& [id, item] : items_) {
    const Point at = getIconPoint(id);
    item->moveTo(at.x, at.y);
  }
}
