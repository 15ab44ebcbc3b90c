#pragma once
#include "features/battle/BattleDataManager.h"
#include "features/battle/scene/BattleElementLayer.h"
#include "features/battle/scene/GridLayer.h"

// The ground with all that stands on it. A finger moves it, two scale it; it always covers the screen, also while that shakes.
class BattleMoveLayer : public Sprite {
 public:
  static constexpr Point shake{7, 15};  // so far to the left and up
  void show(const MapData& map);
  BattleElementLayer& elements() { return elements_; }
  GridLayer& grid() { return grid_; }

  void touch(Touch& touch) override;
  const char* kind() const override { return "BattleMoveLayer"; }

 private:
  struct Finger {
    int id;
    Point at;
  };
  void pinch(const Finger& moved, Point to, Point other);
  void hold();
  Point size() const;  // of the ground, as it is scaled

  Image& ground_ = add(make<Image>());
  GridLayer& grid_ = add(make<GridLayer>());
  BattleElementLayer& elements_ = add(make<BattleElementLayer>());
  std::vector<Finger> fingers_;
};
