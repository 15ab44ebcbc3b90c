#pragma once
#include "features/boss/worldBoss/WorldBossRule.h"
#include "game/effects/BmpMovieClip.h"
#include "runtime/display/Sprite.h"

// The enemy's troops on the map.
class WorldBossElementLayer : public Sprite {
 public:
  WorldBossElementLayer();
  void setFigures(const std::vector<Ref<Texture>>& figures);
  void step(Seconds passed);
  const char* kind() const override { return "WorldBossElementLayer"; }

 private:
  struct Element {
    WorldBossElementVo is;
    BmpMovieClip& clip;
    Milliseconds wait;  // so that equal ones don't move alike
  };
  std::vector<Element> elements_;
};
