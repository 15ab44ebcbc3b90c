#pragma once
#include "features/allianceBattle/AllianceBattleData.h"
#include "game/core/App.h"
#include "game/ui/UITools.h"

// The player's army on the map. It walks from city to city, each leg once the server has granted it.
class AllianceBattleProceedMoveView : public Sprite {
 public:
  static constexpr float speed = 100;  // of the map's pixels a second
  explicit AllianceBattleProceedMoveView(Sprite& dots);

  void update();                        // it rests by the city where the player stands
  int city() const { return city_; }    // the last where it rested
  Rect place() const { return rest_; }  // there
  Rect leg() const;                     // all of the one under way
  void startMove(std::vector<int> way);
  void continueMove();
  void clear();  // the march ends wherever it is
  bool isMarching() const { return !way_.empty(); }

 private:
  Rect placeAt(Point reference) const;
  void ask();
  void step(Seconds passed);
  int target() const { return way_[leg_ + 1]; }

  Sprite& dots_;  // along the whole way
  Image& ground_ = add(UITools::createImage("allianceBattleProceed/headBg"));
  Image& face_ = add(UITools::createImage("", {.x = 9, .y = 5}));
  std::vector<int> way_;       // the cities, with where it began
  std::vector<Point> points_;  // of the leg under way
  size_t leg_ = 0, point_ = 0;
  int city_ = 0;
  Rect rest_;
};
