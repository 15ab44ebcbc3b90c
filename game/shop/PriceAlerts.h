#pragma once
#include "game/window/AlertWindows.h"

// The alerts that name a price. It is red when the player can't pay it.
class PriceAlert : public AlertBase {
 public:
  static void init();  // binds the windows

 protected:
  void addPriceButton(int resType, Amount price, const Rect& box, const Alert::Answer& answer);
};

class AlertMsg3 : public PriceAlert {  // buy at a price
  void build(const AlertData& data) override;
};
class AlertMsg4 : public PriceAlert {  // buy what is missing, or refill
  void build(const AlertData& data) override;
};
