#include "features/hud/MainTotalView.h"

#include "features/hud/MainFacade.h"
#include "game/core/GameManager.h"
#include "game/ui/LayerManager.h"
#include "runtime/motion/Tween.h"

namespace {
constexpr Seconds slide = 0.5, settled = 0.54;
constexpr float pitch = 96, narrow = 76;  // from icon to icon
}  // namespace

MainTotalView::MainTotalView() {
  buildAreas();
  for (const MainIconVo& icon : MainIconRule::all()) items_[icon.iconId] = make<MainIconItem>(icon);
  for (const MainIconVo& icon : MainIconRule::all()) {
    if (!icon.later) addIcon(icon.iconId);
  }
}

void MainTotalView::buildAreas() {
  using enum MainIconAreaType;
  const float w = GameManager::viewRect.w, h = GameManager::viewRect.h;
  const float activePitch = std::min(86.f, (w - 645) / 5);  // six of them between the VIP plate and the resources
  const bool low = h < 600;                                 // the right edge has no room for four icons
  const float leftPitch = std::min(pitch, (h - 245) / 3);   // but the left one has
  const struct {
    MainIconAreaType type;
    Point first, step;
  } areas[] = {
      {Active, {w - 236, 50}, {-activePitch, 0}},
      {Left, {50, 191}, {0, leftPitch}},
      {Right, {w - 55, 166}, {0, narrow}},
      {Everyday, {w - 55, low ? h - 154 : h - 264}, low ? Point{-pitch, 0} : Point{0, pitch}},
      {Action, {w - 64, h - 50}, {-pitch, 0}},
      {Vip, {304, 48}, {}},
      {FirstCharge, {w - 135, 166}, {}},
      {Vitality, {150, 191}, w < 1138 ? Point{pitch, 0} : Point{0, leftPitch}},  // clear of the farm's sign
      {Chat, {43, h - 54 - leftPitch}, {0, leftPitch}},
  };
  for (const auto& area : areas) areas_[area.type] = &addBelow(make<MainIconView>(area.first, area.step), hero_);
}

void MainTotalView::open() {
  if (!parent()) LayerManager::mainUILayer->add(Ref<MainTotalView>(this));
  refresh();
}

// The player may have reached an icon's level.
void MainTotalView::refresh() {
  for (const int icon : std::exchange(waiting_, {})) addIcon(icon);
  hero_.refresh();
  resources_.refresh();
  items_.at(MainIconId::VIP)->updateLevel(GameManager::playerVo->vipLev);
}

Ref<MainIconItem> MainTotalView::getIconItem(int iconId) const {
  const auto found = items_.find(iconId);
  return found == items_.end() ? nullptr : found->second;
}

MainIconView* MainTotalView::areaOf(int iconId) const {
  const MainIconVo* icon = MainIconRule::find(iconId);
  const auto area = icon ? areas_.find(icon->area) : areas_.end();
  return area == areas_.end() ? nullptr : area->second;
}

void MainTotalView::addIcon(int iconId) {
  const Ref<MainIconItem> item = getIconItem(iconId);
  if (!item) return;
  if (!MainIconRule::isIconOpen(iconId)) return void(waiting_.insert(iconId));
  if (MainIconView* area = areaOf(iconId)) area->addIcon(item);
  if (iconId == MainIconId::FIRST_CHARGE) item->setEffect(true);
  sumUp(item->icon().parent);
  glowFor(item->icon().parent);
}

void MainTotalView::addNewIcon(int iconId) {
  MainIconView* area = areaOf(iconId);
  if (!area) return addIcon(iconId);
  if (MainIconRule::isIconOpen(iconId)) area->makeRoom(iconId, slide);
  after(settled, {this, [this, iconId] {
                    addIcon(iconId);
                    App::gameBus.sendMsg(MainIconMsg::FUNCTION_OPEN_COMPLETE);
                  }});
}

void MainTotalView::removeIcon(int iconId) {
  waiting_.erase(iconId);
  if (MainIconView* area = areaOf(iconId)) area->removeIcon(iconId);
}

void MainTotalView::changeNum(int iconId, Amount num) {
  const Ref<MainIconItem> item = getIconItem(iconId);
  if (!item) return;
  item->changeNum(num);
  sumUp(item->icon().parent);
}

void MainTotalView::setEffect(int iconId, bool show) {
  const Ref<MainIconItem> item = getIconItem(iconId);
  if (!item) return;
  item->setEffect(show);
  glowFor(item->icon().parent);
}

void MainTotalView::glowFor(int parentId) {
  const auto glows = [this](int child) { return MainIconRule::isIconOpen(child) && items_.at(child)->glows(); };
  if (const Ref<MainIconItem> parent = getIconItem(parentId))
    parent->setEffect(std::ranges::any_of(MainIconRule::children(parentId), glows));
}

// What waits inside its window shows on the icon that opens it.
void MainTotalView::sumUp(int parentId) {
  const Ref<MainIconItem> parent = getIconItem(parentId);
  if (!parent) return;
  Amount sum = 0;
  for (const int child : MainIconRule::children(parentId)) {
    if (MainIconRule::isIconOpen(child)) sum += std::max<Amount>(0, items_.at(child)->iconNum());
  }
  parent->changeNum(sum);
}

std::optional<Point> MainTotalView::getIconPoint(int iconId) const {
  const MainIconVo* icon = MainIconRule::find(iconId);
  if (icon && icon->parent) iconId = icon->parent;
  const MainIconView* area = areaOf(iconId);
  return area ? std::optional(area->toStage(area->getIconPoint(iconId))) : std::nullopt;
}
