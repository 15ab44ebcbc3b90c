#include "features/heroes/changeHero/ChangeHeroView.h"

#include "features/heroes/changeHero/ChangeHero.h"
#include "game/core/GameEvent.h"
#include "game/goods/BagManager.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"

namespace {
Ref<GoodsItemVo>& chosenHero() { return ChangeHeroFacade::dataManager.currentChooseHero; }
std::string guideId(int index) { return "zw3" + std::to_string(index + 1); }
}  // namespace

HeroHomeDataManager::List ChangeHeroDataManager::changeHeroList() const {
  HeroHomeDataManager::List list = HeroHomeFacade::dataManager.heroList();
  std::erase_if(list, [](const HeroHomeHeroVo& entry) { return entry.inMilitary(); });
  return list;
}

void ChangeHeroItem::update() {
  const HeroHomeHeroVo& entry = data<HeroHomeHeroVo>();
  setGuideId(guideId(index()));
  show(entry.heroVo);
  mark(entry.heroVo == chosenHero() ? chosen : "");
}

ChangeHeroView::ChangeHeroView() : BaseWindow({.back = true, .type = WindowType::BASIC_SECOND_SMALL}) {
  setTitleImage("changeHero/label_TitleChangeHero");
  ui_.heroes.onTap = [this](const HeroHomeHeroVo& entry) { choose(entry); };
  ui_.change.setGuideId("zw43");
  ui_.change.onClick = [this] { change(); };
  hearWhileShown(GameEvent::BAG_UPDATE, {this, &ChangeHeroView::showHeroes});
}

void ChangeHeroView::open() {
  chosenHero().reset();
  showHeroes();
}

void ChangeHeroView::showHeroes() {
  const auto heroes = ChangeHeroFacade::dataManager.changeHeroList();
  if (std::ranges::find(heroes, chosenHero(), &HeroHomeHeroVo::heroVo) == heroes.end()) chosenHero().reset();
  ui_.heroes.setDataSource(heroes);
  ui_.count.setText("武将个数: " + std::to_string(bagManager.heroDic.size()));
}

void ChangeHeroView::choose(const HeroHomeHeroVo& entry) {
  const bool again = entry.heroVo == chosenHero();
  if (!again && openData() && entry.equalHeroInMilitary()) return Message::show("主公，已有相同武将上阵了");
  chosenHero() = again ? nullptr : entry.heroVo;
  if (!again) App::gameBus.sendMsg(GameEvent::BUTTON_CLICK, guideId(ui_.heroes.selectedIndex()));
  ui_.heroes.refresh();
}

void ChangeHeroView::change() {
  chosenHero() ? WindowManager::openWindow(backWindow(), chosenHero()) : Message::show("请选择要更换的武将");
}
