#include "features/heroes/heroInfo/HeroInfoView.h"

#include <algorithm>

#include "features/heroes/ButtonRow.h"
#include "features/heroes/heroInfo/HeroInfo.h"
#include "features/heroes/military/MilitaryHeroVo.h"
#include "game/goods/Army.h"
#include "game/goods/BagManager.h"
#include "game/goods/GoodsUtils.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Common.h"
#include "game/window/names/Heroes.h"

HeroInfoView::HeroInfoView() : BaseWindow({.back = true, .type = WindowType::BASIC_SECOND_SMALL}) {
  setTitleImage("heroInfo/heroInfoTitle");
  ui_.card.moveTo(10, 62);
  for (size_t i = 0; i < equips_.size(); ++i) {
    equips_[i] = &content().add(make<HeroEquipItem>("heroInfo", MilitaryEquipType::all[i], true));
    equips_[i]->moveTo(i < 3 ? 24 : 420, 74 + 126 * static_cast<float>(i % 3));
  }
  ui_.upStar.onClick = [this] { grow(HeroGrowth::STAR); };
  ui_.advance.onClick = [this] { grow(HeroGrowth::ADVANCE); };
  ui_.upGrade.onClick = [this] { grow(HeroGrowth::LEVEL); };
  ui_.troop.onClick = [this] { grow(HeroGrowth::TROOP); };
  ui_.upQuality.onClick = [this] {
    if (!HeroGrowth::canOpen(HeroGrowth::QUALITY, *hero_)) return;
    WindowManager::closeWindow(WindowName::MILITARY_VIEW);
    HeroGrowth::open(HeroGrowth::QUALITY, hero_, WindowName::MILITARY_VIEW);
  };
  ui_.show.onClick = [this] {
    if (isOwn()) WindowManager::openWindow(WindowName::TIPS_ALERT_VIEW, hero_);
  };
}

void HeroInfoView::open() {
  Ref<GoodsItemVo>& last = HeroInfoFacade::dataManager.targetHeroVo;
  if (!openData().isNothing() && !openData().isNumber()) last = openData().to<Ref<GoodsItemVo>>();
  hero_ = last;
  if (!hero_) return closeThis();
  showHero();
  showEquips();
  showButtons();
  ui_.column.update(HeroInfoVo(*hero_), hero_->subTroop(), hero_->attr());
}

void HeroInfoView::showHero() {
  const GoodsItemVo& hero = *hero_;
  ui_.card.resImage(hero.cardSrcID);
  ui_.name.setText("Lv. " + std::to_string(hero.lev()) + "   " + fullName(hero));
  ui_.name.setColour(ColorUtils::getQualityColor(hero.quality));
  ui_.starLev.setNumber(hero.starLev);
  ui_.fight.setNumber(hero.fight());
}

// Everything is open here; what is worn may be somebody else's, and so is made from the table.
void HeroInfoView::showEquips() {
  for (size_t i = 0; i < equips_.size(); ++i) {
    const auto& worn = hero_->equip();
    const auto found = std::ranges::find(worn, static_cast<uint32_t>(MilitaryEquipType::all[i]), &WornEquip::type);
    const Ref<GoodsItemVo> equip =
        armyStore.u11500 && found != worn.end() ? GoodsUtils::getItemVoByBaseId(static_cast<int32_t>(found->baseId)) : nullptr;
    if (equip) equip->stored.lev = static_cast<int32_t>(found->lev), equip->extLev = static_cast<int32_t>(found->extLev);
    equips_[i]->update(equip, armyStore.u11500.has_value());
  }
}

void HeroInfoView::showButtons() {
  const bool isLord = hero_ == bagManager.playerItemVo;
  const auto leadsTo = [this](HeroGrowth::Way way) { return isOwn() && HeroGrowth::isThere(way); };
  ui_.upQuality.setVisible(isLord && HeroGrowth::isThere(HeroGrowth::QUALITY));
  ui_.upStar.setVisible(!isLord && leadsTo(HeroGrowth::STAR));
  ui_.advance.setVisible(leadsTo(HeroGrowth::ADVANCE));
  ui_.upGrade.setVisible(leadsTo(HeroGrowth::LEVEL));
  ui_.troop.setVisible(leadsTo(HeroGrowth::TROOP));
  ui_.show.setVisible(isOwn());
  const auto growth = {&ui_.upStar, &ui_.upQuality, &ui_.advance, &ui_.upGrade, &ui_.troop};
  standInRow({5, 566, 946, 60}, 12, growth);
  const bool any = std::ranges::any_of(growth, [](const BitmapButton* button) { return button->visible(); });
  ui_.bar.setVisible(any);
  ui_.column.setHeight(any ? 500 : 560);
}

bool HeroInfoView::isReadOnly() const { return openData().isNumber() && !openData(); }
bool HeroInfoView::isOwn() const { return !isReadOnly() && bagManager.heroDic.get(hero_->id); }

void HeroInfoView::grow(HeroGrowth::Way way) {
  if (!isOwn() || !HeroGrowth::canOpen(way, *hero_)) return;
  const Ref<GoodsItemVo> hero = hero_;
  WindowManager::closeWindow(windowName());
  HeroGrowth::open(way, hero, WindowName::HEROES_INFO_VIEW);
}
