#pragma once
#include "features/city/CityAvoidWarIcon.h"
#include "game/effects/BmpMovieClip.h"

// What moves by itself over the city: banners, smoke, birds; and the sign of the truce.
class CityElementLayer : public Sprite {
 public:
  CityElementLayer();
  void step(Milliseconds passed);
  const char* kind() const override { return "CityElementLayer"; }

 private:
  Ref<CityAvoidWarIcon> truce_ = make<CityAvoidWarIcon>();
  std::vector<Ref<BmpMovieClip>> elements_;
};
