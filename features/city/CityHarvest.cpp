#include "features/city/CityHarvest.h"

#include "features/city/City.h"
#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"
#include "game/window/Alert.h"

CityStore storeOf(const CityBuildVo& building) {
  const PlayerVo& player = GameManager::playerVo;
  if (building.baseId == BuildId::FARM) return {GoodsType::FOOD, player->foodNum, player->foodMax};
  return {GoodsType::COIN, player->coinNum, player->coinMax};
}

void clickHarvest(const CityBuildVo& building) {
  const CityStore store = storeOf(building);
  const int id = building.id;
  if (store.held >= store.max) return Message::show("仓库已满");
  if (int64_t{store.held} + building.store() <= store.max) return CityFacade::dataManager.harvest(id);
  const char* name = store.goodsType == GoodsType::FOOD ? "粮食" : "白银";
  Alert::showMsg(StringTool::changeTxt("您收获后的{0}将大于仓库{0}存储上限，确定要收获吗？", name),
                 {&CityFacade::dataManager, [id] { CityFacade::dataManager.harvest(id); }});
}
