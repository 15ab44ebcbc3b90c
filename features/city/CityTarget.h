#pragma once
#include "game/ui/GuideButtonManager.h"
#include "runtime/core/Action.h"
#include "runtime/display/Sprite.h"

// What can be tapped on the map, as one thing. It answers a finger at once.
class CityTarget : public Sprite, public Tappable {
 public:
  CityTarget() { setTouchGroup(true); }
  Action<> onTap;
  void bounce();
  const char* kind() const override { return "CityTarget"; }
};
