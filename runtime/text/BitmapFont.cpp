/*
 * Turns the xml description of a bitmap font into glyphs measured in ems, each with its place in
 * the texture. If something essential is missing, the font comes back without glyphs.
 */
#include "runtime/text/BitmapFont.h"

#include <pugixml.hpp>

#include "runtime/core/Log.h"

BitmapFont BitmapFont::read(const std::string& xml, Ref<Texture> texture) {
  BitmapFont font{.texture = std::move(texture)};
  pugi::xml_document document;
  const bool read = document.load_buffer(xml.data(), xml.size());
  const pugi::xml_node root = document.child("font");
  // The size may be written as a negative number; a missing one reads as 0 and is refused below.
  const float size = std::abs(root.child("info").attribute("size").as_float());
  if (!read || size <= 0 || !font.texture) {
    Log::warn("a bitmap font without a size, a description or a texture");
    return font;
  }
  const float base = root.child("common").attribute("base").as_float();
  const Texture& picture = *font.texture;
  const Rect whole = picture.uv();
  for (const pugi::xml_node glyph : root.child("chars").children("char")) {
    const auto value = [&](const char* name) { return glyph.attribute(name).as_float(); };
    const Rect from{value("x"), value("y"), value("width"), value("height")};
    // With size 32 and base 26, a yoffset of 6 puts the top at (6 - 26) / 32 = -0.625, above the
    // baseline. The uv is scaled into the texture's own rectangle, which may be part of a larger
    // picture. A repeated id replaces the earlier glyph.
    font.glyphs[glyph.attribute("id").as_uint()] = {
        .area = {value("xoffset") / size, (value("yoffset") - base) / size, from.w / size, from.h / size},
        .uv = {whole.x + from.x / picture.width() * whole.w, whole.y + from.y / picture.height() * whole.h,
               from.w / picture.width() * whole.w, from.h / picture.height() * whole.h},
        .advance = value("xadvance") / size,
    };
  }
  return font;
}
