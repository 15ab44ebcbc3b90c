#pragma once
#include "game/ui/WayBack.h"
#include "runtime/display/Sprite.h"

// What floats over the windows beside the thing that it was opened from, and ends with that.
class Floating : public Sprite, public WayBack {
 public:
  void close() { removeFromParent(); }
  bool stepBack() override { return close(), true; }

 protected:
  void show(const WeakRef<DisplayObject>& from);  // null: it ends by itself alone
  void addedToStage() override;
  void removedFromStage() override;

 private:
  void look();

  WeakRef<DisplayObject> from_;
  bool hasFrom_ = false;
};
