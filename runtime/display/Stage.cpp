/*
 * Turns finger and wheel input into Touch reports and sends them up the tree. When a finger goes
 * down or hovers, the object under it and all that holds it are noted, and later phases use that
 * list instead of searching anew. A report goes to the listeners of the stage first, then to the
 * target and its parents until one stops it.
 */
#include "runtime/display/Stage.h"

// The reference lasts only until fingers_ grows or loses an entry.
Stage::Finger& Stage::fingerOf(int id) {
  const auto found = std::ranges::find(fingers_, id, &Finger::id);
  return found != fingers_.end() ? *found : fingers_.emplace_back(Finger{.id = id});
}

DisplayObject* Stage::under(Point at) {
  DisplayObject* target = touchable() ? hit(at) : nullptr;
  // Falls back to the stage, so the list made by putDown() has at least one entry.
  return target ? target : this;
}

void Stage::wheel(Point at, Point way) {
  report({.phase = Touch::Wheel, .at = at, .before = at - way, .target = Ref<DisplayObject>(under(at))});
}

void Stage::putDown(Finger& finger, Point at) {
  finger.touched.clear();
  for (DisplayObject* up = under(at); up; up = up->parent()) finger.touched.emplace_back(up);
  finger.fromStage = finger.touched.front().get()->toStage().inverse();
}

void Stage::finger(int id, Touch::Phase phase, Point at, Milliseconds time) {
  Finger& finger = fingerOf(id);
  // Without a Began there is no list of touched objects to report to.
  if ((phase == Touch::Moved || phase == Touch::Ended) && !finger.down) return;
  Touch touch{.finger = id, .phase = phase, .at = at, .before = phase == Touch::Began ? at : finger.at, .time = time};
  if (phase == Touch::Began || phase == Touch::Hover) putDown(finger, at);
  finger.at = at;
  finger.down = phase == Touch::Began || phase == Touch::Moved;
  // Takes the innermost object that is still on the stage. The stage itself ends the list, so
  // there is one to find.
  const auto left = std::ranges::find_if(finger.touched, [](const auto& object) { return object && object.get()->onStage(); });
  touch.target = left->lock();
  if (phase == Touch::Ended) {
    // A button shrinks under the finger: what counts is the spot that was pressed.
    if (left == finger.touched.begin()) touch.liftedFrom = Ref(under(touch.target->toStage(finger.fromStage * at)));
    else touch.drag();
    // From here on `finger` and `left` may point to nothing; report() needs only `touch`.
    std::erase_if(fingers_, [&](const Finger& other) { return other.id == id; });
  }
  report(touch);
}

void Stage::report(Touch touch) {
  std::vector<Ref<DisplayObject>> road;  // as it was when the finger came: a screen may close on the way
  for (DisplayObject* up = touch.target.get(); up; up = up->parent()) road.emplace_back(up);
  touches_(touch);
  for (const auto& object : road) {
    // Checked before each object, so a listener of the stage can keep even the target from
    // hearing.
    if (touch.stopped) return;
    object->touch(touch);
  }
}
