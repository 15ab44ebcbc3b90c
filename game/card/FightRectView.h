#pragma once
#include "game/ui/UITools.h"

// The cells that a hero's attack reaches from where he stands, which is the red one.
class FightRectView : public Sprite {
 public:
  static constexpr float side = 147;
  FightRectView();
  void setData(int attackType);
  const char* kind() const override { return "FightRectView"; }

 private:
  Sprite& cells_;
};
