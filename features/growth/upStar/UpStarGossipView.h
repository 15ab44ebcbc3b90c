#pragma once
#include "game/effects/ParticleEffectNew.h"
#include "game/ui/UITools.h"
#include "runtime/motion/Tween.h"

// The wheel: a disc of two halves in a ring that turns the other way. Its place is its middle.
class UpStarGossipView : public Sprite {
 public:
  UpStarGossipView();
  void rendering();  // a step of a sixtieth of a second

  enum class Pace { EVEN, FASTER, SLOWER, STILL };
  void setPace(Pace pace) { pace_ = pace; }

  void correctRotation(Callback<> upright);  // turns on until it stands upright
  void openGossip(Callback<> opened);
  void closeGossip(Callback<> closed);
  void playEffect() { light_.createParticle(); }
  void stopEffect() { light_.stop(); }
  void clear();
  const char* kind() const override { return "UpStarGossipView"; }

 private:
  Image& wheel_ = add(UITools::createImage("upStar/wheel"));
  ParticleEffectNew& light_;
  Sprite& gossip_ = add(make<Sprite>());
  Image& left_ = gossip_.add(UITools::createImage("upStar/gossipLeft"));
  Image& right_ = gossip_.add(UITools::createImage("upStar/gossipRight"));
  Pace pace_ = Pace::EVEN;
  float speed_;
};
