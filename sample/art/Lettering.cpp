/*
 * Turns UTF-8 text into outlines on a cairo path. The text is split into code points, FreeType
 * loads each glyph at one fixed size, and its outline is replayed through four callbacks that
 * scale it to the size asked for. Measuring and drawing share the same routine: without a cairo
 * context it only returns the advance, so widths and drawn positions agree. Nothing is filled
 * here; the outlines are left on the path.
 */
#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H

#include <stdexcept>
#include <string>

#include "sample/art/Canvas.h"
#include "sample/art/Fonts.h"

namespace {
// The order of the patterns has to match the numeric values of Font, because face() uses those as
// the index.
struct Faces {
  FT_Library library = nullptr;
  FT_Face faces[3] = {};
  Faces() {
    FT_Init_FreeType(&library);
    const char* patterns[] = {titleFont, textFont, brushFont};
    for (int i = 0; i < 3; ++i) {
      const FontFile file = findFont(patterns[i]);
      // The low 16 bits pick the face within a font collection; FreeType reads the higher ones as
      // a named variation, which the mask drops.
      if (FT_New_Face(library, file.path.c_str(), file.index & 0xFFFF, &faces[i]))
        throw std::runtime_error("cannot read " + file.path);
      FT_Set_Pixel_Sizes(faces[i], 0, 256);
    }
  }
  // Closing the library also releases the faces opened from it, so they need no calls of their
  // own.
  ~Faces() { FT_Done_FreeType(library); }
};

// The fonts are opened on a thread's first call, which is therefore where a missing file throws.
FT_Face face(Font font) {
  thread_local Faces all;  // a face serves one thread only
  return all.faces[static_cast<int>(font)];
}

std::u32string letters(std::string_view text) {
  std::u32string out;
  for (size_t i = 0; i < text.size();) {
    const auto byte = static_cast<uint8_t>(text[i++]);
    // The lead byte tells the length and keeps its low bits; each following byte adds six. E4 B8
    // AD gives 4, then 0x138, then 0x4E2D. A sequence cut short yields what was gathered so far.
    char32_t letter = byte < 0x80 ? byte : byte < 0xE0 ? byte & 0x1F : byte < 0xF0 ? byte & 0x0F : byte & 0x07;
    for (; i < text.size() && (text[i] & 0xC0) == 0x80; ++i) letter = letter << 6 | (text[i] & 0x3F);
    out += letter;
  }
  return out;
}

struct Pen {
  cairo_t* cairo;
  double scale, x, y;
  Point last;
  // FreeType counts y upwards and the canvas downwards, hence the minus.
  Point at(const FT_Vector* v) const { return {static_cast<float>(x + v->x * scale), static_cast<float>(y - v->y * scale)}; }
};

// Returning 0 lets FreeType go on; any other value would end the outline early.
int moveTo(const FT_Vector* to, void* user) {
  Pen& pen = *static_cast<Pen*>(user);
  pen.last = pen.at(to);
  cairo_move_to(pen.cairo, pen.last.x, pen.last.y);
  return 0;
}
int lineTo(const FT_Vector* to, void* user) {
  Pen& pen = *static_cast<Pen*>(user);
  pen.last = pen.at(to);
  cairo_line_to(pen.cairo, pen.last.x, pen.last.y);
  return 0;
}
int conicTo(const FT_Vector* control, const FT_Vector* to, void* user) {
  Pen& pen = *static_cast<Pen*>(user);
  // Cairo has only cubic curves. A quadratic one becomes the same cubic when both handles lie two
  // thirds of the way from its ends to the control point, so `last` must be kept current by all
  // four callbacks.
  const Point c = pen.at(control), end = pen.at(to), a = pen.last + (c - pen.last) * (2 / 3.f), b = end + (c - end) * (2 / 3.f);
  cairo_curve_to(pen.cairo, a.x, a.y, b.x, b.y, end.x, end.y);
  pen.last = end;
  return 0;
}
int cubicTo(const FT_Vector* first, const FT_Vector* second, const FT_Vector* to, void* user) {
  Pen& pen = *static_cast<Pen*>(user);
  const Point a = pen.at(first), b = pen.at(second), end = pen.at(to);
  cairo_curve_to(pen.cairo, a.x, a.y, b.x, b.y, end.x, end.y);
  pen.last = end;
  return 0;
}

// Adds one letter's outline at (x, y), the left end of its baseline, and gives its width.
double addLetter(cairo_t* cairo, Font font, double size, char32_t letter, double x, double y) {
  FT_Face from = face(font);
  if (!FT_Get_Char_Index(from, letter)) from = face(Font::title);  // the brush font lacks some simplified forms
  // Unhinted outlines keep their proportions when scaled. A letter that fails to load is left out
  // and takes no width.
  if (FT_Load_Char(from, letter, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP)) return 0;
  // Glyphs are loaded at 256 pixels in units of 1/64 pixel: at size 32, an advance of 16384 units
  // becomes 32.
  const double scale = size / 256 / 64;
  if (cairo) {
    static const FT_Outline_Funcs outline{moveTo, lineTo, conicTo, cubicTo, 0, 0};
    Pen pen{cairo, scale, x, y, {}};
    FT_Outline_Decompose(&from->glyph->outline, &outline, &pen);
  }
  return from->glyph->advance.x * scale;
}
}  // namespace

double textWidth(std::string_view words, Font font, double size, double spacing) {
  // Starting one gap below zero leaves gaps only between letters: three letters 10 wide with
  // spacing 2 give 34. Empty text gives -spacing.
  double width = -spacing;
  for (const char32_t letter : letters(words)) width += addLetter(nullptr, font, size, letter, 0, 0) + spacing;
  return width;
}

Canvas& Canvas::text(std::string_view words, Font font, double size, double x, double y, double spacing) {
  begin();
  // The x passed in is the middle of the line; from here on it is the left end of the next letter.
  x -= textWidth(words, font, size, spacing) / 2;
  for (const char32_t letter : letters(words)) x += addLetter(cairo_, font, size, letter, x, y + size * 0.375) + spacing;
  return *this;
}

Canvas& Canvas::column(std::string_view words, Font font, double size, double x, double y, double pitch) {
  begin();
  for (const char32_t letter : letters(words)) {
    // Each letter is centred on x by its own width, and y is the top of its cell, with the
    // baseline 0.875 of the size below.
    addLetter(cairo_, font, size, letter, x - addLetter(nullptr, font, size, letter, 0, 0) / 2, y + size * 0.875);
    y += pitch;
  }
  return *this;
}
