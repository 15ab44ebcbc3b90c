#pragma once
#include "game/effects/ParticleEffectNew.h"
#include "runtime/display/Shapes.h"

// What stands behind all login pages.
class LoginBgView : public Sprite {
 public:
  LoginBgView();
  void open();
  void close();
  void hideLogo() { logo_->setVisible(false); }  // a page takes its place
  void showLogo() { logo_->setVisible(true); }

 private:
  const Ref<Image> logo_;
  Ref<ParticleEffectNew> mist_;
};
