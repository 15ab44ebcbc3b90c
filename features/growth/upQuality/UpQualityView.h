#pragma once
#include "features/growth/upQuality/UpQuality.h"
#include "features/growth/upQuality/UpQualityViewUi.h"
#include "game/window/BaseWindow.h"

// The lord lights his stars. Some of them raise his quality: then he steps out of the window as another.
class UpQualityView : public BaseWindow {
 public:
  UpQualityView();
  const char* kind() const override { return "UpQualityView"; }

 protected:
  void open() override;
  void close() override;
  void clear() override;

 private:
  static bool isAsking() { return UpQualityFacade::state || UpQualityFacade::light; }
  void stateCame();
  void troopsUpdate();
  void lightNext();
  void resultCame(const UpQualityResult& result);
  void celebrate(const Ref<GoodsItemVo>& before);

  void updateDisplay();  // all but the row of stars
  void updateHero();
  void updateEffect(int quality);
  void updateAttributes();
  void updateCost();
  void updateGain();
  void updateTip();

  UpQualityViewUi ui_{content()};
  Ref<ParticleEffectNew> glow_;
  bool flies_ = false;  // from the player's stars to the one that is lit
};
