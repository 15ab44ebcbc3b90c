/*
 * Finds what can be seen on the stage by its text or name. The tree is searched from the front to
 * the back, and a match counts only if the clips above it leave part of it open. All boxes are in
 * stage coordinates, so that objects and clips from different depths can be compared.
 */
#include "game/platform/pilot/FindShown.h"

namespace {
Rect boxOf(const DisplayObject& object) { return object.toStage().bounds(object.area()); }

// Where the clips above it leave something to be seen.
Rect openingFor(const DisplayObject& object) {
  constexpr float far = 1e6f;
  // Stands for "no clip"; each clip from the object upwards, its own included, narrows it.
  Rect opening{-far, -far, 2 * far, 2 * far};
  for (const DisplayObject* up = &object; up; up = up->parent()) {
    if (up->clip()) opening = opening.intersect(up->toStage().bounds(*up->clip()));
  }
  return opening;
}

bool isInSight(const DisplayObject& object) {
  const Rect box = boxOf(object), opening = openingFor(object);
  return box.empty() ? opening.contains(Point{box.x, box.y}) : !box.intersect(opening).empty();  // a missing picture has no size
}

template <class Matches>
DisplayObject* search(const DisplayObject& object, const Matches& matches) {
  // A hidden group hides its children too, so the whole branch is skipped.
  if (!object.visible() || object.alpha() <= 0) return nullptr;
  if (const auto* group = dynamic_cast<const Sprite*>(&object)) {
    // Later children lie on top and are asked first, the group itself last.
    for (size_t i = group->count(); i-- > 0;) {
      if (DisplayObject* found = search(group->child(i), matches)) return found;
    }
  }
  return matches(object) && isInSight(object) ? const_cast<DisplayObject*>(&object) : nullptr;
}
}  // namespace

Rect shownPart(const DisplayObject& object) { return boxOf(object).intersect(openingFor(object)); }

DisplayObject* findShown(const Sprite& root, const std::string& what) {
  const auto equals = [&](const DisplayObject& object) { return object.shownText() == what; };
  const auto contains = [&](const DisplayObject& object) { return object.shownText().find(what) != std::string::npos; };
  // Every text contains the empty one, so it would match the first thing in sight.
  if (what.empty()) return nullptr;
  if (DisplayObject* found = search(root, equals)) return found;
  if (DisplayObject* found = search(root, contains)) return found;
  return search(root, [&](const DisplayObject& object) { return object.name() == what; });
}
