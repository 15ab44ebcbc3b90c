/*
 * Hands the frame's time to all registered clips through one shared step function.
 */
#include "game/effects/AnimationPlayer.h"

#include "game/core/App.h"
#include "runtime/Loop.h"

namespace {
Listeners<Milliseconds>& clips() {
  static auto* clips = new Listeners<Milliseconds>;  // outlives every static clip
  return *clips;
}

void step(Seconds passed) {
  // Converted because clips count in milliseconds. Time in the background is not passed on, so
  // clips resume where they stood.
  if (App::isActivate) clips().guarded(Milliseconds(passed));
}
}  // namespace

void AnimationPlayer::add(BmpMovieClip& clip) {
  Loop::frames().add(&step);
  clips().add({&clip, &BmpMovieClip::step});
}

void AnimationPlayer::remove(BmpMovieClip& clip) { clips().remove({&clip, &BmpMovieClip::step}); }
