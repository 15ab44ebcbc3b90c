/*
 * Shows a hero's card with its star count and plays its part in the star animation: moving to the
 * centre, opening the lock and glowing. The animations leave the parts moved, faded or hidden, and
 * clear() brings them back to the start. The constructor uses the same clear() for the first
 * layout.
 */
#include "features/growth/upStar/UpStarCardItem.h"

#include "game/effects/ParticleType.h"
#include "game/tables/TypeCodes.h"

namespace {
constexpr float lift = 30;  // that each half of the lock moves away
constexpr Point middle = UpStarCardItemUi::middle;

// The caller keeps the returned reference, so that clear() can dispose of the effect.
Ref<ParticleEffectNew> play(Sprite& on, const char* name, Point at, float scale = 1) {
  const auto effect = make<ParticleEffectNew>(name);
  effect->moveTo(at.x, at.y);
  effect->setScale(scale);
  on.add(effect);
  effect->createParticle();
  return effect;
}
}  // namespace

UpStarCardItem::UpStarCardItem(Point home, bool isLock) : home_(home), isLock_(isLock) {
  setPivot(middle.x, middle.y);
  ui_.caption.setText(isLock ? "升星后星级" : "当前星级");
  clear();
}

void UpStarCardItem::update(const Ref<GoodsItemVo>& hero, int starLev) {
  ui_.star.setNumber(starLev);
  ui_.caption.setColour(hero ? ColorUtils::getQualityColor(hero->quality) : ColorUtils::WHITE);
  // Without a hero the card turns its back, but the star number set above still shows.
  if (!hero) return ui_.card.showCard(false);
  ui_.card.setItemVo(hero);
}

void UpStarCardItem::moveCenter(Point to, float scale, Seconds time, Callback<> arrived) {
  ui_.rank.setVisible(false);
  Tween::to(*this, time, {.x = to.x, .y = to.y, .scale = scale}).onComplete(std::move(arrived));
}

void UpStarCardItem::openLock(Callback<> opened) {
  burst_ = play(*this, ParticleType::UPSTAR_PEX_20074, {middle.x, 120});
  // Both halves take the same half second, so one callback is enough for the two. The lower one
  // goes from 139 to 169.
  Tween::to(ui_.topLock, 0.5, {.y = -lift, .alpha = 0});
  Tween::to(ui_.downLock, 0.5, {.y = middle.y + lift, .alpha = 0}).onComplete(std::move(opened));
}

void UpStarCardItem::showLightParticle() {
  const bool orange = ui_.card.itemVo() && ui_.card.itemVo()->quality == QualityType::ORANGE_QUALITY;
  light_ = play(behind_, orange ? ParticleType::LOTTERY_CARD_CHENG_20005 : ParticleType::LOTTERY_CARD_ZI_20005, middle, 0.8f);
}

void UpStarCardItem::clear() {
  for (Ref<ParticleEffectNew>* effect : {&light_, &burst_}) {
    if (*effect) (*effect)->dispose();
    // Emptied after disposal, so that a second clear() doesn't dispose of the same effect again.
    effect->reset();
  }
  // Tweens stop first, or they would go on overwriting the values set below.
  for (DisplayObject* part : std::initializer_list<DisplayObject*>{this, &ui_.topLock, &ui_.downLock}) Tween::stopAll(*part);
  moveTo(home_.x, home_.y);
  setScale(1);
  ui_.topLock.setY(0), ui_.downLock.setY(middle.y);
  for (Image* half : {&ui_.topLock, &ui_.downLock}) half->setAlpha(1), half->setVisible(isLock_);
  ui_.rank.setVisible(true);
}
