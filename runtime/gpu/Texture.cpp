/*
 * Gives each picture its spot in a texture array and keeps a register of all living pages, from
 * which they are counted and restored. A page holds its spot from constructor to destructor, so
 * the coordinates a `Texture` works out once through `place` stay valid, even after a lost
 * context.
 */
#include "runtime/gpu/Texture.h"

#include <algorithm>
#include <set>

namespace {
std::set<TexturePage*>& pages() {
  static auto* all = new std::set<TexturePage*>;  // outlives every static that holds a texture
  return *all;
}
}  // namespace

TexturePage::TexturePage(const PictureLevels& levels, Source source)
    : width_(levels.width), height_(levels.height), channels_(levels.channels), source_(std::move(source)) {
  // The same room that `framed` fills, so level 0 covers the spot exactly.
  const int width = PictureLevels::room(width_, channels_), height = PictureLevels::room(height_, channels_);
  array_ = TextureArray::roomFor(width, height);
  spot_ = array_->take(width, height);
  upload(levels);
  pages().insert(this);
}

TexturePage::~TexturePage() {
  pages().erase(this);
  array_->give(spot_);
}

void TexturePage::upload(const PictureLevels& levels) {
  for (int i = 0; i < PictureLevels::count; ++i) array_->write(spot_, 0, 0, levels.pixels[i], i);
}

void TexturePage::write(int x, int y, const Pixels& part) {
  Pixels white(part.width, part.height);  // with that much alpha
  // Coverage 128 becomes 128 in all four channels, which is premultiplied white at that alpha.
  for (size_t i = 0; i < white.data.size(); ++i) white.data[i] = part.data[i / 4];
  array_->write(spot_, x, y, white);
}

Rect TexturePage::place(const Rect& pixels) const {
  const auto w = static_cast<float>(array_->width()), h = static_cast<float>(array_->height());
  const auto edge = static_cast<float>(PictureLevels::edge(channels_));
  // With four channels, pixel 10 of a spot at 120 lies at (120 + 8 + 10) / width.
  return {(spot_.x + edge + pixels.x) / w, (spot_.y + edge + pixels.y) / h, pixels.w / w, pixels.h / h};
}

size_t TexturePage::count() { return pages().size(); }

size_t TexturePage::totalBytes() {
  size_t sum = 0;
  for (TexturePage* page : pages()) sum += page->bytes();
  return sum;
}

void TexturePage::restoreAll() {
  // All are lost before the first upload: pages share arrays, and a later `lose` would drop a
  // texture just made again.
  for (TexturePage* page : pages()) page->array_->lose();
  for (TexturePage* page : pages())
    page->upload(page->source_ ? page->source_() : Pixels(page->width_, page->height_, page->channels_));
}

Texture::Texture(Ref<TexturePage> page)
    : Texture(page, Rect(0, 0, page->width(), page->height()), Rect(0, 0, page->width(), page->height()),
              Point(page->width(), page->height())) {}

Texture::Texture(Ref<TexturePage> page, const Rect& region, const Rect& trimmed, Point frame)
    : page_(std::move(page)), region_(region), trimmed_(trimmed), frame_(frame) {
  uv_ = page_->place(region);
}

Ref<Texture> Texture::part(const Rect& area) const {
  const Rect pixels = area.intersect(trimmed_);
  // With 200 region pixels for a trimmed part from 10 to 110, an area from 0 to 50 takes the
  // region's first 80, trimmed from 10 to 50.
  const float sx = region_.w / trimmed_.w, sy = region_.h / trimmed_.h;  // not 1 in a picture drawn for a sharper window
  const Rect region{region_.x + (pixels.x - trimmed_.x) * sx, region_.y + (pixels.y - trimmed_.y) * sy, pixels.w * sx,
                    pixels.h * sy};
  return make<Texture>(page_, region, Rect{pixels.x - area.x, pixels.y - area.y, pixels.w, pixels.h}, Point{area.w, area.h});
}
