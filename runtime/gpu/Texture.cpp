#include "runtime/gpu/Texture.h"

#include <GLES3/gl3.h>

#include <set>

namespace {
std::set<TexturePage*>& pages() {
  static auto* all = new std::set<TexturePage*>;  // outlives every static that holds a texture
  return *all;
}
}  // namespace

TexturePage::TexturePage(const Pixels& pixels, Source source)
    : width_(pixels.width), height_(pixels.height), channels_(pixels.channels), source_(std::move(source)) {
  upload(pixels);
  pages().insert(this);
}

TexturePage::~TexturePage() {
  pages().erase(this);
  glDeleteTextures(1, &id_);
}

void TexturePage::upload(const Pixels& pixels) {
  glGenTextures(1, &id_);
  glBindTexture(GL_TEXTURE_2D, id_);
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  const bool coverage = channels_ == 1;
  glTexImage2D(GL_TEXTURE_2D, 0, coverage ? GL_R8 : GL_RGBA8, width_, height_, 0, coverage ? GL_RED : GL_RGBA, GL_UNSIGNED_BYTE,
               pixels.empty() ? nullptr : pixels.data.data());
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
  if (coverage) {  // reads as white with that much alpha
    for (GLenum channel : {GL_TEXTURE_SWIZZLE_G, GL_TEXTURE_SWIZZLE_B, GL_TEXTURE_SWIZZLE_A})
      glTexParameteri(GL_TEXTURE_2D, channel, GL_RED);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
  } else {  // three steps down: smaller ones would mix an atlas's neighbours
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, 3);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_NEAREST);
    glGenerateMipmap(GL_TEXTURE_2D);
  }
}

void TexturePage::write(int x, int y, const Pixels& part) {
  glBindTexture(GL_TEXTURE_2D, id_);
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, part.width, part.height, channels_ == 1 ? GL_RED : GL_RGBA, GL_UNSIGNED_BYTE,
                  part.data.data());
  if (channels_ == 4) glGenerateMipmap(GL_TEXTURE_2D);
}

size_t TexturePage::count() { return pages().size(); }

size_t TexturePage::totalBytes() {
  size_t sum = 0;
  for (TexturePage* page : pages()) sum += page->bytes();
  return sum;
}

void TexturePage::restoreAll() {
  for (TexturePage* page : pages())
    page->upload(page->source_ ? page->source_() : Pixels(page->width_, page->height_, page->channels_));
}

Texture::Texture(Ref<TexturePage> page)
    : Texture(page, Rect(0, 0, page->width(), page->height()), Rect(0, 0, page->width(), page->height()),
              Point(page->width(), page->height())) {}

Texture::Texture(Ref<TexturePage> page, const Rect& region, const Rect& trimmed, Point frame)
    : page_(std::move(page)), region_(region), trimmed_(trimmed), frame_(frame) {
  const float w = page_->width(), h = page_->height();
  uv_ = {region.x / w, region.y / h, region.w / w, region.h / h};
}

Ref<Texture> Texture::part(const Rect& area) const {
  const Rect pixels = area.intersect(trimmed_);
  const float sx = region_.w / trimmed_.w, sy = region_.h / trimmed_.h;  // not 1 in a picture drawn for a sharper window
  const Rect region{region_.x + (pixels.x - trimmed_.x) * sx, region_.y + (pixels.y - trimmed_.y) * sy, pixels.w * sx,
                    pixels.h * sy};
  return make<Texture>(page_, region, Rect{pixels.x - area.x, pixels.y - area.y, pixels.w, pixels.h}, Point{area.w, area.h});
}
