#include "features/boss/worldBoss/WorldBossElementLayer.h"

#include "runtime/core/Random.h"

WorldBossElementLayer::WorldBossElementLayer() {
  setTouchable(false);
  for (const WorldBossElementVo& element : WorldBossRule::getElementList()) {
    BmpMovieClip& clip = add(make<BmpMovieClip>());
    clip.moveTo(element.place.x, element.place.y);
    elements_.push_back({element, clip, Random::below(1000)});
  }
}

void WorldBossElementLayer::setFigures(const std::vector<Ref<Texture>>& figures) {
  if (figures.empty()) return;
  for (const Element& element : elements_) {
    element.clip.setSource(figures);
    element.clip.play({.startFrame = element.is.startFrame,
                       .endFrame = element.is.endFrame,
                       .delay = WorldBossRule::frameTime,
                       .delayed = 300});
  }
}

void WorldBossElementLayer::step(Seconds passed) {
  for (Element& element : elements_) {
    if (element.wait.count > 0) element.wait = element.wait - Milliseconds(passed);
    else element.clip.step(Milliseconds(passed));
  }
}
