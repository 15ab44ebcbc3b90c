/*
 * Fills a building's card, which is reused for different buildings as tabs change. update() picks
 * one of three states: locked with the level that opens it, open but not yet known, or open with
 * its picture, level and price. Only the last goes on to showLevel() and saveGuideId(). The
 * buttons read the current building when tapped, so their handlers are set just once.
 */
#include "features/city/build/BuildItem.h"

#include "features/city/BuildInfo.h"
#include "features/city/BuildUpgrade.h"
#include "features/city/City.h"
#include "features/city/CityRule.h"
#include "features/city/build/BuildPicture.h"
#include "game/core/GameManager.h"
#include "game/ui/GuideButtonManager.h"
#include "game/window/SystemOpen.h"

namespace {
constexpr Rect pictureRoom{8, 49, 236, 140};

// A building without a case, such as the alliance's, gets an empty id, which saveGuideId() does
// not register.
const char* guideId(int building) {
  switch (building) {
    case BuildId::HALL: return "gj42";
    case BuildId::HERO_HALL: return "gj45";
    case BuildId::FORGE: return "gj46";
    case BuildId::ARSENAL: return "gj47";
    case BuildId::FARM: return "gj48";
    case BuildId::MARKET: return "gj49";
    case BuildId::STORAGE: return "gj50";
    case BuildId::BARRACK: return "gj51";
    default: return "";
  }
}

void setPicture(Image& image, std::string_view texture) {
  image.setTexture(UITools::getTexture(texture));
  // Takes the new texture's own size, or the image would keep that of the former one.
  image.readjustSize();
}
}  // namespace

BuildItem::BuildItem() : ui{*this} {
  ui.upgrade.onClick = [this] { BuildUpgrade::request(CityFacade::dataManager.getBuildVo(building_), &ui.upgrade); };
  ui.info.onClick = [this] { turn(!ui.back.visible()); };
}

void BuildItem::update(int building) {
  // Has to come before the id is overwritten, as it still names the former building's entry.
  if (building_ != building) GuideButtonManager::deleteButtonDic(ui.upgrade.id);
  building_ = building;
  BuildUpgrade::mark(ui.upgrade, building);
  setPicture(ui.title, getBuildTitleUrl(building));
  ui.title.moveTo(std::round((ui.background.width() - ui.title.width()) / 2), 7);

  const bool open = CityRule::getIsCityOpen(building);
  const Ref<CityBuildVo> known = CityFacade::dataManager.find(building);  // the server may not have named it yet
  // A card that was left on its back starts again from the front.
  turn(false);
  // Open but unknown shows neither part, just the background and the title.
  ui.open.setVisible(open && known);
  ui.closed.setVisible(!open);
  ui.opening.setText("主城" + std::to_string(systemOpen.iconOpenLev(CityRule::getOpenId(building))) + "级开启");
  if (!open || !known) return;
  showBuildPicture(ui.picture, *known, pictureRoom);
  showLevel(*known);
  saveGuideId();
}

void BuildItem::showLevel(const CityBuildVo& building) {
  const BuildRow& row = building.buildConfig();
  // A row with a food price is paid in food, any other in coins.
  const bool hall = building.id == BuildId::HALL, full = building.level >= CityBuildVo::maxLevel, food = row.upFood > 0;
  ui.level.setText("Lv." + std::to_string(building.level));
  ui.description.setText(row.desc);
  ui.hall.setText(hall ? building.hallConfig().funDes : "");
  ui.bars.setVisible(!hall);
  ui.bars.update(building);
  ui.price.setVisible(!full);
  setPicture(ui.costIcon, food ? "common/goods/medium_food" : "common/goods/medium_coin");
  // Sized after setPicture(), which would otherwise leave the texture's own size.
  ui.costIcon.setSize(32, 32);
  ui.costIcon.moveTo(86, 360);
  ui.cost.setText(std::to_string(food ? row.upFood : row.upCoin));

  const bool ruin = building.id == BuildId::ALLIANCE && !GameManager::alliance;
  // The highest level goes before the ruin, and the ruin before the usual button.
  ui.upgrade.setImageTexture(full ? "build/btn_fullLevel" : ruin ? "build/btn_rebuild" : "build/btn_up");
  ui.upgrade.setFilter(full ? FilterTools::grayFilter() : Filter());
}

void BuildItem::turn(bool toBack) {
  ui.back.setVisible(toBack);
  ui.front.setVisible(!toBack);
}

void BuildItem::saveGuideId() {
  ui.upgrade.setName("upgrade_" + std::to_string(building_));
  // The id is set even when it is empty, so that no former building's id stays on the button.
  ui.upgrade.id = guideId(building_);
  if (!ui.upgrade.id.empty()) GuideButtonManager::savePoint(ui.upgrade.id, ui.upgrade);
}
