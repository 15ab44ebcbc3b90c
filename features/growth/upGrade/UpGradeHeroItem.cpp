/*
 * Fills one place with a hero or with the sign to choose one, and plays the light in which he
 * vanishes. update() and playEffect() both go through clear() first, so a new hero or effect does
 * not start on a half-faded head.
 */
#include "features/growth/upGrade/UpGradeHeroItem.h"

#include "game/assets/Asset.h"
#include "game/assets/HeadAssetManager.h"
#include "game/effects/AnimationPlayer.h"
#include "runtime/motion/Tween.h"

UpGradeHeroItem::UpGradeHeroItem() {
  head_.setCanTouch(true);
  add_.onClick = [this] { onClick(); };
  head_.onClick = [this] { onClick(); };
}

void UpGradeHeroItem::update(const Ref<GoodsItemVo>& hero) {
  clear();
  if (hero && hero != hero_) head_.setItemVo(hero);
  hero_ = hero;
  head_.setVisible(static_cast<bool>(hero));
  add_.setVisible(!hero);
}

void UpGradeHeroItem::playEffect() {
  if (!hero_) return;
  clear();
  effect_ = make<BaseEffect>(Asset::url + "effect/effect_card" + Asset::SUFFIX, HeadAssetManager::instance(),
                             BmpMovieClip::Play{.delay = 70, .repeat = 1});
  effect_->moveTo(side / 2, side / 2);
  AnimationPlayer::add(add(effect_));
  // The fade ends 0.6 s after the start (0.25 + 0.35), and the head stays unseen until clear().
  Tween::to(head_, 0.35, {.alpha = 0}).delay(0.25);
}

void UpGradeHeroItem::clear() {
  if (effect_) effect_->dispose();
  effect_.reset();
  Tween::stopAll(head_);
  head_.setAlpha(1);
}
