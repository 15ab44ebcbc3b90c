#include "features/forging/select/SwallowSelectPanel.h"

#include "features/forging/promote/EquipPromote.h"
#include "features/forging/promote/Swallow.h"
#include "game/tables/TypeCodes.h"
#include "game/window/WindowManager.h"

namespace {
using namespace QualityType;
const std::vector qualities = {BLUE_QUALITY, PURPLE_QUALITY, ORANGE_QUALITY};

std::set<int32_t>& ticked() { return SelectEquipFacade::dataManager.treasures; }
}  // namespace

void SwallowSelectItem::update() { show(data<ForgingEquipVo>(), ticked().contains(data<ForgingEquipVo>().id())); }

SwallowSelectPanel::SwallowSelectPanel()
    : BaseWindow({.close = true, .back = true, .type = WindowType::BASIC_SECOND_SMALL}),
      ticks_(content().add(make<TickBar>(ui_.treasures, &ForgingTickItem::piece, ticked(), qualities, "秘宝"))) {
  setTitleImage("swallowSelect/chooseMBTitle");
  ticks_.moveTo(20, 570);
  ticks_.setMost(SwallowDataManager::slots, "主公，一次最多只能吞噬8件秘宝");
  ui_.confirm.onClick = [this] { confirm(); };
}

void SwallowSelectPanel::open() {
  ticks_.clear();
  ui_.treasures.setDataSource(SwallowFacade::selectDataManager.getAllTreasuresList());
}

void SwallowSelectPanel::confirm() {
  SwallowDataManager::List chosen;
  for (const Value& entry : ui_.treasures.dataSource()) {
    const ForgingEquipVo& treasure = entry.to<ForgingEquipVo>();
    if (ticked().contains(treasure.id())) chosen.push_back(treasure.equipVo);
  }
  SwallowFacade::dataManager.setSelectList(chosen);
  goBack();
}

void SwallowSelectPanel::goBack() { WindowManager::openBackWindow(backWindow(), EquipPromoteTabType::SWALLOW); }
