/*
 * Lets the player pick a copy for the place in targetGulpIndex. Opening lists the candidates, a
 * tap marks one, and the button writes it into the shared manager and goes back.
 */
#include "features/growth/upStar/UpStarChangeHeroView.h"

#include <algorithm>

#include "features/growth/upStar/UpStar.h"
#include "game/goods/BagManager.h"
#include "game/ui/Message.h"

namespace {
UpStarDataManager& growth() { return UpStarFacade::dataManager; }
}  // namespace

UpStarChangeHeroView::UpStarChangeHeroView() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("upChangeHero/label_TitleChangeHero");
  ui_.heroes.onTap = [this](const Ref<GoodsItemVo>& hero) {
    // The assignment replaces the whole set, so a new tap drops the earlier choice.
    FodderItem::marked = {hero->id};
    ui_.heroes.refresh();
  };
  ui_.change.onClick = [this] { change(); };
}

// The weakest first. Who stands on the wheel already isn't offered.
void UpStarChangeHeroView::open() {
  FodderItem::marked.clear();
  std::vector<Ref<GoodsItemVo>> heroes = growth().getHeroList();
  std::erase_if(heroes, [](const Ref<GoodsItemVo>& hero) { return growth().isInGulpHeroDic(hero->id); });
  // getHeroList gives the strongest first, hence the reversal.
  std::ranges::reverse(heroes);
  ui_.heroes.setDataSource(heroes);
  ui_.heroNum.setText("可吞噬武将个数: " + std::to_string(heroes.size()));
}

void UpStarChangeHeroView::change() {
  // The mark is only an id; a hero no longer in the bag counts as no choice.
  const Ref<GoodsItemVo> hero = FodderItem::marked.empty() ? nullptr : bagManager.heroDic.get(*FodderItem::marked.begin());
  if (!hero) return Message::show("请选择要更换的武将");
  growth().setGulpHero(growth().targetGulpIndex, *hero);
  goBack();
}

void UpStarChangeHeroView::goBack() {
  // Set on each way through goBack, with or without a change, so that the places on the wheel are
  // kept.
  growth().openUpdate = false;
  BaseWindow::goBack();
}
