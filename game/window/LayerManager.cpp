#include "game/window/LayerManager.h"

#include "game/core/GameManager.h"

namespace {
Ref<Quad> lock;
}

void LayerManager::build(Sprite& parent) {
  Sprite& base = parent.add(make<Sprite>());
  base.setName("layers");
  for (Ref<Sprite>* layer : {&cityLayer, &mainUILayer, &windowLayer, &uiLayer, &storyLayer, &guideLayer, &loginLayer, &messageLayer, &loadingLayer}) {
    base.add(*layer = make<Sprite>());
  }
  lock = make<Quad>(GameManager::viewRect.w, GameManager::viewRect.h);
  lock->setAlpha(0);
  lock->setVisible(false);
  parent.add(lock);
}

void LayerManager::lockScreen(bool locked) { lock->setVisible(locked); }
