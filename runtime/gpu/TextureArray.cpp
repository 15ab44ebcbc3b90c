#include "runtime/gpu/TextureArray.h"

#include <GLES3/gl3.h>

#include <algorithm>

#include "runtime/gpu/Texture.h"

namespace {
constexpr int side = 2048, levels = 4;  // smaller ones than these would mix neighbours

// Two channels at a time: a large atlas arrives between two frames.
Pixels halved(const Pixels& from) {
  Pixels half(std::max(1, from.width / 2), std::max(1, from.height / 2));
  const auto* row = reinterpret_cast<const uint32_t*>(from.data.data());
  auto* to = reinterpret_cast<uint32_t*>(half.data.data());
  const int right = from.width > 1 ? 1 : 0, down = from.height > 1 ? from.width : 0;
  const auto mean = [](uint32_t a, uint32_t b, uint32_t c, uint32_t d) {
    constexpr uint32_t two = 0xFF00FF;
    return ((a & two) + (b & two) + (c & two) + (d & two) + 0x20002) >> 2 & two;
  };
  for (int y = 0; y < half.height; ++y, row += 2 * from.width) {
    for (int x = 0; x < half.width; ++x) {
      const uint32_t *a = row + 2 * x, *c = a + down;
      *to++ = mean(a[0], a[right], c[0], c[right]) | mean(a[0] >> 8, a[right] >> 8, c[0] >> 8, c[right] >> 8) << 8;
    }
  }
  return half;
}

GLuint make(int width, int height, int layers) {
  GLuint id = 0;
  glGenTextures(1, &id);
  glBindTexture(GL_TEXTURE_2D_ARRAY, id);
  glTexStorage3D(GL_TEXTURE_2D_ARRAY, levels, GL_RGBA8, width, height, layers);
  for (const GLenum wrap : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T}) glTexParameteri(GL_TEXTURE_2D_ARRAY, wrap, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_NEAREST);
  return id;
}
}  // namespace

std::shared_ptr<TextureArray> TextureArray::roomFor(int width, int height) {
  static auto& shared = *new std::weak_ptr<TextureArray>;  // it goes with its last picture
  if (width > side || height > side) return std::make_shared<TextureArray>(width, height);
  std::shared_ptr<TextureArray> array = shared.lock();
  if (!array) shared = array = std::make_shared<TextureArray>(side, side);
  return array;
}

TextureArray::TextureArray(int width, int height) : width_(width), height_(height) {}
TextureArray::~TextureArray() { glDeleteTextures(1, &id_); }

bool TextureArray::isFree(const Spot& spot) const {
  if (spot.x + spot.width > width_ || spot.y + spot.height > height_) return false;
  return std::ranges::none_of(taken_, [&](const Spot& other) {
    return other.layer == spot.layer && other.x < spot.x + spot.width && spot.x < other.x + other.width &&
           other.y < spot.y + spot.height && spot.y < other.y + other.height;
  });
}

// The highest place, then the leftmost, in a corner between others.
TextureArray::Spot TextureArray::take(int width, int height) {
  Spot best{.layer = layers_, .width = width, .height = height};
  const auto consider = [&](Spot spot) {
    const auto rank = [](const Spot& s) { return std::tuple(s.layer, s.y, s.x); };
    if (rank(spot) < rank(best) && isFree(spot)) best = spot;
  };
  for (int layer = 0; layer < layers_; ++layer) consider({layer, 0, 0, width, height});
  for (const Spot& other : taken_) {
    consider({other.layer, other.x + other.width, other.y, width, height});
    consider({other.layer, other.x, other.y + other.height, width, height});
    consider({other.layer, 0, other.y + other.height, width, height});
  }
  taken_.push_back(best);
  if (best.layer == layers_) grow();
  return best;
}

void TextureArray::give(const Spot& spot) {
  std::erase_if(taken_, [&](const Spot& other) { return other.layer == spot.layer && other.x == spot.x && other.y == spot.y; });
}

void TextureArray::grow() {
  const GLuint larger = make(width_, height_, layers_ + 1);
  GLuint frame = 0;
  if (id_) glGenFramebuffers(1, &frame), glBindFramebuffer(GL_READ_FRAMEBUFFER, frame);
  for (int layer = 0; id_ && layer < layers_; ++layer) {
    for (int level = 0; level < levels; ++level) {
      glFramebufferTextureLayer(GL_READ_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, id_, level, layer);
      glCopyTexSubImage3D(GL_TEXTURE_2D_ARRAY, level, 0, 0, layer, 0, 0, std::max(1, width_ >> level),
                          std::max(1, height_ >> level));
    }
  }
  glDeleteFramebuffers(1, &frame);
  glDeleteTextures(1, &id_);
  id_ = larger;
  ++layers_;
}

void TextureArray::write(const Spot& spot, int x, int y, const Pixels& rgba, bool smaller) {
  if (!id_) id_ = make(width_, height_, layers_);  // the context was lost
  glBindTexture(GL_TEXTURE_2D_ARRAY, id_);
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  const auto write = [&](int level, const Pixels& pixels) {
    const int left = (spot.x + x) >> level, top = (spot.y + y) >> level;
    const int wide = std::min(pixels.width, std::max(1, width_ >> level) - left),
              high = std::min(pixels.height, std::max(1, height_ >> level) - top);
    glPixelStorei(GL_UNPACK_ROW_LENGTH, pixels.width);
    glTexSubImage3D(GL_TEXTURE_2D_ARRAY, level, left, top, spot.layer, wide, high, 1, GL_RGBA, GL_UNSIGNED_BYTE,
                    pixels.data.data());
    glPixelStorei(GL_UNPACK_ROW_LENGTH, 0);
  };
  write(0, rgba);
  if (!smaller) return;
  Pixels level = halved(rgba);
  for (int i = 1; i < levels; ++i, level = halved(level)) write(i, level);
}
