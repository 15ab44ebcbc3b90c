/*
 * Creates the blades when a sweep reaches the gate and drops them when it leaves; calling again
 * with the same value changes nothing.
 */
#include "features/ladder/SweptMark.h"

#include "game/assets/Asset.h"
#include "game/assets/HeadAssetManager.h"
#include "game/effects/AnimationPlayer.h"

void SweptMark::show(bool swept) {
  if (!swept) {
    if (blades_) blades_->removeFromParent();
    return blades_.reset();
  }
  if (blades_) return;
  blades_ = make<BaseEffect>(Asset::url + "effect/through_attack" + Asset::SUFFIX, HeadAssetManager::instance(),
                             BmpMovieClip::Play{.delay = 25});
  blades_->setTouchable(false);
  AnimationPlayer::add(add(blades_));
}
