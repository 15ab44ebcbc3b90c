/*
 * Searches the visible tree up to three times, with a weaker match each time. So an equal text far
 * below still wins over a topmost one that merely contains the words.
 */
#include "pilot/FindShown.h"

namespace {
template <class Matches>
DisplayObject* search(const DisplayObject& object, const Matches& matches) {
  if (!object.visible() || object.alpha() <= 0) return nullptr;
  if (const auto* group = dynamic_cast<const Sprite*>(&object)) {
    // Backwards, since later children are drawn over earlier ones. The test comes before the
    // decrement, so an empty group doesn't wrap round.
    for (size_t i = group->count(); i-- > 0;) {
      if (DisplayObject* found = search(group->child(i), matches)) return found;
    }
  }
  return matches(object) ? const_cast<DisplayObject*>(&object) : nullptr;
}
}  // namespace

DisplayObject* findShown(const Sprite& root, const std::string& what) {
  const auto equals = [&](const DisplayObject& object) { return object.shownText() == what; };
  const auto contains = [&](const DisplayObject& object) { return object.shownText().find(what) != std::string::npos; };
  // Empty words would equal the text of anything that shows none.
  if (what.empty()) return nullptr;
  if (DisplayObject* found = search(root, equals)) return found;
  if (DisplayObject* found = search(root, contains)) return found;
  return search(root, [&](const DisplayObject& object) { return object.name() == what; });
}
