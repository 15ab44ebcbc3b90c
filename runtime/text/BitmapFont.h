#pragma once
#include <string>
#include <unordered_map>

#include "runtime/gpu/Texture.h"

// Glyphs that are pictures of one texture, measured in ems.
struct BitmapFont {
  struct Glyph {
    Rect area;  // from the pen on the baseline
    Rect uv;
    float advance = 0;
  };
  Ref<Texture> texture;
  std::unordered_map<char32_t, Glyph> glyphs;

  // From the common xml description: info size, common base, and each char with x, y, width, height, xoffset, yoffset, xadvance.
  static BitmapFont read(const std::string& xml, Ref<Texture> texture);
};
