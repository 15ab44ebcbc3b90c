#pragma once
#include "game/core/GameManager.h"
#include "game/ui/LayerManager.h"

// Over the background, and under a question that is still open.
inline void showLoginPage(const Ref<Sprite>& page) { LayerManager::loginLayer->addAt(page, 1); }

// A block of fields on the right of the login pages, under the logo.
class LoginForm : public Sprite {
 public:
  LoginForm() { moveTo(GameManager::viewRect.w - 618, GameManager::viewRect.h / 2); }
  void open() { showLoginPage(Ref<LoginForm>(this)); }
  void close() { removeFromParent(); }
};
