/*
 * Holds the city's state as the server reports it and tells the rest of the program through
 * messages on gameBus. The first list fills both maps and starts a loop of one second; later
 * updates change known buildings in place or add new entries. isPeople decides which map a new
 * record goes to. dispose stops the loop and empties the maps, so the next initCityList starts
 * from nothing.
 */
#include "features/city/CityDataManager.h"

#include "features/city/City.h"
#include "features/city/CityPanel.h"
#include "features/city/CityRule.h"
#include "game/core/Due.h"
#include "game/core/GameManager.h"
#include "game/core/ServerClock.h"
#include "game/protocol/Building.h"
#include "game/protocol/Player.h"

const CityBuildVo& CityDataManager::getBuildVo(int id) const {
  // Static, so the reference returned for an unknown id stays valid.
  static const CityBuildVo none;
  const auto found = buildings_.find(id);
  return found == buildings_.end() ? none : *found->second;
}

Ref<CityBuildVo> CityDataManager::find(int id) const {
  const auto found = buildings_.find(id);
  return found == buildings_.end() ? nullptr : found->second;
}

Point CityDataManager::getBuildPoint(int id) const {
  if (!buildings_.contains(id)) return {};
  const BuildPointRow& corner = buildPos.row(id);
  // Half the size leads from the corner to the middle, still in map units, before onScreen scales
  // and shifts it.
  return CityPanel::onScreen(Point{static_cast<float>(corner.x), static_cast<float>(corner.y)} + CityRule::getBuildWH(id) * 0.5f);
}

void CityDataManager::initCityList(const std::vector<U10300BuildList>& list) {
  for (const U10300BuildList& record : list) {
    const auto one = make<CityBuildVo>(record);
    (one->isPeople() ? people_ : buildings_)[one->id] = one;
  }
  App::timer.doLoop(1000, {this, &CityDataManager::grow});
  App::gameBus.sendMsg(CityMsg::CITY_BUILDLIST_START);
}

void CityDataManager::updateBuild(const std::vector<U10301UpdateList>& list) {
  for (const U10301UpdateList& record : list) {
    const int id = static_cast<int>(record.id);
    if (const Ref<CityBuildVo> known = find(id)) {
      // The same object is refilled, so those who hold a Ref to it see the new values; the message
      // has to come after that.
      known->setData(record);
      App::gameBus.sendMsg(CityMsg::CITY_BUILD_UPDATE, known);
      continue;
    }
    // People already known keep their first record.
    if (people_.contains(id)) continue;
    const auto one = make<CityBuildVo>(record);
    (one->isPeople() ? people_ : buildings_)[id] = one;
    App::gameBus.sendMsg(one->isPeople() ? CityMsg::ADD_ONE_PEOPLE : CityMsg::CITY_BUILD_UPDATE, one);
  }
}

void CityDataManager::updateAvoidWarData(const U10010& truce) {
  truceEnd_ = truce.endTs;
  GameManager::playerVo.isTruce = truce.isTruce;
  Due::at(truce.endTs, {this, &CityDataManager::endTruce});
}

void CityDataManager::endTruce() { GameManager::playerVo.isTruce = false; }

std::optional<int64_t> CityDataManager::truceLeft() const {
  if (!truceEnd_) return std::nullopt;
  return ServerClock::left(*truceEnd_);
}

// The stocks are worked out from the time; this is for those who show them.
void CityDataManager::grow() {
  if (buildings_.contains(BuildId::FARM)) App::gameBus.sendMsg(CityMsg::FARM_UPDATE);
  if (buildings_.contains(BuildId::MARKET)) App::gameBus.sendMsg(CityMsg::MARKET_UPDATE);
}

void CityDataManager::dispose() {
  App::timer.clearTimer({this, &CityDataManager::grow});
  buildings_.clear(), people_.clear(), marks_.clear();
  truceEnd_.reset();
}
