#include "features/hud/ChildIconView.h"

#include <algorithm>

#include "features/hud/MainFacade.h"

namespace {
constexpr int perRow = 3;
constexpr Point first{130, 130}, pitch{164, 160};
}  // namespace

void ChildIconView::open() {
  clear();
  const int parent = openData().to<int>();
  setTitleImage(parent == MainIconId::ZHENGBAICON2 ? "common/main/childrenTitle/zhengba_title"
                                                   : "common/main/childrenTitle/daily_title");
  for (const int id : MainIconRule::children(parent)) {
    if (const Ref<MainIconItem> item = MainFacade::getIconItem(id); item && MainIconRule::isIconOpen(id)) items_.push_back(item);
  }
  std::ranges::sort(items_, {}, [](const auto& item) {
    const int id = item->icon().iconId;
    return std::pair(MainIconRule::getOpenLev(id), id);
  });
  for (int i = 0; i < static_cast<int>(items_.size()); ++i) {
    const Point at = first + Point{pitch.x * static_cast<float>(i % perRow), pitch.y * static_cast<float>(i / perRow)};
    content().add(items_[i]).moveTo(at.x, at.y);
  }
}

void ChildIconView::clear() {
  for (const auto& item : items_) item->removeFromParent();
  items_.clear();
}
