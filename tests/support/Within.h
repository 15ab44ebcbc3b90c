#pragma once
#include <vector>

#include "runtime/display/Sprite.h"

// All parts of a kind in it, from back to front, whether or not they show.
template <class Kind>
std::vector<Kind*> within(const Sprite& whole) {
  std::vector<Kind*> found;
  for (size_t i = 0; i < whole.count(); ++i) {
    if (auto* part = dynamic_cast<Kind*>(&whole.child(i))) found.push_back(part);
    if (const auto* group = dynamic_cast<const Sprite*>(&whole.child(i)))
      for (Kind* part : within<Kind>(*group)) found.push_back(part);
  }
  return found;
}
