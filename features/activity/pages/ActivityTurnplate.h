#pragma once
#include <array>

#include "game/card/GoodsHead.h"
#include "game/effects/EffectMark.h"
#include "game/ui/UITools.h"

struct U12813;

// The wheel itself: eight prizes around a pointer, and stars that twinkle on its rim while somebody looks.
class ActivityTurnplate : public Sprite {
 public:
  static constexpr int CNT = 8;
  static constexpr float side = 468;
  static double angleOf(int sector) { return 45 * sector + 22.5; }  // of its middle, in degrees from straight up

  ActivityTurnplate();
  void update(const U12813& wheel);
  void turnTo(int sector, Seconds time, Easing ease, Callback<> done);  // seven times round, and on to it
  void stopTurning();
  Point placeOf(int sector) const;
  const char* kind() const override { return "ActivityTurnplate"; }

 protected:
  void addedToStage() override;
  void removedFromStage() override;

 private:
  Image& ground_ = add(UITools::createImage("activitys/turnplate/turnplateBg"));
  std::vector<Ref<EffectMark>> stars_;
  std::array<Ref<GoodsHead>, CNT> prizes_;
  Ref<Image> pointer_ = UITools::createImage("activitys/turnplate/pointer");
  Tween turning_;
};
