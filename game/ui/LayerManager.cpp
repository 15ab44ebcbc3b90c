#include "game/ui/LayerManager.h"

#include "game/assets/Asset.h"
#include "game/assets/ResidentAssetManager.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/effects/AnimationPlayer.h"
#include "game/effects/BaseEffect.h"
#include "game/ui/Layers.h"
#include "game/ui/WayBack.h"

namespace {
// Neither a finger nor the back key reaches what lies under it.
struct Lock : Quad, WayBack {
  using Quad::Quad;
  bool stepBack() override { return true; }
};

Ref<Lock> lock;
Ref<BaseEffect> ripple;

void rippleEnds() {
  AnimationPlayer::remove(*ripple);
  ripple->removeFromParent();
}

// Where a finger is lifted, one ripple shows that the touch has arrived.
void onTouch(Sprite& layers, const Touch& touch) {
  if (touch.phase != Touch::Ended) return;
  if (!ripple) {
    ripple = make<BaseEffect>(Asset::url + "effect/effect_mouse" + Asset::SUFFIX, ResidentAssetManager::instance(),
                              BmpMovieClip::Play{.delay = 20, .repeat = 1, .endFun = &rippleEnds});
    ripple->setTouchable(false);
  }
  ripple->moveTo(touch.at.x, touch.at.y);
  AnimationPlayer::add(layers.add(ripple));
  ripple->gotoAndPlay(1);
  App::gameBus.sendMsg(BattleMsg::SCENE_CLICK);
}
}  // namespace

void LayerManager::build(Sprite& parent) {
  Sprite& base = parent.add(make<Layers>());
  base.setName("layers");
  for (Ref<Sprite>* layer :
       {&cityLayer, &mainUILayer, &windowLayer, &uiLayer, &storyLayer, &guideLayer, &loginLayer, &messageLayer, &loadingLayer}) {
    base.add(*layer = make<Sprite>());
  }
  base.touched().add({&base, [&base](Touch& touch) { onTouch(base, touch); }});
  lock = make<Lock>(GameManager::viewRect.w, GameManager::viewRect.h);
  lock->setAlpha(0);
  lock->setVisible(false);
  parent.add(lock);
}

void LayerManager::lockScreen(bool locked) { lock->setVisible(locked); }
