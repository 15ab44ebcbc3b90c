/*
 * Lays out a success window and plays its intro. open takes the hero before and after from the
 * window's data, has the subclass fill the panel through compare, then pops title, card and panel
 * in turn, showing card and panel as the pop ahead of them ends. After the last pop shine starts
 * the effect that the subclass chose through light, and clear stops the intro and disposes of the
 * effect.
 */
#include "features/growth/succeed/GrowthSucceedView.h"

#include "game/core/GameManager.h"

namespace {
constexpr float cardScale = 1.2f, cardWidth = CardCommonUi::width * cardScale, cardHeight = CardCommonUi::height * cardScale;
constexpr float between = 60, middle = 318;  // of card and panel
constexpr float drawnHigh = 640;             // that all is laid out for; on a lower screen it gets smaller

// At 480 high this gives 0.75, and the window is made viewRect.w / 0.75 wide so that it still
// spans the screen once scaled. From 640 up it stays 1 and the spare height is split above and
// below.
float scale() { return std::min(1.f, GameManager::viewRect.h / drawnHigh); }

Tween pop(DisplayObject& layer) {
  return Tween::sequence({Tween::to(layer, 0.2, {.scale = 1.3f}), Tween::to(layer, 0.2, {.scale = 1})});
}
}  // namespace

GrowthSucceedView::GrowthSucceedView(std::string_view title)
    : BaseWindow({.close = false, .type = WindowType::NON, .w = GameManager::viewRect.w / scale(), .h = drawnHigh}),
      title_(content().add(UITools::createImage(title))),
      card_(cardPlace_.add(UITools::createCard({.x = -cardWidth / 2, .y = -cardHeight / 2, .scale = cardScale}))) {
  content().setScale(scale());
  content().setY((GameManager::viewRect.h - drawnHigh * scale()) / 2);
  const float left = (mw() - cardWidth - between - panelWidth) / 2;
  title_.setPivot(title_.width() / 2, title_.height() / 2);
  title_.moveTo(mw() / 2, 50);
  cardPlace_.moveTo(left + cardWidth / 2, middle);
  panelPlace_.moveTo(left + cardWidth + between + panelWidth / 2, middle);
  panel_.moveTo(-panelWidth / 2, -panelHeight / 2);
  content().add(UITools::createTxt("点击任意地方继续", {.y = mh() - 40, .w = mw(), .h = 30}, Style::body.middle()));
}

void GrowthSucceedView::open() {
  const auto before = openData().at(0).to<Ref<GoodsItemVo>>(), after = openData().at(1).to<Ref<GoodsItemVo>>();
  if (!before || !after) return closeThis();
  card_.setItemVo(after);
  compare(before, after);
  cardPlace_.setVisible(false), panelPlace_.setVisible(false);
  const auto show = [](Sprite& layer) { return Callback<>(&layer, [&layer] { layer.setVisible(true); }); };
  intro_ = Tween::sequence(
      {pop(title_).onComplete(show(cardPlace_)), pop(cardPlace_).onComplete(show(panelPlace_)), pop(panelPlace_)});
  // light is asked now, while the hero is at hand; the callback keeps the effect's pointer and not
  // the hero.
  intro_.onComplete({this, [this, effect = light(*after)] { shine(effect); }});
}

void GrowthSucceedView::shine(const char* effect) {
  light_ = make<ParticleEffectNew>(effect);
  light_->moveTo(cardPlace_.x(), cardPlace_.y());
  // Index 0 puts the effect behind title, card and panel.
  content().addAt(light_, 0);
  light_->createParticle({this, &GrowthSucceedView::clear});
}

void GrowthSucceedView::clear() {
  intro_.stop();
  // light_ is emptied first, so a second clear finds nothing to dispose of, while the local Ref
  // keeps the effect alive until dispose returns.
  if (const Ref<ParticleEffectNew> light = std::exchange(light_, nullptr)) light->dispose();
}

void GrowthSucceedView::touch(Touch& touch) {
  if (touch.phase == Touch::Ended && !touch.dragged) stepBack();
}

bool GrowthSucceedView::stepBack() {
  goBack();
  return true;
}
