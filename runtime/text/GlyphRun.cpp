/*
 * Turns a laid out text into quads in device pixels and draws them, building anew only when
 * needed. draw works out how many device pixels a unit covers, lets scaleFor choose the scale to
 * build for, and calls build when the text, scale, atlas edition or visible part no longer fits
 * what it has. build walks the layout with Pass, first for an outline or shadow if there is one,
 * then for the text itself. Glyphs come from an atlas that may fail to give one, so a run can be
 * incomplete for a while.
 */
#include "runtime/text/GlyphRun.h"

#include "runtime/display/DisplayObject.h"

namespace {
constexpr float largest = 128;    // pixels of an em; beyond it glyphs are stretched
constexpr size_t longText = 200;  // characters

uint64_t keyOf(const Face& face, uint32_t glyph, const GlyphLook& look) {
  uint64_t key = face.id();
  const auto add = [&](uint64_t value, int bits) { key = key << bits | value; };
  add(glyph, 16), add(look.width, 12), add(look.height, 12), add(look.outline, 6), add(look.shift, 2), add(look.bold, 1);
  return key;
}

// The length in device pixels of a unit step along each axis of the text, so a turned text keeps
// its scale.
Point pixelsOfUnit(const Affine& at, Point pixel) {
  if (at.straight()) return {std::abs(at.a) * pixel.x, std::abs(at.d) * pixel.y};
  return {std::hypot(at.a * pixel.x, at.b * pixel.y), std::hypot(at.c * pixel.x, at.d * pixel.y)};
}

// Clamped and rounded: 20.3 pixels give 81 quarters, and the largest value, 512, fits the 12 bits
// it has in the key.
uint16_t quarters(float pixels) { return static_cast<uint16_t>(std::clamp(pixels, 1.f, largest) * 4 + 0.5f); }
}  // namespace

// One walk over the text: its glyphs, or what lies under them.
struct GlyphRun::Pass {
  GlyphAtlas& atlas;
  const TextLayout& layout;
  Point scale;
  const Rect& part;
  std::vector<Painter::Piece>& into;
  std::vector<GlyphAtlas::Shelf*>& shelves;
  float outline = 0, down = 0;
  std::optional<uint32_t> rgb;  // instead of the text's own
  bool complete = true;

  void walk() {
    for (const TextLayout::Line& line : layout.lines()) {
      if (line.top > part.bottom() || line.top + line.size < part.y) continue;
      for (uint32_t i = line.first; i < line.end; ++i) {
        const TextLayout::Char& character = layout.chars()[i];
        if (line.x + character.x > part.right() || line.x + character.x + character.width < part.x) continue;
        const Point at{(line.x + character.x) * scale.x, std::round((line.baseline() + down) * scale.y)};
        if (layout.styleOf(character).underline) underline(character, at);
        if (character.glyph->face) glyph(character, at);
        if (character.glyph->picture && !outline) picture(character, at);
      }
    }
  }

  uint32_t colour(const TextLayout::Char& character) const { return rgb.value_or(layout.styleOf(character).rgb); }

  void glyph(const TextLayout::Char& character, Point at) {
    const Font::Glyph& glyph = *character.glyph;
    const float size = layout.sizeOf(character), wanted = std::max(size * scale.x, size * scale.y);
    // An em of 160 pixels gives a stretch of 1.25: the glyph is made at 128 and its quad enlarged
    // by 1.25.
    const float stretch = std::max(1.f, wanted / largest);
    GlyphLook look{.width = quarters(size * scale.x / stretch),
                   .height = quarters(size * scale.y / stretch),
                   .outline = static_cast<uint8_t>(std::min(outline * scale.y / stretch * 4 + 0.5f, 63.f)),
                   .bold = layout.styleOf(character).bold};
    // Letters and digits are narrow: whole pixels would show as uneven gaps. Ideographs are crisper on them.
    float x = std::round(at.x);
    if (character.code < 0x2E80) {
      x = std::floor(at.x);
      // At 10.6 the glyph starts at pixel 10 with a shift of 2, which is half a pixel.
      look.shift = static_cast<uint8_t>((at.x - x) * 4);
    }
    const GlyphAtlas::Spot* spot = atlas.get(keyOf(*glyph.face, glyph.index, look), [&] {
      Coverage drawn = glyph.face->draw(glyph.index, look);
      return GlyphAtlas::Picture{std::move(drawn.pixels), drawn.left, drawn.top};
    });
    // Without a spot the pass is incomplete and build has to come back for the glyph; a spot
    // without a shelf is merely skipped.
    if (!spot) complete = false;
    if (!spot || !spot->shelf) return;
    spot->shelf->used = atlas.frame();
    if (std::ranges::find(shelves, spot->shelf) == shelves.end()) shelves.push_back(spot->shelf);
    const Rect& area = spot->area;
    const Rect pixels{x + area.x * stretch, at.y + area.y * stretch, area.w * stretch, area.h * stretch};
    into.push_back({spot->shelf->page, pixels, spot->uv, colour(character)});
  }

  void picture(const TextLayout::Char& character, Point at) {
    const Point em = scale * layout.sizeOf(character);
    const Rect& area = character.glyph->picture->area;
    const Rect pixels{std::round(at.x + area.x * em.x), std::round(at.y + area.y * em.y), area.w * em.x, area.h * em.y};
    into.push_back({layout.styleOf(character).font->page(), pixels, character.glyph->picture->uv, colour(character)});
  }

  void underline(const TextLayout::Char& character, Point at) {
    const float size = layout.sizeOf(character) * scale.y, thickness = std::max(1.f, std::round(size / 18));
    // Both ends are rounded from their own positions, so the lines of characters that touch leave
    // no gap between them.
    const float left = std::round(at.x), right = std::round(at.x + character.width * scale.x),
                grown = std::round(outline * scale.y);
    const Rect line{left, at.y + std::round(size * 0.1f), right - left, thickness};
    into.push_back({nullptr, line.grown(grown), {}, colour(character)});
  }
};

// While a text grows or shrinks its glyphs are stretched; once it has stood still for a frame they are made for its new size.
// So a tween fills neither the atlas nor the frame.
Point GlyphRun::scaleFor(Point now, GlyphAtlas& atlas) {
  Point& usualScale = atlas.usualScale;
  // The exchange stands first so that seen_ is updated on every call, whatever the later tests
  // say.
  const bool still = now == std::exchange(seen_, now) || now == usualScale || atlas.complete();
  if (still || usualScale == Point{}) return usualScale = now;
  DisplayObject::markChanged();
  return pieces_.empty() ? usualScale : scale_;
}

void GlyphRun::build(Point scale, GlyphAtlas& atlas, const TextLayout& layout, const TextEdge& edge, const Rect& part) {
  static std::vector<Painter::Piece> fresh;
  static std::vector<GlyphAtlas::Shelf*> shelves;
  fresh.clear();
  shelves.clear();
  Pass pass{atlas, layout, scale, part, fresh, shelves};
  if (edge.outline > 0 || edge.shadow > 0) {
    pass.rgb = edge.rgb, pass.outline = edge.outline, pass.down = edge.shadow;
    pass.walk();
    pass.rgb.reset(), pass.outline = 0, pass.down = 0;
  }
  pass.walk();
  if (!pass.complete) DisplayObject::markChanged();
  const bool oldOnesServe = !stale_ && edition_ == atlas.edition();
  // With glyphs missing, the old pieces stay if their text and atlas edition still hold. scale_
  // and built_ stay with them, so draw goes on stretching them and tries again.
  if (!pass.complete && oldOnesServe) return;
  pieces_.assign(fresh.begin(), fresh.end());
  shelves_.assign(shelves.begin(), shelves.end());
  scale_ = scale;
  built_ = part;
  edition_ = atlas.edition();
  // An incomplete run is shown but stays stale, so the next draw builds again.
  stale_ = !pass.complete;
}

bool GlyphRun::draw(Painter& painter, const Pen& pen, const TextLayout& layout, const TextEdge& edge) {
  GlyphAtlas& atlas = painter.glyphs();
  const Point pixel = painter.pixelScale(), now = pixelsOfUnit(pen.at, pixel);
  if (now.x <= 0 || now.y <= 0) return false;
  // Grown by the size of the first line for what reaches beyond the lines; the layout must
  // therefore have at least one.
  const Rect all = layout.bounds().grown(layout.lines().front().size), seen = painter.seen(pen);
  if (seen.intersect(pen.at.bounds(all)).empty()) return false;
  const bool whole = layout.chars().size() <= longText;
  const Rect needed = whole ? all : pen.at.inverse().bounds(seen).intersect(all);
  const Point scale = scaleFor(now, atlas);
  // A long text is built with half the needed height to spare, so that scrolling a little needs no
  // new build: 300 units in view leave 150 around them.
  if (stale_ || scale != scale_ || edition_ != atlas.edition() || !built_.contains(needed))
    build(scale, atlas, layout, edge, needed.grown(whole ? 1 : needed.h / 2));

  Pen inPixels = pen;
  const bool sharp = pen.at.straight() && scale_ == now;
  if (sharp) {  // a glyph's pixels fall on the window's
    const Point at = painter.onPixel({pen.at.tx, pen.at.ty});
    inPixels.at = {std::copysign(1 / pixel.x, pen.at.a), 0, 0, std::copysign(1 / pixel.y, pen.at.d), at.x, at.y};
  } else {
    // Pieces built at scale 2 and shown at 3 are stretched by 1.5.
    inPixels.at = pen.at * Affine{1 / scale_.x, 0, 0, 1 / scale_.y, 0, 0};
  }
  // Reused pieces don't pass through the atlas again, so their shelves are marked as used here.
  for (GlyphAtlas::Shelf* shelf : shelves_) shelf->used = atlas.frame();
  painter.pieces(inPixels, pieces_);
  return whole && sharp && !stale_ && !atlas.full();
}
