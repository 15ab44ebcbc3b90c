#pragma once
#include "game/effects/ParticleEffectNew.h"

// What stands behind all login pages.
class LoginBgView : public Sprite {
 public:
  LoginBgView();
  void open();
  void close();

 private:
  Ref<ParticleEffectNew> mist_;
};
