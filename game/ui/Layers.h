#pragma once
#include "runtime/display/Sprite.h"

// Holds the layers, and knows whom a finger means. A fingertip is broader than many a button: one whose picture is smaller takes
// what goes down beside it as well. The nearest one does, unless the finger touches something else that answers it.
class Layers : public Sprite {
 public:
  static constexpr float fingertip = 48;
  DisplayObject* hit(Point own) override;
  static Rect pictureOf(const DisplayObject& button);  // on the stage, without words and whatever else touches pass through
};
