#include "features/growth/heroAdvance/HeroAdvanceView.h"

#include "features/heroes/military/Military.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/effects/ParticleType.h"
#include "game/tables/Growth.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Growth.h"

namespace {
HeroAdvanceDataManager& data() { return HeroAdvanceFacade::dataManager; }
bool isHighest(const GoodsItemVo& hero) { return hero.extLev >= GoodsRule::HERO_ADVANCE_MAX; }
}  // namespace

HeroAdvanceView::HeroAdvanceView() : BaseWindow({.back = true, .type = WindowType::BASIC_SECOND_SMALL}) {
  setTitleImage("heroAdvance/label_TitleAdvanceHero");
  ui_.costs.moveTo(498, 494);
  closeBtn()->setGuideId("zw04");
  ui_.advance.setGuideId("zw03");
  ui_.advance.onClick = [this] { advance(); };
  for (const Msg<>& news : {PlayerMsg::MAINUI_PLAYERVO_UPDATE, GameEvent::BAG_UPDATE, MilitaryMsg::REQUEST_MILITARY_ATTR})
    hearWhileShown(news, {this, &HeroAdvanceView::update});
  hearWhileShown(HeroAdvanceMsg::ADVANCE_SUCCESS, {this, &HeroAdvanceView::showParticle});
}

void HeroAdvanceView::open() {
  if (!openData().isNothing()) {
    const auto hero = openData().to<Ref<GoodsItemVo>>();
    data().currentChooseHero = hero ? hero->id : 0;
  }
  shown_ = {};
  update();
}

void HeroAdvanceView::askPreview(const GoodsItemVo& hero) {
  preview_.forget();
  if (isHighest(hero)) return;
  HeroStage next = HeroStage::of(hero);
  ++next.extLev;
  preview_.ask(hero, next);
}

void HeroAdvanceView::update() {
  if (effect_) return;
  const Ref<GoodsItemVo> hero = data().heroVo();
  if (!hero) return closeThis();
  if (std::exchange(shown_, HeroStage::of(*hero)) != HeroStage::of(*hero)) askPreview(*hero);
  const bool highest = isHighest(*hero);
  const Ref<GoodsItemVo>& previewed = preview_.hero();
  ui_.current.setItemVo(hero);
  ui_.next.setItemVo(highest ? hero : previewed ? previewed : data().nextLevHeroVo(*hero));
  ui_.costs.show(data().heroConsume(*hero));
  ui_.costs.setVisible(!highest);
  ui_.highest.setVisible(highest);
  ui_.lacking.setVisible(!highest && ui_.costs.shortages() > 0);
}

void HeroAdvanceView::advance() {
  const Ref<GoodsItemVo> hero = data().heroVo();
  if (!hero || effect_ || !ui_.costs.canPay()) return;
  if (isHighest(*hero)) return Message::show("主公，该武将已达到现阶段最高等级");
  HeroAdvanceFacade::advance(*hero, ui_.advance);
}

// A late answer may be about somebody whom the player has left since.
void HeroAdvanceView::showParticle(const Ref<GoodsItemVo>& before) {
  if (effect_ || before->id != data().currentChooseHero) return;
  effect_ = make<ParticleEffectNew>(ParticleType::HERO_ADVANCED_20048);
  effect_->moveTo(HeroAdvanceViewUi::middle, 220);
  content().add(effect_);
  effect_->createParticle({this, [this, before] { celebrate(before); }});
}

void HeroAdvanceView::celebrate(const Ref<GoodsItemVo>& before) {
  const Ref<GoodsItemVo> hero = data().heroVo();
  WindowManager::closeWindow(windowName());
  if (hero)
    WindowManager::openWindow(WindowName::HEROADVANCE_SUCCEED_VIEW, Value::List{before, hero}, WindowName::HEROADVANCE_VIEW);
}

void HeroAdvanceView::clear() {
  if (const Ref<ParticleEffectNew> effect = std::exchange(effect_, nullptr)) effect->dispose();
}
