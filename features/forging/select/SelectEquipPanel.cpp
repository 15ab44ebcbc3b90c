#include "features/forging/select/SelectEquipPanel.h"

#include <algorithm>

#include "game/ui/ListArrows.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Forging.h"

namespace {
struct Tab {
  int type;
  const char* title;
};
constexpr Tab tabs[] = {{ItemType::WEAPON, "selectEquip/title_weapon"}, {ItemType::ARMOR, "selectEquip/title_armor"},
                        {ItemType::RIDE, "selectEquip/title_ride"},     {ItemType::ARTS, "selectEquip/title_arts"},
                        {ItemType::BOOK, "selectEquip/title_book"},     {ItemType::TREASURE, "selectEquip/title_treasure"}};

SelectEquipVo& wanted() { return SelectEquipFacade::dataManager.selectEquipVo; }

// Who names no kind at all means every one.
void completeTabs(std::vector<int>& types) {
  for (const int32_t baseId : wanted().baseIdList) {
    const BaseGoodsItem* kind = goodsData.find(baseId);
    if (kind && std::ranges::find(types, kind->goodsType) == types.end()) types.push_back(kind->goodsType);
  }
  std::erase_if(types, [](int type) { return std::ranges::find(tabs, type, &Tab::type) == std::end(tabs); });
  if (types.empty()) std::ranges::transform(tabs, std::back_inserter(types), &Tab::type);
}

bool has(const std::vector<int32_t>& list, int32_t id) { return std::ranges::find(list, id) != list.end(); }

ForgingDataManager::List piecesOf(int type) {
  ForgingDataManager::List pieces = ForgingFacade::dataManager.getEquipListByType(type, wanted().siftDress);
  std::erase_if(pieces, [](const ForgingEquipVo& entry) {
    return has(wanted().siftIdList, entry.id()) ||
           (!wanted().baseIdList.empty() && !has(wanted().baseIdList, entry.equipVo->baseId));
  });
  return pieces;
}
}  // namespace

void SelectEquipItem::chosen(const ForgingEquipVo& entry) {
  if (!wanted().callBack) return;
  const std::string back = WindowManager::getWindowView(WindowName::SELECT_EQUIP_PANEL)->backWindow();
  const Ref<GoodsItemVo> piece = entry.equipVo;
  wanted().callBack(piece);
  WindowManager::openBackWindow(back);
}

SelectEquipPanel::SelectEquipPanel() : BaseWindow({.close = true, .back = true, .type = WindowType::BASIC_SECOND_SMALL}) {
  setTitleImage("selectEquip/dressEquipTitle");
  addArrows(content(), ui_.equips);
}

void SelectEquipPanel::open() {
  const SelectEquipVo* asked = openData().as<SelectEquipVo>();
  wanted() = asked ? *asked : SelectEquipVo();
  completeTabs(wanted().tabList);
  std::vector<GameTab::Entry> titles;
  for (const int type : wanted().tabList) titles.push_back({std::ranges::find(tabs, type, &Tab::type)->title});
  GameTab& tab = content().add(UITools::createTab(titles));
  tab.onChange = [this](int index) { showTab(index); };
  tab.setIndex(0);
}

void SelectEquipPanel::showTab(int index) {
  ForgingDataManager::List pieces = piecesOf(wanted().tabList[index]);
  pieces.resize(std::max(pieces.size(), ForgingDataManager::shown));
  ui_.equips.setDataSource(pieces);
  ui_.equips.scrollToPosition(0);
}
