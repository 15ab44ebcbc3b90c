#include "features/growth/upStar/UpStarChangeHeroView.h"

#include <algorithm>

#include "features/growth/upStar/UpStar.h"
#include "game/ui/Message.h"

namespace {
UpStarDataManager& growth() { return UpStarFacade::dataManager; }
}  // namespace

UpStarChangeHeroView::UpStarChangeHeroView() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("upChangeHero/label_TitleChangeHero");
  ui_.heroes.onTap = [this](const Ref<Fodder>& fodder) { choose(*fodder); };
  ui_.change.onClick = [this] { change(); };
}

// The weakest first. Who stands on the wheel already isn't offered.
void UpStarChangeHeroView::open() {
  heroes_.clear();
  for (const Ref<GoodsItemVo>& hero : growth().getHeroList()) {
    if (!growth().isInGulpHeroDic(hero->id)) heroes_.push_back(make<Fodder>(hero));
  }
  std::ranges::reverse(heroes_);
  ui_.heroes.setDataSource(heroes_);
  ui_.heroNum.setText("可吞噬武将个数: " + std::to_string(heroes_.size()));
}

void UpStarChangeHeroView::choose(const Fodder& chosen) {
  for (const Ref<Fodder>& fodder : heroes_) fodder->isSelect = fodder.get() == &chosen;
  ui_.heroes.refresh();
}

void UpStarChangeHeroView::change() {
  const auto chosen = std::ranges::find_if(heroes_, [](const Ref<Fodder>& fodder) { return fodder->isSelect; });
  if (chosen == heroes_.end()) return Message::show("请选择要更换的武将");
  growth().setGulpHero(growth().targetGulpIndex, *(*chosen)->hero);
  goBack();
}

void UpStarChangeHeroView::goBack() {
  growth().openUpdate = false;
  BaseWindow::goBack();
}
