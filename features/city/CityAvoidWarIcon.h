#pragma once
#include "features/city/CityTarget.h"
#include "game/ui/GameText.h"
#include "runtime/core/Time.h"

// How long the city is still safe from plunder. A tap leads to where more of that is sold.
class CityAvoidWarIcon : public CityTarget {
 public:
  CityAvoidWarIcon();
  void step(Seconds passed);
  const char* kind() const override { return "CityAvoidWarIcon"; }

 private:
  Ref<GameText> time_;
  double waited_ = 1;
};
