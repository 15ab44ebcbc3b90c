/*
 * Answers a tap on a building with its sound and then its window. An alliance at level 0 is a ruin
 * and has no window yet, so the player is asked whether to rebuild it.
 */
#include "features/city/CityBuildClickManager.h"

#include "features/city/BuildUpgrade.h"
#include "features/city/City.h"
#include "game/sound/GameSoundManager.h"
#include "game/window/Alert.h"
#include "game/window/SystemOpen.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Alliance.h"
#include "game/window/names/City.h"
#include "game/window/names/Forging.h"
#include "game/window/names/Heroes.h"

namespace {
constexpr std::pair<int, const char*> windows[] = {
    {BuildId::HALL, WindowName::POLITICAL_PANEL},     {BuildId::HERO_HALL, WindowName::HEROHOME_VIEW},
    {BuildId::ARSENAL, WindowName::ARSENAL_PANEL},    {BuildId::BARRACK, WindowName::BARRACK_PANEL},
    {BuildId::FORGE, WindowName::FORGING_VIEW},       {BuildId::ALLIANCE, WindowName::ALLIANCE_VIEW},
    {BuildId::STORAGE, WindowName::WARE_HOUSE_PANEL}, {BuildId::FARM, WindowName::FARM_PANEL},
    {BuildId::MARKET, WindowName::MARKET_PANEL},
};

void rebuild() {
  // Checked only after the player has agreed; until then the question is shown to everybody.
  if (!systemOpen.isOpen(SystemOpenType::ALLIANCE, true)) return;
  const CityBuildVo& ruins = CityFacade::dataManager.getBuildVo(BuildId::ALLIANCE);
  const BuildRow& row = ruins.buildConfig();
  // The building is read afresh, as it may have been raised while the question stood open. The
  // order goes straight to buy, without the checks for a free queue and for the building relied
  // on.
  if (ruins.level == 0 && (row.upCoin > 0 || row.upFood > 0)) BuildUpgrade::buy(ruins);
}
}  // namespace

void CityBuildClickManager::clickTo(const CityBuildVo& building) {
  GameSoundManager::getInstance().playTempSound(building.buildConfig().choSound);
  if (building.baseId == BuildId::ALLIANCE && building.level == 0)
    return Alert::showMsg("是否重建联盟?", [] { rebuild(); }, {.okLabel = "重 建"});
  const auto window = std::ranges::find(windows, building.baseId, &std::pair<int, const char*>::first);
  // A building that isn't in the table makes its sound but opens nothing.
  if (window != std::end(windows)) WindowManager::openWindow(window->second);
}
