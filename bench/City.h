#pragma once
#include "features/city/City.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/protocol/Building.h"
#include "game/tables/TypeCodes.h"

// The city that measures look at: everything stands in it, and much of it moves.
namespace CityScene {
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
