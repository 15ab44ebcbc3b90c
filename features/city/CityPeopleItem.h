#pragma once
#include "game/effects/BmpMovieClip.h"
#include "game/tables/City.h"

// Somebody who walks to and fro along a street.
class CityPeopleItem : public BmpMovieClip {
 public:
  CityPeopleItem(int kind, const BuildMoveRow& street);  // kind: 400 to 403
  const BuildMoveRow& street() const { return street_; }
  void walk(Milliseconds passed);
  Point placeIn(Seconds time) const;  // where he will be
  const char* kind() const override { return "CityPeopleItem"; }

 private:
  void turn(Point target);
  const BuildMoveRow& street_;
  Point at_, target_;
};
