#pragma once
#include "game/core/GameManager.h"
#include "game/ui/LayerManager.h"

// A block of fields on the right of the login pages, under the logo.
class LoginForm : public Sprite {
 public:
  LoginForm() { moveTo(GameManager::viewRect.w - 618, GameManager::viewRect.h / 2); }
  void open() { LayerManager::loginLayer->add(Ref<LoginForm>(this)); }
  void close() { removeFromParent(); }
};
