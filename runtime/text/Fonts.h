#pragma once
#include <array>
#include <memory>
#include <string_view>

#include "runtime/text/BitmapFont.h"
#include "runtime/text/Face.h"

// What texts are written in. A glyph that it lacks comes from the other outline fonts, then from the device's.
class Font {
 public:
  struct Glyph {
    const Face* face = nullptr;  // one of these two, or neither: nothing to draw
    const BitmapFont::Glyph* picture = nullptr;
    uint32_t index = 0;
    float advance = 0;  // in ems
    bool known = false;
  };
  const Glyph& glyph(char32_t code) const {
    const Block* block = code < 0x110000 ? blocks_[code >> 8].get() : nullptr;
    return block && (*block)[code & 0xFF].known ? (*block)[code & 0xFF] : find(code);
  }
  const Face* face() const { return face_.get(); }
  TexturePage* page() const { return pictures_.texture ? &pictures_.texture->page() : nullptr; }

 private:
  friend struct FontTable;
  using Block = std::array<Glyph, 256>;
  const Glyph& find(char32_t code) const;

  std::unique_ptr<Face> face_;
  BitmapFont pictures_;
  mutable std::array<std::unique_ptr<Block>, 0x1100> blocks_;
};

// Fonts by name. A name may be used before it is bound: until then its glyphs come from the other fonts.
namespace Fonts {
void bind(std::string_view name, const std::string& path, int face = 0);
void bind(std::string_view name, BitmapFont font);
const Font* named(std::string_view name);  // never null, and stays
uint32_t edition();                        // another one: what was laid out before may look different now
}  // namespace Fonts
