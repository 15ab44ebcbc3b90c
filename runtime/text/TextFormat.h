#pragma once
#include "runtime/text/Fonts.h"

enum class Align : uint8_t { Start, Middle, End };     // left, centre, right; top, centre, bottom
enum class Grow : uint8_t { No, Down, Across, Both };  // which way a text's box follows it; across: it doesn't wrap

// What lies under the glyphs to lift them off a picture, in the text's units.
struct TextEdge {
  float outline = 0, shadow = 0;
  uint32_t rgb = 0;
};

struct TextFormat {
  const Font* font = Fonts::named("");
  float size = 20;
  uint32_t rgb = 0xFFFFFF;
  bool bold = false;
  Align across = Align::Start, down = Align::Start;
  bool wrap = true;
  bool shrink = false;  // to the largest size that fits the box
  Grow grow = Grow::No;
  float leading = 0;  // between lines, more than usual
  TextEdge edge;

  bool growsAcross() const { return grow == Grow::Across || grow == Grow::Both; }
  bool growsDown() const { return grow == Grow::Down || grow == Grow::Both; }
};
