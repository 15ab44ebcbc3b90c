#include "features/city/CityHarvest.h"

#include <algorithm>

#include "features/city/City.h"
#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/protocol/Building.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"
#include "game/window/Alert.h"
#include "game/window/Request.h"

namespace {
std::vector<int> wanted;  // the first one is on its way: an answer doesn't say whose it is
void answered(int harvested);

Request<P10320, U10320> harvesting{{.succeeded = [](const U10320&, const P10320& asked) { answered(static_cast<int>(asked.id)); },
                                    .refused = [] { answered(0); },
                                    .unanswered = [] { wanted.clear(); },
                                    .anyButZero = true}};

void next() {
  if (!wanted.empty()) harvesting.send({.id = static_cast<uint32_t>(wanted.front())});
}

void answered(int harvested) {
  wanted.erase(wanted.begin());
  next();
  if (harvested) App::gameBus.sendMsg(CityMsg::HARVESTED, harvested);
}
}  // namespace

CityStore storeOf(const CityBuildVo& building) {
  const PlayerVo& player = GameManager::playerVo;
  if (building.baseId == BuildId::FARM) return {GoodsType::FOOD, player->foodNum, player->foodMax};
  return {GoodsType::COIN, player->coinNum, player->coinMax};
}

void harvest(int id) {
  if (std::ranges::find(wanted, id) != wanted.end()) return;
  wanted.push_back(id);
  if (!harvesting) next();
}

void clickHarvest(const CityBuildVo& building) {
  const CityStore store = storeOf(building);
  const int id = building.id;
  if (store.held >= store.max) return Message::show("仓库已满");
  if (store.held + building.store() <= store.max) return harvest(id);
  const char* name = store.goodsType == GoodsType::FOOD ? "粮食" : "白银";
  Alert::showMsg(StringTool::changeTxt("您收获后的{0}将大于仓库{0}存储上限，确定要收获吗？", name),
                 {&CityFacade::dataManager, [id] { harvest(id); }});
}
