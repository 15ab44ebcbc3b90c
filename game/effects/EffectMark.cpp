/*
 * Creates a looping clip when shown and drops it when hidden, so a hidden mark holds none.
 */
#include "game/effects/EffectMark.h"

#include "game/assets/Asset.h"
#include "game/effects/AnimationPlayer.h"

EffectMark::EffectMark(std::string effect, Milliseconds delay, BaseAssetManager& assets)
    : effect_(std::move(effect)), delay_(delay), assets_(assets) {
  setTouchable(false);
}

void EffectMark::show(bool show) {
  if (!show) {
    if (clip_) clip_->removeFromParent();
    return clip_.reset();
  }
  // Showing it twice doesn't start the clip over.
  if (clip_) return;
  clip_ = make<BaseEffect>(Asset::url + "effect/" + effect_ + Asset::SUFFIX, assets_, BmpMovieClip::Play{.delay = delay_});
  AnimationPlayer::add(add(clip_));
}
