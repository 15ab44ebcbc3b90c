/*
 * Plays the lighting of a star in stages: particles fly, a timer marks their landing, a burst
 * lights up, and at its end they are put away and the caller is told. Effects are kept and used
 * again; whether a star has a parent tells if it is in use.
 */
#include "features/growth/upQuality/UpQualityEffectControlItem.h"

#include <algorithm>

#include "game/effects/ParticleType.h"
#include "runtime/core/Random.h"

namespace {
constexpr double flightSpeed = 10;
}

// Each star takes a way of its own. One that has landed lives out its sparks, until all are put away with the light.
void UpQualityEffectControlItem::playUpQualitySuccess(int starNum, Point from, Point to, Callback<> onFlyComplete,
                                                      Callback<> onComplete) {
  // Each axis is drawn by itself, so the way lies anywhere in the box between the two points: 100
  // to 200 at 0.379 gives 137.
  const auto between = [](float a, float b) { return std::trunc(std::lerp(a, b, static_cast<float>(Random::unit()))); };
  for (int i = 0; i < starNum; ++i) {
    const Point way{between(from.x, to.x), between(from.y, to.y)};
    ParticleEffectNew& star = idleStar();
    star.moveTo(from.x, from.y);
    star.createParticle({}, ParticleMoveVo{.targetList = {way, to}, .speed = flightSpeed, .isCurve = true});
  }
  const auto end = [=, this] {
    // Comes before the callback, which may start another flight that this would wipe out.
    putAway();
    onComplete();
  };
  const auto land = [=, this] {
    play(lighting_, ParticleType::UPQUALITY_PEX_20059, to, {this, end});
    onFlyComplete();
  };
  // The landing is timed, not reported by the stars, so both must use flightSpeed; with no stars
  // the light still comes.
  landing_ = after(ParticleMoveVo{.speed = flightSpeed}.seconds(), {this, land});
}

void UpQualityEffectControlItem::playUpQualitySuccess2(Point at, Callback<> onComplete) {
  play(rise_, ParticleType::UPQUALITY_PEX_20060, at, std::move(onComplete));
}

void UpQualityEffectControlItem::play(Ref<ParticleEffectNew>& burst, const char* name, Point at, Callback<> onComplete) {
  // The name counts only when the burst is first made, so each Ref must keep to one name.
  if (!burst) burst = make<ParticleEffectNew>(name);
  burst->moveTo(at.x, at.y);
  add(burst);
  burst->createParticle(std::move(onComplete));
}

ParticleEffectNew& UpQualityEffectControlItem::idleStar() {
  auto star = std::ranges::find_if(stars_, [](const auto& each) { return !each->parent(); });
  if (star == stars_.end()) star = stars_.insert(star, make<ParticleEffectNew>(ParticleType::UPQUALITY_STAR_PEX_20066));
  return add(*star);
}

void UpQualityEffectControlItem::putAway() {
  landing_.stop();
  for (const auto& effect : stars_) effect->clear(), effect->removeFromParent();
  if (lighting_) lighting_->clear(), lighting_->removeFromParent();
}

void UpQualityEffectControlItem::clear() {
  putAway();
  if (rise_) rise_->clear(), rise_->removeFromParent();
}
