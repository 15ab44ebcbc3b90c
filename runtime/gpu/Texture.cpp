#include "runtime/gpu/Texture.h"

#include <algorithm>
#include <set>

namespace {
std::set<TexturePage*>& pages() {
  static auto* all = new std::set<TexturePage*>;  // outlives every static that holds a texture
  return *all;
}

// The smallest level that is drawn from has a pixel for eight by eight: a picture begins with such a block, and repeats its edge
// for another one, so that it never mixes with its neighbours. Coverage is drawn at its own size and keeps its own distance.
constexpr int block = 8;
int blocks(int length) { return (length + block - 1) / block * block; }
int edgeOf(int channels) { return channels == 4 ? block : 0; }

Pixels framed(const Pixels& from, int width, int height) {
  Pixels to(width, height);
  if (from.empty()) return to;
  for (int y = 0; y < height; ++y) {
    const uint32_t* row = reinterpret_cast<const uint32_t*>(from.data.data()) +
                          static_cast<size_t>(std::clamp(y - block, 0, from.height - 1)) * from.width;
    uint32_t* out = reinterpret_cast<uint32_t*>(to.data.data()) + static_cast<size_t>(y) * width;
    std::fill_n(out, block, row[0]);
    std::copy_n(row, from.width, out + block);
    std::fill(out + block + from.width, out + width, row[from.width - 1]);
  }
  return to;
}
}  // namespace

TexturePage::TexturePage(const Pixels& pixels, Source source)
    : width_(pixels.width), height_(pixels.height), channels_(pixels.channels), source_(std::move(source)) {
  const int around = 2 * edgeOf(channels_), width = blocks(width_) + around, height = blocks(height_) + around;
  array_ = TextureArray::roomFor(width, height);
  spot_ = array_->take(width, height);
  upload(pixels);
  pages().insert(this);
}

TexturePage::~TexturePage() {
  pages().erase(this);
  array_->give(spot_);
}

void TexturePage::upload(const Pixels& pixels) {
  if (channels_ == 4) array_->write(spot_, 0, 0, framed(pixels, spot_.width, spot_.height), true);
}

void TexturePage::write(int x, int y, const Pixels& part) {
  Pixels white(part.width, part.height);  // with that much alpha
  for (size_t i = 0; i < white.data.size(); ++i) white.data[i] = part.data[i / 4];
  array_->write(spot_, x, y, white, false);
}

Rect TexturePage::place(const Rect& pixels) const {
  const auto w = static_cast<float>(array_->width()), h = static_cast<float>(array_->height());
  const auto edge = static_cast<float>(edgeOf(channels_));
  return {(spot_.x + edge + pixels.x) / w, (spot_.y + edge + pixels.y) / h, pixels.w / w, pixels.h / h};
}

size_t TexturePage::count() { return pages().size(); }

size_t TexturePage::totalBytes() {
  size_t sum = 0;
  for (TexturePage* page : pages()) sum += page->bytes();
  return sum;
}

void TexturePage::restoreAll() {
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
  const float sx = region_.w / trimmed_.w, sy = region_.h / trimmed_.h;  // not 1 in a picture drawn for a sharper window
  const Rect region{region_.x + (pixels.x - trimmed_.x) * sx, region_.y + (pixels.y - trimmed_.y) * sy, pixels.w * sx,
                    pixels.h * sy};
  return make<Texture>(page_, region, Rect{pixels.x - area.x, pixels.y - area.y, pixels.w, pixels.h}, Point{area.w, area.h});
}
