/*
 * Keeps fonts by name and finds the glyph for a character on first use. Font::glyph serves from
 * blocks of 256 cached glyphs and turns to find for one that isn't known yet; find tries the
 * font's pictures, then its own face, then borrowed, which asks the other bound faces and the
 * device. Binding a face or pictures empties these caches in every font and raises the edition,
 * which tells others that the glyph pointers they hold are gone.
 */
#include "runtime/text/Fonts.h"

#include <map>

#include "runtime/core/Log.h"
#include "runtime/gpu/Painter.h"
#include "runtime/text/DeviceFonts.h"

struct FontTable {
  std::map<std::string, Font, std::less<>> fonts;
  uint32_t edition = 0;

  // The entry is made on first mention, and a map's entries don't move, so a pointer from
  // Fonts::named stays good when names are added or bound later.
  Font& at(std::string_view name) {
    const auto found = fonts.find(name);
    return found != fonts.end() ? found->second : fonts.try_emplace(std::string(name)).first->second;
  }

  void bind(std::string_view name, std::unique_ptr<Face> face) { at(name).face_ = std::move(face), forgetGlyphs(); }
  void bind(std::string_view name, BitmapFont pictures) { at(name).pictures_ = std::move(pictures), forgetGlyphs(); }

  void forgetGlyphs() {  // any font may have borrowed from the one that changed
    for (auto& [_, font] : fonts) font.blocks_ = {};
    ++edition;
    Painter::forgetFrames();
  }
};

namespace {
FontTable& table() {
  static auto* table = new FontTable;  // outlives every static that holds a text
  return *table;
}

// Steers a text or joins its characters, and is never seen itself.
bool invisible(char32_t code) {
  return code < 0x20 || (code >= 0x7F && code < 0xA0) || code == 0xAD || (code >= 0x200B && code <= 0x200F) ||
         (code >= 0x2028 && code <= 0x202E) || (code >= 0x2060 && code <= 0x206F) || (code >= 0xFE00 && code <= 0xFE0F) ||
         code == 0xFEFF;
}

Font::Glyph outline(const Face& face, char32_t code) {
  const uint32_t index = face.glyph(code);
  return {.face = index ? &face : nullptr, .index = index, .advance = index ? face.advance(index) : 0};
}

// Goes through the fonts in the order of their names. A character that nobody has leaves an empty
// half em.
Font::Glyph borrowed(char32_t code) {
  for (const auto& [_, font] : table().fonts) {
    const Font::Glyph glyph = font.face() ? outline(*font.face(), code) : Font::Glyph{};
    if (glyph.face) return glyph;
  }
  if (const Face* face = deviceFaceFor(code)) return outline(*face, code);
  char text[64];
  std::snprintf(text, sizeof text, "no font has the character U+%04X", static_cast<unsigned>(code));
  Log::once(text);
  return {.advance = 0.5f};
}
}  // namespace

const Font::Glyph& Font::find(char32_t code) const {
  if (code >= 0x110000) code = 0xFFFD;
  // U+4E2D lies in block 0x4E at 0x2D.
  auto& block = blocks_[code >> 8];
  if (!block) block = std::make_unique<Block>();
  Glyph& glyph = (*block)[code & 0xFF];
  if (const auto picture = pictures_.glyphs.find(code); picture != pictures_.glyphs.end()) {
    glyph = {.picture = &picture->second, .advance = picture->second.advance};
  } else if (!invisible(code)) {
    if (face_) glyph = outline(*face_, code);
    if (!glyph.face) glyph = borrowed(code);
  }
  // Set for invisible characters too: they keep no face, no picture and no advance, and aren't
  // looked up again.
  glyph.known = true;
  return glyph;
}

void Fonts::bind(std::string_view name, const std::string& path, int index) {
  std::unique_ptr<Face> face = Face::open(path, index);
  face ? table().bind(name, std::move(face)) : Log::warn("no outline font in " + path);
}

void Fonts::bind(std::string_view name, BitmapFont font) { table().bind(name, std::move(font)); }
const Font* Fonts::named(std::string_view name) { return &table().at(name); }
uint32_t Fonts::edition() { return table().edition; }
