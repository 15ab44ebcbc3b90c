#pragma once
#include "game/assets/Asset.h"
#include "game/goods/BagController.h"
#include "game/protocol/Bag.h"
#include "game/shop/PriceAlerts.h"
#include "game/tables/Goods.h"
#include "game/tables/Growth.h"
#include "game/window/Alert.h"
#include "runtime/files/Files.h"
#include "sample/tables/SampleTables.h"
#include "tests/support/Client.h"

// A client with the pictures that all windows share, whose player owns what the test gives him.
struct Owner : Client {
  using Items = std::vector<U10100Items>;

  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    screen->resize(114, 64);  // nobody looks
    Files::setFolders("assets", testing::TempDir());
    ModuleAssetManager::instance().loadAssets(Asset::url + "ui/common.atf");
    Loop::pass(0.1);
    fillTables();
    Alert::init();
    PriceAlert::init();
  }
  void TearDown() override {
    WindowManager::disposeAllWindow();
    GameDataManager::disposeGameData();
  }

  static U10100Items item(uint32_t id, uint32_t baseId, uint32_t lev = 1, uint32_t num = 1) {
    const BaseGoodsItem& row = goodsData.row(static_cast<int>(baseId));
    U10100Items item;
    item.id = id, item.baseId = baseId, item.name = row.name, item.quality = row.quality, item.lev = lev, item.num = num;
    return item;
  }
  static void bag(Items heroes, Items equips = {}, Items chips = {}) {
    BagController::onBag({.packages = {{1, std::move(heroes)}, {3, std::move(equips)}, {4, std::move(chips)}}});
  }

  static void open(const char* name, const Value& data = {}, const std::string& target = {}) {
    WindowManager::openWindow(name, data, target);
    arrives(name);
  }
  static void arrives(const char* name) {
    for (int i = 0; i < 200 && !WindowManager::isOpen(name); ++i) Loop::pass(0.02), SDL_Delay(1);
    ASSERT_TRUE(WindowManager::isOpen(name)) << name;
  }
};
