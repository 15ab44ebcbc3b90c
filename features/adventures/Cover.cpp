/*
 * Lays a dark sheet over the whole view, with a centred container above it for what subclasses
 * add.
 */
#include "features/adventures/Cover.h"

#include "game/core/GameManager.h"
#include "game/ui/LayerManager.h"

Cover::Cover(float darkness) {
  const Rect& view = GameManager::viewRect;
  // Goes to index 0 because middle_ is already a child by now and has to stay above the dark.
  addAt(make<Quad>(view.w, view.h, ColorUtils::BLACK), 0).setAlpha(darkness);
  middle_.moveTo(view.w / 2, view.h / 2);
}

void Cover::show() { LayerManager::windowLayer->add(Ref(this)); }
