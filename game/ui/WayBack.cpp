#include "game/ui/WayBack.h"

#include "runtime/display/Stage.h"

namespace {
bool canBeTouched(const DisplayObject& object) {
  const Rect box = object.toStage().bounds(object.area());
  const DisplayObject* touched = object.stage()->hit({box.x + box.w / 2, box.y + box.h / 2});
  while (touched && touched != &object) touched = touched->parent();
  return touched;
}
}  // namespace

bool WayBack::take(DisplayObject& root) {
  if (!root.visible()) return false;
  const Ref<DisplayObject> kept(&root);  // it may end with its step
  if (const auto* group = dynamic_cast<const Sprite*>(&root)) {
    for (size_t i = group->count(); i-- > 0;) {
      if (take(group->child(i))) return true;
    }
  }
  auto* way = dynamic_cast<WayBack*>(&root);
  return way && canBeTouched(root) && way->stepBack();
}
