/*
 * Opens scalable fonts with FreeType and draws their glyphs as coverage, one byte a pixel. The
 * faces share one library and one stroker, made at first use and kept. draw() changes the size and
 * glyph held in its face and the settings of the shared stroker, so two calls must not run at the
 * same time.
 */
#include "runtime/text/Face.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_ADVANCES_H
#include FT_GLYPH_H
#include FT_OUTLINE_H
#include FT_STROKER_H

namespace {
FT_Library library() {
  static const FT_Library library = [] {
    FT_Library made = nullptr;
    FT_Init_FreeType(&made);
    return made;
  }();
  return library;
}

FT_Stroker stroker() {
  static const FT_Stroker stroker = [] {
    FT_Stroker made = nullptr;
    FT_Stroker_New(library(), &made);
    return made;
  }();
  return stroker;
}

constexpr FT_Pos quarter = 16;  // of a pixel, in FreeType's 64ths

// Less upwards than sideways: the strokes of a dense character must not run together.
void embolden(FT_Outline& outline, FT_Pos em) {
  const FT_Pos across = em / 24, up = em / 48;
  FT_Outline_EmboldenXY(&outline, across, up);
  // Emboldening makes the outline grow to the right and upwards; half of it is taken back to keep
  // the glyph centred.
  FT_Outline_Translate(&outline, -across / 2, -up / 2);
}
}  // namespace

std::unique_ptr<Face> Face::open(const std::string& path, int index) {
  FT_Face face = nullptr;
  if (FT_New_Face(library(), path.c_str(), index, &face)) return nullptr;
  // glyph() relies on the Unicode map, and advance() divides by units_per_EM, so a face without
  // either is turned down.
  if (FT_IS_SCALABLE(face) && face->units_per_EM && !FT_Select_Charmap(face, FT_ENCODING_UNICODE))
    return std::unique_ptr<Face>(new Face(face));
  FT_Done_Face(face);
  return nullptr;
}

Face::Face(FT_Face face) : face_(face) {
  static uint16_t count = 0;
  id_ = ++count;
}

Face::~Face() { FT_Done_Face(face_); }

uint32_t Face::glyph(char32_t code) const { return FT_Get_Char_Index(face_, code); }

float Face::advance(uint32_t glyph) const {
  FT_Fixed units = 0;
  // Unscaled units don't depend on the size that draw() set last: 500 of 1000 units are 0.5 em.
  FT_Get_Advance(face_, glyph, FT_LOAD_NO_SCALE, &units);
  return static_cast<float>(units) / face_->units_per_EM;
}

Coverage Face::draw(uint32_t index, GlyphLook look) const {
  // At 72 dpi a point is a pixel, so a height of 50 quarters becomes 800 64ths, or 12.5 pixels.
  FT_Set_Char_Size(face_, look.width * quarter, look.height * quarter, 72, 72);
  if (FT_Load_Glyph(face_, index, FT_LOAD_TARGET_LIGHT | FT_LOAD_NO_BITMAP)) return {};
  if (face_->glyph->format != FT_GLYPH_FORMAT_OUTLINE) return {};
  if (look.bold) embolden(face_->glyph->outline, look.height * quarter);
  FT_Outline_Translate(&face_->glyph->outline, look.shift * quarter, 0);
  FT_Glyph glyph = nullptr;
  if (FT_Get_Glyph(face_->glyph, &glyph)) return {};
  if (look.outline) {
    FT_Stroker_Set(stroker(), look.outline * quarter, FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
    // Takes the outer border, which covers the inside of the glyph too; the last argument frees
    // the glyph it replaces.
    FT_Glyph_StrokeBorder(&glyph, stroker(), false, true);
  }
  Coverage drawn;
  if (!FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, nullptr, true)) {
    const auto* bitmap = reinterpret_cast<FT_BitmapGlyph>(glyph);
    // FreeType measures the top upwards from the baseline, hence the minus.
    drawn = {Pixels(static_cast<int>(bitmap->bitmap.width), static_cast<int>(bitmap->bitmap.rows), 1), bitmap->left,
             -bitmap->top};
    for (int y = 0; y < drawn.pixels.height; ++y) {
      // Copied row by row, because the pitch of a bitmap may be larger than its width.
      std::copy_n(bitmap->bitmap.buffer + y * bitmap->bitmap.pitch, drawn.pixels.width,
                  &drawn.pixels.data[y * drawn.pixels.width]);
    }
  }
  // This frees the bitmap glyph, or the outline if drawing failed and left it in place.
  FT_Done_Glyph(glyph);
  return drawn;
}
