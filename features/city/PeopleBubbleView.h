#pragma once
#include "features/city/CityPeopleItem.h"
#include "game/ui/GameText.h"
#include "runtime/display/Shapes.h"
#include "runtime/display/Sprite.h"

// What one of the people has to say. It goes with him for a while.
class PeopleBubbleView : public Sprite {
 public:
  PeopleBubbleView();
  void show(CityPeopleItem& speaker);
  static bool hasRoom(const CityPeopleItem& speaker);  // on the screen, from the first word to the last
  void close();
  void step(Milliseconds passed);
  const char* kind() const override { return "PeopleBubbleView"; }

 private:
  static constexpr Milliseconds speech = 10000;
  static bool isTurned(const CityPeopleItem& speaker);
  void follow(const CityPeopleItem& speaker);
  const Ref<Scale9Image> background_;
  const Ref<GameText> text_;
  WeakRef<CityPeopleItem> speaker_;
  double spoken_ = speech.count;
};
