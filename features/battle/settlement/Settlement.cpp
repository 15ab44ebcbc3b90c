#include "features/battle/settlement/Settlement.h"

#include <algorithm>

#include "features/battle/BattleFacade.h"
#include "features/battle/settlement/BattleContrastView.h"
#include "features/battle/settlement/HarmCountView.h"
#include "features/battle/settlement/SettlementView.h"
#include "features/city/City.h"
#include "features/store/Store.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/WindowName.h"

namespace {
std::string buildingPicture(int buildId) { return CityFacade::dataManager.getBuildVo(buildId).buildConfig().resUrl(); }
}  // namespace

// The other way round than they have come: what is special stands on top.
std::vector<SettlementResultVo> SettlementDataManager::resultList() const {
  std::vector<SettlementResultVo> rows;
  for (const auto [type, amount] : {std::pair{GoodsType::COIN, result_.coin},
                                    {GoodsType::FOOD, result_.food},
                                    {GoodsType::MEDAL, result_.cup},
                                    {GoodsType::BARRACK, result_.useTroops}}) {
    if (amount) rows.push_back({type, amount, amount > 0 ? "+" : ""});
  }
  for (const U10530Extra& extra : result_.extra) rows.push_back({static_cast<int>(extra.type), extra.val1, "+"});
  std::ranges::reverse(rows);
  return rows;
}

std::vector<SettlementPromoteVo> SettlementDataManager::promoteList() const {
  using namespace WindowName;
  std::vector<SettlementPromoteVo> ways{{"商城点将", "common/main/mainIcon/icon_Store", STORE_VIEW},
                                        {"提升兵种科技", buildingPicture(BuildId::ARSENAL), ARSENAL_PANEL},
                                        {"强化武将", buildingPicture(BuildId::HERO_HALL), HEROHOME_VIEW},
                                        {"换个兵种出击", "common/main/mainIcon/icon_Army", MILITARY_VIEW},
                                        {"强化武将装备", buildingPicture(BuildId::FORGE), FORGING_VIEW}};
  const StoreDataManager& store = StoreFacade::dataManager;
  if (store.isFirstCharge && !store.isGetFirstReward)
    ways.push_back({"领取首冲礼包", "common/main/mainIcon/icon_Activity", FIRST_CHARGE_PANEL});
  std::erase_if(ways, [](const SettlementPromoteVo& way) { return !WindowManager::canOpen(way.gotoView); });
  return ways;
}

std::vector<HarmCountHeroVo> SettlementDataManager::harm(const std::vector<U10530AtkUnits>& units) const {
  uint32_t most = 0;
  for (const auto* side : {&result_.atkUnits, &result_.defUnits}) {
    for (const U10530AtkUnits& unit : *side) most = std::max(most, unit.dmgStatistics);
  }
  std::vector<HarmCountHeroVo> rows;
  for (const U10530AtkUnits& unit : units) {
    const int id = static_cast<int>(unit.id);
    Ref<ArmyVo> record = BattleFacade::embattle.getArmyVo(id);
    if (!record) record = BattleFacade::armyData.getOneArmyVo(id);  // a story has brought it
    if (record) rows.push_back({record, unit.dmgStatistics, most});
  }
  std::ranges::stable_sort(rows, std::greater(), &HarmCountHeroVo::damage);
  return rows;
}

void SettlementFacade::init() {
  WindowManager::bind<SettlementView>(WindowName::SETTLEMENT_VIEW);
  WindowManager::setGuard(WindowName::SETTLEMENT_VIEW, [] {  // the battle may have been left meanwhile, for the next one too
    return BattleFacade::dataManager.u10510.has_value() && !BattleFacade::dataManager.isBattle;
  });
  WindowManager::bind<HarmCountView>(WindowName::HARMCOUNT_VIEW);
  WindowManager::bind<BattleContrastView>(WindowName::BATTLECONTRAST_VIEW);
}

bool SettlementFacade::canAgain() { return !dataManager.won() && BattleKinds::current().again; }

void SettlementFacade::again() {
  const auto& fought = BattleFacade::dataManager.u10510;
  const std::string back = BattleFacade::dataManager.backWindow;
  if (!BattleUtils::barrackNumIfEnough()) return Message::show("主公,您当前兵力不足,无法再次挑战"), BattleUtils::leave();
  if (!fought || !BattleKinds::current().again(*fought)) return BattleUtils::goBack();
  BattleUtils::leave();
  BattleFacade::leftFor(back);
}
