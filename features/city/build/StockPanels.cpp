/*
 * Three windows share one layout and differ in the Look they pass to the base constructor and in
 * showStock(). open() fills in the picture, name, level and description, then calls showStock()
 * for the two bars. The farm and the market hand their labels to showHarvest(), which reads the
 * building; the storage reads the player instead.
 */
#include "features/city/build/StockPanels.h"

#include "features/city/City.h"
#include "features/city/build/BuildPicture.h"
#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"

namespace {
constexpr Rect pictureRoom{22, 76, 192, 152};

std::string shares(Amount value, Amount max) { return std::to_string(value) + " / " + std::to_string(max); }
}  // namespace

StockPanel::StockPanel(const Look& look)
    : BaseWindow({.w = 545, .h = 415}),
      first(content().add(make<ResourceInfoBar>(look.firstIcon, Box{.x = 80, .y = 256, .w = 400}))),
      second(content().add(make<ResourceInfoBar>(look.secondIcon, Box{.x = 80, .y = 326, .w = 400}))),
      description(content().add(UITools::createAutoTxt("", {.x = 232, .y = 120, .w = 292, .h = 106}, Style::body))),
      heading_(UITools::createTxt("", {.x = 226, .y = 74, .w = 304, .h = 34}, Style::body.middle().level())),
      building_(look.building),
      picture_(content().add(make<Image>())) {
  setTitleImage(look.title);
  content().addBelow(UITools::createImage("common/window/lit_ground", {.x = 16, .y = 70}), picture_);
  content().add(UITools::createImage("common/window/titleBg_1", {.x = 226, .y = 74, .w = 304}));
  // Made in the initialiser list but added only now, after its ground, so that the ground does not
  // cover it. The Ref holds it until then.
  content().add(heading_);
  // Put in at the first bar's index, so the frame lies under both bars although they were added
  // before it.
  content().addAt(UITools::createScale9Image("common/window/item_frame_5", {.x = 14, .y = 240, .w = 517, .h = 160}),
                  content().indexOf(first));
  // showStock() is pure virtual here, so the constructor only registers it and leaves the first
  // call to open().
  hearWhileShown(look.refreshOn, {this, &StockPanel::showStock});
  hearWhileShown(CityMsg::CITY_BUILD_UPDATE, {this, &StockPanel::open});
}

const CityBuildVo& StockPanel::building() const { return CityFacade::dataManager.getBuildVo(building_); }

void StockPanel::open() {
  showBuildPicture(picture_, building(), pictureRoom);
  heading_->setText(building().buildConfig().name + "  Lv." + std::to_string(building().level));
  description.setText(building().buildConfig().desc);
  showStock();
}

void StockPanel::showHarvest(const char* stock, const char* speed) {
  // The label says per hour, so timeOut is taken per minute: 50 gives 3000. The second bar
  // measures that against the same room, so with a room of 12000 it is a quarter full.
  const Amount held = building().store(), room = building().volume, hourly = building().outConfig().timeOut * 60;
  first.show(stock + shares(held, room), held, room);
  second.show(speed + std::to_string(hourly) + "每小时", hourly, room);
}

FarmPanel::FarmPanel() : StockPanel({BuildId::FARM, "farm/framTitle", "farm/food", "farm/foodUp", CityMsg::FARM_UPDATE}) {
  BitmapButton& buy = content().add(UITools::createBitmapButton("farm/buy_food", {.x = 372, .y = 176}));
  // Cuts the height of 106 set by the base, to leave room for the buy button.
  description.setHeight(66);
  buy.onClick = [] { ClientTools::needBuyFood(false); };
}
void FarmPanel::showStock() { showHarvest("可收获粮草: ", "产粮速度: "); }

MarketPanel::MarketPanel()
    : StockPanel({BuildId::MARKET, "market/bazaarTitle", "market/coin", "market/coinUp", CityMsg::MARKET_UPDATE}) {}
void MarketPanel::showStock() { showHarvest("可收获银两: ", "产银速度: "); }

WareHousePanel::WareHousePanel()
    : StockPanel({BuildId::STORAGE, "wareHouse/warehouseTitle", "wareHouse/coin", "wareHouse/food",
                  PlayerMsg::MAINUI_PLAYERVO_UPDATE}) {}
void WareHousePanel::showStock() {
  const PlayerVo& player = GameManager::playerVo;
  first.show("白银库存: " + shares(player->coinNum, player->coinMax), player->coinNum, player->coinMax);
  second.show("粮草库存: " + shares(player->foodNum, player->foodMax), player->foodNum, player->foodMax);
}
