#include "runtime/display/Stage.h"

Stage::Finger& Stage::fingerOf(int id) {
  const auto found = std::ranges::find(fingers_, id, &Finger::id);
  return found != fingers_.end() ? *found : fingers_.emplace_back(Finger{.id = id});
}

DisplayObject* Stage::under(Point at) {
  DisplayObject* target = touchable() ? hit(at) : nullptr;
  return target ? target : this;
}

void Stage::wheel(Point at, Point way) {
  report({.phase = Touch::Wheel, .at = at, .before = at - way, .target = Ref<DisplayObject>(under(at))});
}

void Stage::finger(int id, Touch::Phase phase, Point at) {
  Finger& finger = fingerOf(id);
  if ((phase == Touch::Moved || phase == Touch::Ended) && !finger.down) return;
  const Point before = phase == Touch::Began ? at : finger.at;
  const DisplayObject* touched = finger.target.get();
  if (phase == Touch::Began || phase == Touch::Hover || !touched || !touched->onStage()) finger.target = under(at);
  finger.at = at;
  finger.down = phase == Touch::Began || phase == Touch::Moved;
  const Ref<DisplayObject> target = finger.target.lock();
  if (phase == Touch::Ended) std::erase_if(fingers_, [&](const Finger& other) { return other.id == id; });
  report({.finger = id, .phase = phase, .at = at, .before = before, .target = target});
}

void Stage::report(Touch touch) {
  std::vector<Ref<DisplayObject>> road;  // as it was when the finger came: a screen may close on the way
  for (DisplayObject* up = touch.target.get(); up; up = up->parent()) road.emplace_back(up);
  touches_(touch);
  for (const auto& object : road) {
    if (touch.stopped) return;
    object->touch(touch);
  }
}
