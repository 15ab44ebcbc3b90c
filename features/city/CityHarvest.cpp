/*
 * Brings in the stock of the farm or the market by request. clickHarvest checks the room in the
 * store and may ask the player, then harvest sends; success goes out as HARVESTED with the id,
 * while a refusal or a missing answer only refreshes the sign. As long as the request waits,
 * isHarvested holds for that id and further taps do nothing.
 */
#include "features/city/CityHarvest.h"

#include "features/city/City.h"
#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/protocol/Building.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"
#include "game/window/Alert.h"
#include "game/window/Request.h"

namespace {
// Whether it waits shows at once, not only with the next second.
void showSign(const P10320& asked) {
  App::gameBus.sendMsg(asked.id == BuildId::FARM ? CityMsg::FARM_UPDATE : CityMsg::MARKET_UPDATE);
}

Request<P10320, U10320> harvesting{
    {.succeeded = [](const U10320&,
                     const P10320& asked) { App::gameBus.sendMsg(CityMsg::HARVESTED, static_cast<int>(asked.id)); },
     .refused = [](const U10320&, const P10320& asked) { showSign(asked); },
     .unanswered = showSign,
     .anyButZero = true}};
}  // namespace

CityStore storeOf(const CityBuildVo& building) {
  const PlayerVo& player = GameManager::playerVo;
  // Any building but the farm counts as the market here.
  if (building.baseId == BuildId::FARM) return {GoodsType::FOOD, player->foodNum, player->foodMax};
  return {GoodsType::COIN, player->coinNum, player->coinMax};
}

void harvest(int id) {
  const P10320 ask{.id = static_cast<uint32_t>(id)};
  if (harvesting.send(ask)) showSign(ask);
}

bool isHarvested(int id) { return harvesting.waits({.id = static_cast<uint32_t>(id)}); }

void clickHarvest(const CityBuildVo& building) {
  const CityStore store = storeOf(building);
  const int id = building.id;
  if (isHarvested(id)) return;
  if (store.held >= store.max) return Message::show("仓库已满");
  // With 900 held and a maximum of 1000, a stock of 100 goes straight in, while 101 asks first.
  if (store.held + building.store() <= store.max) return harvest(id);
  const char* name = store.goodsType == GoodsType::FOOD ? "粮食" : "白银";
  Alert::showMsg(StringTool::changeTxt("您收获后的{0}将大于仓库{0}存储上限，确定要收获吗？", name),
                 {&CityFacade::dataManager, [id] { harvest(id); }});
}
