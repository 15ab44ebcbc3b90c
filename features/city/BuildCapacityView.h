#pragma once
#include "features/city/BuildInfo.h"
#include "runtime/display/Sprite.h"

// The bars of a building in its row of the building list.
class BuildCapacityView : public Sprite {
 public:
  BuildCapacityView() { setTouchable(false); }
  void update(const CityBuildVo& building);
  const char* kind() const override { return "BuildCapacityView"; }
};
