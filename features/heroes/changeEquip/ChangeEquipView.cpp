#include "features/heroes/changeEquip/ChangeEquipView.h"

#include <algorithm>

#include "features/city/City.h"
#include "features/forging/Forging.h"
#include "features/heroes/changeEquip/ChangeEquip.h"
#include "features/heroes/military/Military.h"
#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/tables/City.h"
#include "game/ui/ListArrows.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Forging.h"
#include "game/window/names/Heroes.h"

namespace {
constexpr size_t shown = 4;  // cards at least, if need be empty ones
const std::vector<GameTab::Entry> tabs = {{"changeEquip/title_weapon"}, {"changeEquip/title_armor"},
                                          {"changeEquip/title_ride"},   {"changeEquip/title_arts"},
                                          {"changeEquip/title_book"},   {"changeEquip/title_treasure"}};

void openArmoury(int tab) {
  WindowManager::closeWindow(WindowName::CHANGE_EQUIP_VIEW);
  WindowManager::openWindow(WindowName::FORGING_VIEW, tab, WindowName::CHANGE_EQUIP_VIEW);
}

int& equipType() { return ChangeEquipFacade::dataManager.currentEquipType; }
}  // namespace

ChangeEquipView::ChangeEquipView()
    : BaseWindow({.close = true, .back = true}), ui_{content(), content().add(UITools::createTab(tabs))} {
  setTitleImage("changeEquip/dressEquipTitle");
  addArrows(content(), ui_.equips);
  for (const int i : {0, 1, 2}) ui_.tab.setId(i, "zc1" + std::to_string(i + 1));
  ui_.tab.onChange = [this](int index) {
    equipType() = MilitaryEquipType::all[index];
    update();
  };
  ui_.book.onClick = [] { openArmoury(ForgingTabType::BOOK); };
  ui_.refining.onClick = [] { openArmoury(ForgingTabType::REFINING); };
  hearWhileShown(MilitaryMsg::MILITARY_DRESS_SUCCEED, {this, &ChangeEquipView::update});
  hearWhileShown(MilitaryMsg::MILITARY_UPDATE, {this, &ChangeEquipView::update});
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &ChangeEquipView::playerVoUpdate});
}

// The army opens afresh, whatever it was opened from.
void ChangeEquipView::goBack() {
  backWindow() == WindowName::MILITARY_VIEW ? WindowManager::openWindow(backWindow()) : BaseWindow::goBack();
}

void ChangeEquipView::open() {
  if (const auto* place = openData().as<ChangeEquip>())
    ChangeEquipFacade::dataManager.currentChooseHero = place->hero, equipType() = place->type;
  playerVoUpdate();
  updateTabs();
  for (BitmapButton* button : {&ui_.book, &ui_.refining}) button->setVisible(WindowManager::canOpen(WindowName::FORGING_VIEW));
  const auto type = std::ranges::find(MilitaryEquipType::all, equipType());
  const int index = type == MilitaryEquipType::all.end() ? 0 : static_cast<int>(type - MilitaryEquipType::all.begin());
  equipType() = MilitaryEquipType::all[index];
  ui_.tab.index() == index ? update() : ui_.tab.setIndex(index);
}

// The last three open with the city hall. Until the first of them has, they name the levels that everybody knows.
void ChangeEquipView::updateTabs() {
  constexpr struct {
    int tab, level;
    const char* name;
  } later[] = {{3, 30, "饰品"}, {4, 40, "兵书"}, {5, 50, "宝物"}};
  const auto opens = [](int tab) { return MilitaryEquipType::getTipsByIndex(MilitaryEquipType::all[tab]); };
  const int hall = CityFacade::dataManager.getBuildVo(BuildId::HALL).level;
  for (const auto& [tab, level, name] : later) {
    const int named = hall >= opens(later[0].tab) ? opens(tab) : level;
    ui_.tab.setTips(tab,
                    hall >= opens(tab) ? "" : StringTool::changeTxt("主公，主城等级提升到{0}级才可以开放穿戴{1}喔", named, name));
  }
}

void ChangeEquipView::playerVoUpdate() {
  ui_.coin.setText(std::to_string(GameManager::playerVo->coinNum));
  ui_.food.setText(std::to_string(GameManager::playerVo->foodNum));
}

// What the hero wears, then what others do, then the best of what is free.
void ChangeEquipView::update() {
  std::vector<ForgingEquipVo> equips = ForgingFacade::dataManager.getEquipListByType(equipType());
  const Ref<GoodsItemVo> hero = MilitaryFacade::dataManager.targetGoodItemVo();
  const auto rank = [&](const ForgingEquipVo& entry) { return entry.isDress(hero ? hero->id : 0); };
  std::ranges::stable_sort(equips, std::greater(), rank);
  equips.resize(std::max(equips.size(), shown));
  ui_.equips.setDataSource(equips);
  ui_.equips.scrollToPosition(0);
}
