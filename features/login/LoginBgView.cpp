/*
 * Draws the picture, logo, version text and mist behind the login pages. The constructor lays out
 * the still parts, and open puts the view at the bottom of the login layer and adds the mist.
 */
#include "features/login/LoginBgView.h"

#include "game/core/ScreenType.h"
#include "game/ui/LayerManager.h"
#include "game/ui/UITools.h"

LoginBgView::LoginBgView() : logo_(UITools::createImage("logo/logo", {.scale = 0.7f})) {
  const Rect& view = GameManager::viewRect;
  Image& picture = add(UITools::createImage("login/bg", {.scale = ScreenType::scale_1138_640()}));
  picture.moveTo((view.w - picture.width()) / 2, (view.h - picture.height()) / 2);
  // Centred 355 from the right edge, in the upper half: view height 640 and logo height 200 give y
  // = 60.
  add(logo_).moveTo(view.w - 355 - logo_->width() / 2, (view.h / 2 - logo_->height()) / 2);
  add(UITools::createTxt(GameManager::systemVo.innerModuleVersion, {.x = 6, .y = 4, .w = 160}, Style::body));
}

void LoginBgView::open() {
  LayerManager::loginLayer->addAt(Ref<LoginBgView>(this), 0);  // pages may be open already
  if (mist_) return;
  mist_ = make<ParticleEffectNew>("pex_20014");
  mist_->moveTo(GameManager::viewRect.w, GameManager::viewRect.h);
  add(mist_).createParticle();
}

void LoginBgView::close() {
  removeFromParent();
  mist_->dispose();
}
