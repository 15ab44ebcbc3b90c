#include "features/heroes/heroHome/HeroHomeRefiningPanel.h"

#include "features/heroes/smeltAlert/SmeltAlert.h"
#include "game/core/StringTool.h"
#include "game/goods/BagManager.h"
#include "game/protocol/Growth.h"
#include "game/tables/Growth.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Heroes.h"

namespace {
using namespace QualityType;
const std::vector qualities = {GREEN_QUALITY, BLUE_QUALITY, PURPLE_QUALITY, ORANGE_QUALITY, 0};

std::set<int32_t>& chosenCards() { return HeroHomeFacade::dataManager.needRefiningList; }
const GoodsItemVo& card(const Value& entry) { return *entry.to<HeroHomeHeroVo>().heroVo; }
}  // namespace

void HeroHomeRefiningItem::update() {
  const Ref<GoodsItemVo>& hero = data<HeroHomeHeroVo>().heroVo;
  show(hero);
  mark(chosenCards().contains(hero->id) ? chosen : unchosen);
}

HeroHomeRefiningPanel::HeroHomeRefiningPanel() : ticks_(add(make<TickBar>(heroes_, &card, chosenCards(), qualities, "武将"))) {
  ticks_.moveTo(30, 577);
  heroes_.setNone("您当前没有可以炼化的武将");
  refiningBtn_.onClick = [this] { refine(); };
}

// Those who are worth least come first.
void HeroHomeRefiningPanel::panelRefresh() {
  ticks_.clear();
  HeroHomeDataManager::List heroes = HeroHomeFacade::dataManager.refiningList();
  std::ranges::reverse(heroes);
  heroes_.setDataSource(heroes);
}

void HeroHomeRefiningPanel::refine() {
  if (chosenCards().empty()) return Message::show("请选择需要炼化的武将");
  SmeltAlert yield{
      .extraIcon = "common/goods/medium_advance",
      .note = StringTool::changeHtml("(只有<font color='{0}'>紫</font>、<font color='{1}'>橙</font>色武将炼化才能获得进阶令)",
                                     ColorUtils::HTML_PURPLE, ColorUtils::HTML_ORANGE)};
  P10115 request;
  for (const int32_t id : chosenCards()) {
    const Ref<GoodsItemVo> hero = bagManager.heroDic.get(id);
    if (!hero) continue;
    request.CardList.push_back({static_cast<uint32_t>(id)});
    yield.coin += cardSale.row(hero->quality, hero->lev()).coin;
    yield.extra += cardAdvance.row(hero->quality, hero->extLev).saleJtoken;
  }
  yield.callback = {&HeroHomeFacade::dataManager,
                    [request, button = WeakRef<BitmapButton>(refiningBtn_)] { HeroHomeFacade::smelt(request, button.get()); }};
  WindowManager::openWindow(WindowName::HEROHOME_REFINING_ALERT_VIEW, yield);
}
