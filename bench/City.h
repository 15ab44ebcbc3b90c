#pragma once
#include "features/city/City.h"
#include "game/assets/Asset.h"
#include "game/assets/ModuleAssetManager.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/protocol/Building.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/ButtonBus.h"
#include "game/ui/LayerManager.h"
#include "runtime/Loop.h"
#include "runtime/Screen.h"
#include "runtime/files/Files.h"
#include "sample/Pages.h"
#include "sample/tables/SampleTables.h"

// The city that measures look at: everything stands in it, and much of it moves.
namespace CityScene {
inline void load(BaseAssetManager& manager, const std::string& file) {
  const std::string url = Asset::url + file;
  manager.loadAssets(url);
  while (!manager.hasAsset(url)) Loop::pass(0.02);
}

// The files are below `folder`.
inline void prepare(Screen& screen, const std::filesystem::path& folder) {
  Clock::hold();
  fillTables();
  Files::setFolders(folder, folder);
  screen.stage().setSize({1138, 640});
  LayerManager::build(screen.stage());
  App::timer.start();
  ButtonBus::start();
  for (const std::string& page : Pages::shared(folder / "assets")) load(ModuleAssetManager::instance(), page);
}

inline void enter() {
  struct {
    uint32_t lev = 60, coin = 0, coinMax = 100'000, food = 0, foodMax = 100'000;
  } lord;
  GameManager::playerVo.concat(lord);
  CityFacade::init();
  App::gameBus.sendMsg(GameEvent::GAME_START);
  std::vector<U10300BuildList> list;
  for (const BuildPointRow& point : buildPos.rows()) {
    const auto id = static_cast<uint32_t>(point.id);
    list.push_back({id, id, 0, 40, 5000, 20'000});
  }
  for (uint32_t i = 0; i < 12; ++i) list.push_back({400 + i, 400 + i % 4, 0, 1});
  CityFacade::dataManager.initCityList(list);
}
}  // namespace CityScene
