#include "game/ui/Floating.h"

#include "game/ui/LayerManager.h"
#include "runtime/Loop.h"

void Floating::show(const WeakRef<DisplayObject>& from) {
  from_ = from, hasFrom_ = from.get();
  LayerManager::uiLayer->add(Ref<Floating>(this));
}

void Floating::addedToStage() { Loop::frames().add({this, &Floating::look}); }
void Floating::removedFromStage() { Loop::frames().remove({this, &Floating::look}); }

// Not at once: a list that is filled anew takes its rows off for a moment.
void Floating::look() {
  const DisplayObject* from = from_.get();
  if (hasFrom_ && !(from && from->onStage())) close();
}
