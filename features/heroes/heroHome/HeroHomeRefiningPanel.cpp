#include "features/heroes/heroHome/HeroHomeRefiningPanel.h"

#include <algorithm>

#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/WindowName.h"

namespace {
struct Choice {
  int quality;  // 0 for all
  const char *label, *nobody;
};
constexpr Choice choices[] = {
    {QualityType::GREEN_QUALITY, "全选绿色", "主公，您当前没有任何绿色武将喔"},
    {QualityType::BLUE_QUALITY, "全选蓝色", "主公，您当前没有任何蓝色武将喔"},
    {QualityType::PURPLE_QUALITY, "全选紫色", "主公，您当前没有任何紫色武将喔"},
    {QualityType::ORANGE_QUALITY, "全选橙色", "主公，您当前没有任何橙色武将喔"},
    {0, "全选全部", "主公，您当前没有任何可炼化武将喔"},
};

std::set<int32_t>& chosenCards() { return HeroHomeFacade::dataManager.needReginningList; }
bool covers(const Choice& choice, const Value& entry) {
  return !choice.quality || entry.to<HeroHomeHeroVo>().heroVo->quality == choice.quality;
}
}  // namespace

void HeroHomeRefiningItem::update() {
  const Ref<GoodsItemVo>& hero = data<HeroHomeHeroVo>().heroVo;
  show(hero);
  mark(chosenCards().contains(hero->id) ? chosen : unchosen);
}

HeroHomeRefiningPanel::HeroHomeRefiningPanel() {
  for (size_t i = 0; i < toggles_.size(); ++i) {
    toggles_[i] = &add(UITools::createTextToggle(choices[i].label, {.x = 30 + 106 * static_cast<float>(i), .y = 577}));
    toggles_[i]->onChange = [this, i] { toggled(i); };
  }
  heroes_.onTap = [this](const HeroHomeHeroVo& entry) {
    if (!chosenCards().erase(entry.heroVo->id)) chosenCards().insert(entry.heroVo->id);
    heroes_.refresh();
  };
  refiningBtn_.onClick = [this] { refine(); };
}

// Those who are worth least come first.
void HeroHomeRefiningPanel::panelRefresh() {
  for (ToggleButton* toggle : toggles_) toggle->showSelected(false);
  chosenCards().clear();
  HeroHomeDataManager::List heroes = HeroHomeFacade::dataManager.refinningList();
  std::ranges::reverse(heroes);
  heroes_.setDataSource(heroes);
  showNone(heroes.empty(), "您当前没有可以炼化的武将");
}

// The toggles alone say who is chosen, whomever the player has tapped before.
void HeroHomeRefiningPanel::toggled(size_t index) {
  const Value::List& heroes = heroes_.dataSource();
  const auto wanted = [&](const Value& entry) { return covers(choices[index], entry); };
  if (toggles_[index]->selected() && std::ranges::none_of(heroes, wanted)) {
    Message::show(choices[index].nobody);
    toggles_[index]->showSelected(false);
  }
  chosenCards().clear();
  for (const Value& entry : heroes) {
    for (size_t i = 0; i < toggles_.size(); ++i) {
      if (toggles_[i]->selected() && covers(choices[i], entry)) chosenCards().insert(entry.to<HeroHomeHeroVo>().heroVo->id);
    }
  }
  heroes_.refresh();
}

void HeroHomeRefiningPanel::refine() {
  chosenCards().empty() ? Message::show("请选择需要炼化的武将") : WindowManager::openWindow(WindowName::HEROHOME_REFINING_ALERT_VIEW);
}
