#pragma once
#include <memory>
#include <string>

#include "runtime/gpu/Texture.h"

// How a glyph is drawn, in quarters of a device pixel where it says so.
struct GlyphLook {
  uint16_t width = 0, height = 0;  // of the em, in quarters
  uint8_t outline = 0;             // in quarters, around it
  uint8_t shift = 0;               // to the right, 0 to 3 quarters
  bool bold = false;
};

// What a glyph covers; `left` and `top` lead from the pen on the baseline to its upper left corner.
struct Coverage {
  Pixels pixels;
  int left = 0, top = 0;
};

// One outline font file.
class Face {
 public:
  static std::unique_ptr<Face> open(const std::string& path, int index);  // null when it can't be read
  ~Face();

  uint32_t glyph(char32_t code) const;  // 0: it has none
  float advance(uint32_t glyph) const;  // in ems
  Coverage draw(uint32_t glyph, GlyphLook look) const;
  uint16_t id() const { return id_; }

 private:
  explicit Face(struct FT_FaceRec_* face);
  struct FT_FaceRec_* face_;
  uint16_t id_;
};
