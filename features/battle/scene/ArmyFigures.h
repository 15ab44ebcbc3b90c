#pragma once
#include "features/battle/FieldUnit.h"
#include "features/battle/scene/ActionRule.h"
#include "game/effects/BmpMovieClip.h"

// The soldiers of a unit, or its one machine. As many stand as its hit points allow.
class ArmyFigures : public Sprite {
 public:
  explicit ArmyFigures(const ArmyVo& unit);
  void dirTo(TileVo from, TileVo to);
  void setState(StateType state, Milliseconds length = 0);  // length: else as long as its pictures last
  const ActionVo& action() const { return action_; }
  void showMcNum(double ratio);
  void fadeAway(Callback<> gone);
  void step(Milliseconds passed);
  const char* kind() const override { return "ArmyFigures"; }

 private:
  struct Figure {
    Ref<BmpMovieClip> clip;
    Point at;
    bool stands = true;
  };
  void dress(const std::string& pictures);
  void choose();
  void play();
  void fade(Figure& figure, Callback<> gone = {});

  const double slowness_;
  const bool turns_;
  std::vector<Figure> figures_;  // who falls last comes first
  StateType state_ = StateType::STAND;
  DirectionType direction_;
  ActionVo action_;
  bool changed_ = true;
  double standIn_ = 0;  // milliseconds until they stand again; 0: they stay as they are
};
