/*
 * Moves one army along its path and plays its figure, marching or standing. The position follows
 * from the marching time left, which step() counts down.
 */
#include "features/boss/worldBoss/WorldBossArmy.h"

#include <cmath>

WorldBossArmy::WorldBossArmy() {
  setTouchable(false);
  name_.setEdge(onPictures);
}

void WorldBossArmy::setFigures(const std::vector<Ref<Texture>>& figures) {
  if (figures.empty()) return;
  figure_.setSource(figures);
  play();
  name_.setX((figure_.width() - name_.width()) / 2);
}

void WorldBossArmy::update(const WorldBossPathVo& path, const std::string& name, uint32_t colour) {
  path_ = path;
  name_.setText(name), name_.setColour(colour);
  backToStart();
}

void WorldBossArmy::startRun() {
  surplusRunTime_ = WorldBossRule::RUN_TIME;
  // Measured from where it stands now: 400 away at 200 a second takes 2 seconds.
  marchTime_ = std::hypot(path_.target.x - x(), path_.target.y - y()) / speed;
  runs_ = true;
  play();
}

void WorldBossArmy::startStand(Seconds time) {
  surplusStandTime_ = time;
  runs_ = false;
  play();
}

void WorldBossArmy::play() {
  // Before the pictures have come there is nothing to play; setFigures calls this again.
  if (!figure_.totalFrame()) return;
  runs_ ? figure_.play({.startFrame = 49, .endFrame = 53, .delay = 100})
        : figure_.play({.startFrame = 47, .endFrame = 48, .delay = 300});
}

void WorldBossArmy::step(Seconds passed) {
  for (Seconds* left : {&marchTime_, &surplusStandTime_, &surplusRunTime_}) *left = *left - passed;
  figure_.step(Milliseconds(passed));
  if (!runs_) return;
  // Sets the target exactly, since isEndPoint compares for equality.
  if (marchTime_.count <= 0) return moveTo(path_.target.x, path_.target.y);
  const Point way = path_.target - path_.start;
  // The share of the whole path still ahead: 0.5 seconds left on a path of 400 gives 0.25.
  const auto left = static_cast<float>(marchTime_.count) * speed / std::hypot(way.x, way.y);
  moveTo(path_.target.x - way.x * left, path_.target.y - way.y * left);
}
