#include "features/forging/promote/Swallow.h"

#include <algorithm>

#include "features/forging/promote/EquipPromote.h"
#include "game/core/App.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"

namespace {
void post(const Msg<>& message) { App::gameBus.sendMsg(message); }
}  // namespace

const SwallowDataManager::List& SwallowDataManager::selectList() {
  std::erase_if(selectList_, [](const auto& item) { return !EquipPromoteFacade::dataManager.isFodder(*item); });
  return selectList_;
}

void SwallowDataManager::setSelectList(List list) {
  list.resize(std::min(list.size(), slots));
  selectList_ = std::move(list);
  post(SwallowMsg::UPDATE_SWALLOW_LIST);
}

void SwallowDataManager::removeOneItemVo(const GoodsItemVo& item) {
  std::erase_if(selectList_, [&](const auto& chosen) { return chosen == &item; });
  post(SwallowMsg::UPDATE_SWALLOW_LIST);
}

void SwallowDataManager::autoSelect() {
  List found;
  for (const ForgingEquipVo& entry : SwallowFacade::selectDataManager.getAllTreasuresList()) found.push_back(entry.equipVo);
  if (found.empty()) return Message::show("暂时没有符合条件的装备可以吞噬哦");
  std::ranges::stable_sort(found, {}, [](const auto& item) { return item->quality; });
  setSelectList(std::move(found));
}

// The weakest first, as long as the treasure stays below its cap.
SwallowDataManager::List SwallowDataManager::getAutoUpGradeList(const GoodsItemVo& target, int cap) const {
  List taken;
  TreasureGrowth growth{target.lev(), target.hadExp};
  for (const ForgingEquipVo& entry : SwallowFacade::selectDataManager.getAllTreasuresList()) {
    const int gained = TreasureGrowth::expOf(*entry.equipVo);
    if (entry.equipVo->quality > QualityType::BLUE_QUALITY || !gained) continue;
    const TreasureGrowth next = growth.after(target, gained);
    if (next.level > std::max(cap, growth.level) || !TreasureGrowth::expNeed(target, next.level)) break;
    growth = next;
    taken.push_back(entry.equipVo);
  }
  return taken;
}

void SwallowDataManager::strengthenSuccess() {
  selectList_.clear();
  post(EquipPromoteMsg::SWALLOW_SUCCEED);
}

ForgingDataManager::List SwallowSelectDataManager::getAllTreasuresList() const {
  ForgingDataManager::List list = ForgingFacade::dataManager.getAllEquipList(ForgingEquipType::TREASURES);
  const int32_t target = EquipPromoteFacade::dataManager.targetForgingEquip().id();
  std::erase_if(list, [target](const ForgingEquipVo& entry) { return entry.id() == target; });
  std::ranges::reverse(list);
  return list;
}
