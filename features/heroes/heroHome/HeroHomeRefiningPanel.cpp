#include "features/heroes/heroHome/HeroHomeRefiningPanel.h"

#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/WindowName.h"

namespace {
const std::vector<TickBar::Choice> choices = {
    {QualityType::GREEN_QUALITY, "全选绿色", "主公，您当前没有任何绿色武将喔"},
    {QualityType::BLUE_QUALITY, "全选蓝色", "主公，您当前没有任何蓝色武将喔"},
    {QualityType::PURPLE_QUALITY, "全选紫色", "主公，您当前没有任何紫色武将喔"},
    {QualityType::ORANGE_QUALITY, "全选橙色", "主公，您当前没有任何橙色武将喔"},
    {0, "全选全部", "主公，您当前没有任何可炼化武将喔"},
};

std::set<int32_t>& chosenCards() { return HeroHomeFacade::dataManager.needReginningList; }
const GoodsItemVo& card(const Value& entry) { return *entry.to<HeroHomeHeroVo>().heroVo; }
}  // namespace

void HeroHomeRefiningItem::update() {
  const Ref<GoodsItemVo>& hero = data<HeroHomeHeroVo>().heroVo;
  show(hero);
  mark(chosenCards().contains(hero->id) ? chosen : unchosen);
}

HeroHomeRefiningPanel::HeroHomeRefiningPanel() : ticks_(add(make<TickBar>(heroes_, &card, chosenCards(), choices))) {
  ticks_.moveTo(30, 577);
  refiningBtn_.onClick = [this] { refine(); };
}

// Those who are worth least come first.
void HeroHomeRefiningPanel::panelRefresh() {
  ticks_.clear();
  HeroHomeDataManager::List heroes = HeroHomeFacade::dataManager.refinningList();
  std::ranges::reverse(heroes);
  heroes_.setDataSource(heroes);
  showNone(heroes.empty(), "您当前没有可以炼化的武将");
}

void HeroHomeRefiningPanel::refine() {
  chosenCards().empty() ? Message::show("请选择需要炼化的武将") : WindowManager::openWindow(WindowName::HEROHOME_REFINING_ALERT_VIEW);
}
