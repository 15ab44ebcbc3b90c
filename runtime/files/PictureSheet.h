#pragma once
#include <string>

#include "runtime/gpu/Texture.h"

// Small atlases that come one by one share pages, so that a wall of portraits is drawn in a few calls. A page goes with the last
// of its pictures. A larger one has a page of its own.
namespace PictureSheet {
struct Spot {
  Ref<TexturePage> page;
  Point at;
};
Spot place(const Pixels& pixels, const std::string& file);  // which it reads again after a lost context
}  // namespace PictureSheet
