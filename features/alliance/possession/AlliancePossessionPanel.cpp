/*
 * Shows the buildings on the alliance's land as buttons and leads from them to their windows. A
 * constant table gives each building its picture, place and window, and the panel makes one button
 * per row. Whether a building is open is looked up afresh on every refresh and tap, so the buttons
 * hold no state that could grow stale. News of assets or buildings redraws the panel while it is
 * shown.
 */
#include "features/alliance/possession/AlliancePossessionPanel.h"

#include "features/alliance/Alliance.h"
#include "features/alliance/discuss/Discuss.h"
#include "features/alliance/shop/AllianceShop.h"
#include "game/core/GameManager.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Alliance.h"

namespace {
using namespace AllianceBuildType;
// The buttons keep references to these rows, so the table must outlive them, and the loop that
// makes them must not copy a row.
constexpr AllianceBuildPlace places[] = {{DISCUSS, "meetingHall", {555, 128}, WindowName::ALLIANCE_DISCUSS},
                                         {STORAGE, "treasury", {841, 261}, WindowName::ALLIANCE_STORAGE},
                                         {BARRACK, "barrack", {770, 150}, WindowName::ALLIANCE_BARRACK},
                                         {ARSENAL, "arsenal", {702, 301}, WindowName::ALLIANCE_ARSENAL},
                                         {FORGING, "forging", {470, 341}, WindowName::ALLIANCE_FURNACE},
                                         {SHOP, "shop", {280, 203}, WindowName::ALLIANCE_SHOP_PANEL}};

std::string pictureOf(const AllianceBuildPlace& place, bool open) {
  return std::string("alliance/possession/") + place.picture + (open ? "" : "2");
}
}  // namespace

AllianceBuildButton::AllianceBuildButton(const AllianceBuildPlace& place)
    : BitmapButton(UITools::createImage(pictureOf(place, true))),
      place_(place),
      lock_(add(UITools::createImage("alliance/possession/unopen"))) {
  // Centred across and 30 above the bottom edge: a lock 60 wide and 40 high on a picture of 200 by
  // 150 goes to 70, 80.
  lock_.moveTo((area().w - lock_.width()) / 2, area().h - lock_.height() - 30);
  onClick = [this] { tapped(); };
}

// The meeting hall counts as open whatever its record says, and so does a building without a
// record.
bool AllianceBuildButton::isOpen() const {
  const DiscussBuildVo* building = DiscussFacade::dataManager.getBuildVo(place_.building);
  return place_.building == DISCUSS || !building || building->isOpen();
}

void AllianceBuildButton::showOpen() {
  setImageTexture(pictureOf(place_, isOpen()));
  setName(pictureOf(place_, isOpen()));
  lock_.setVisible(!isOpen());
}

void AllianceBuildButton::tapped() {
  const DiscussBuildVo* building = DiscussFacade::dataManager.getBuildVo(place_.building);
  if (!building && (place_.building == STORAGE || place_.building == BARRACK))
    return Message::show("主公，该建筑尚未开放，敬请期待。");
  // Reaching the message means that a record exists, since isOpen() is true without one; building
  // can't be null here.
  if (!isOpen()) return Message::show("主公，需要" + building->noneTips() + "。");
  WindowManager::openWindow(place_.window, {}, WindowName::ALLIANCE_VIEW);
}

AlliancePossessionPanel::AlliancePossessionPanel() {
  for (const AllianceBuildPlace& place : places) {
    Ref<AllianceBuildButton> button = make<AllianceBuildButton>(place);
    add(button).placeAt(place.at.x, place.at.y);
    btnList_.push_back(button);
  }
  add_.onClick = [] {
    WindowManager::openWindow(WindowName::ALLIANCE_SHOPPANEL_NOTICE, std::string(AllianceShopFacade::howToEarn));
  };
  hearWhileShown(AllianceMsg::ALLIANCE_ASSETS_UPDATE, {this, &AlliancePossessionPanel::panelRefresh});
  hearWhileShown(DiscussMsg::BUILD_UPDATE, {this, &AlliancePossessionPanel::panelRefresh});
}

void AlliancePossessionPanel::panelRefresh() {
  personContributeText_.setText(std::to_string(GameManager::alliance.contribute));
  for (const Ref<AllianceBuildButton>& button : btnList_) button->showOpen();
}
