#pragma once
#include <vector>

#include "runtime/gpu/GlyphAtlas.h"
#include "runtime/gpu/Painter.h"
#include "runtime/text/TextLayout.h"

// A text as quads for the pixels that it covers, made once and copied into every frame. Nothing is made for a text that nobody
// sees, nor for the far parts of a long one: somebody may have written it to fill the atlas.
class GlyphRun {
 public:
  void forget() { pieces_.clear(), stale_ = true; }  // the text has changed
  // True: the next frames may keep it, and move it by whole pixels.
  bool draw(Painter& painter, const Pen& pen, const TextLayout& layout, const TextEdge& edge);

 private:
  struct Pass;
  Point scaleFor(Point now, GlyphAtlas& atlas);
  void build(Point scale, GlyphAtlas& atlas, const TextLayout& layout, const TextEdge& edge, const Rect& part);

  std::vector<Painter::Piece> pieces_;       // in device pixels
  std::vector<GlyphAtlas::Shelf*> shelves_;  // that they are taken from
  Point scale_, seen_;                       // device pixels of a unit: as built, and when last drawn
  Rect built_;                               // the part of the text, in its units
  uint32_t edition_ = 0;
  bool stale_ = true;
};
