/*
 * Fills a window with the icons that belong to one parent icon, three to a row. The items aren't
 * made here: open() borrows those that MainFacade hands out, and clear() takes them off again and
 * drops the references.
 */
#include "features/hud/ChildIconView.h"

#include <algorithm>

#include "features/hud/MainFacade.h"

namespace {
constexpr int perRow = 3;
constexpr Point first{300, 130}, pitch{164, 160};  // the middle of the first row
}  // namespace

void ChildIconView::open() {
  clear();
  const int parent = openData().to<int>();
  const bool contests = parent == MainIconId::ZHENGBAICON2;
  setTitleImage(contests ? "common/main/childrenTitle/zhengba_title" : "common/main/childrenTitle/daily_title");
  UITools::setTexture(scene_, contests ? "iconGroup/contests" : "iconGroup/daily");
  for (const int id : MainIconRule::children(parent)) {
    if (const Ref<MainIconItem> item = MainFacade::getIconItem(id); item && MainIconRule::isIconOpen(id)) items_.push_back(item);
  }
  // Sorted by the level at which they open, then by id, so icons of equal level keep a fixed
  // order.
  std::ranges::sort(items_, {}, [](const auto& item) {
    const int id = item->icon().iconId;
    return std::pair(MainIconRule::getOpenLev(id), id);
  });
  const int count = static_cast<int>(items_.size());
  const float lower = count > perRow ? 0 : 50;  // a single row stands in the middle
  for (int i = 0; i < count; ++i) {
    const int row = i / perRow, inRow = std::min(perRow, count - row * perRow);
    // Distance from the row's middle, in icons. With five icons the first row gets -1, 0, 1 (x
    // 136, 300, 464) and the second, holding two, gets -0.5 and 0.5 (x 218, 382).
    const float aside = static_cast<float>(i % perRow) - static_cast<float>(inRow - 1) / 2;
    content().add(items_[i]).moveTo(first.x + pitch.x * aside, first.y + lower + pitch.y * static_cast<float>(row));
  }
}

void ChildIconView::clear() {
  for (const auto& item : items_) item->removeFromParent();
  items_.clear();
}
