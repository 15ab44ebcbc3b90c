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
  Quad& ground_ = add(make<Quad>(145.f, 145.f, 0xA9A580));
  Image& grid_ = add(UITools::createImage("common/public/rectBg"));
  Sprite& cells_ = add(make<Sprite>());
};
