/*
 * Shares out rectangles on the layers of GL array textures. `roomFor` picks the array, `take`
 * finds a place and adds a layer if there is none, and `write` then fills it; `give` frees the
 * place again. Growing replaces the texture, so `id()` must be read anew after a `take`.
 */
#include "runtime/gpu/TextureArray.h"

#include <GLES3/gl3.h>

#include <algorithm>

#include "runtime/gpu/PictureLevels.h"

namespace {
constexpr int side = 2048, levels = PictureLevels::count;

GLuint make(int width, int height, int layers) {
  GLuint id = 0;
  glGenTextures(1, &id);
  // Stays bound on return: `grow` copies into it and relies on that.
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
  // A four-channel picture 2048 wide needs 2064 with its edges, and so gets its own array.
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
    // Strict comparisons: spots that only touch don't overlap.
    return other.layer == spot.layer && other.x < spot.x + spot.width && spot.x < other.x + other.width &&
           other.y < spot.y + spot.height && spot.y < other.y + other.height;
  });
}

// The highest place, then the leftmost, in a corner between others.
TextureArray::Spot TextureArray::take(int width, int height) {
  // Starts on the layer after the last, which ranks behind every existing place. If nothing better
  // is free it remains, and `grow` makes that layer.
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
  // The corner is enough to tell spots apart, since no two overlap. The layer stays, even when
  // empty.
  std::erase_if(taken_, [&](const Spot& other) { return other.layer == spot.layer && other.x == spot.x && other.y == spot.y; });
}

void TextureArray::grow() {
  const GLuint larger = make(width_, height_, layers_ + 1);
  GLuint frame = 0;
  // Without an old texture there is nothing to copy; `frame` remains 0, which GL ignores when
  // deleting.
  if (id_) glGenFramebuffers(1, &frame), glBindFramebuffer(GL_READ_FRAMEBUFFER, frame);
  for (int layer = 0; id_ && layer < layers_; ++layer) {
    for (int level = 0; level < levels; ++level) {
      glFramebufferTextureLayer(GL_READ_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, id_, level, layer);
      // Storage from glTexStorage3D can't be resized, so each level of each layer is carried over:
      // 2048, 1024, 512 and 256 pixels wide in the shared array.
      glCopyTexSubImage3D(GL_TEXTURE_2D_ARRAY, level, 0, 0, layer, 0, 0, std::max(1, width_ >> level),
                          std::max(1, height_ >> level));
    }
  }
  glDeleteFramebuffers(1, &frame);
  glDeleteTextures(1, &id_);
  id_ = larger;
  ++layers_;
}

void TextureArray::write(const Spot& spot, int x, int y, const Pixels& rgba, int level) {
  // `lose` clears only the id. Layers and spots are still known, so the new texture has the same
  // layout and each page writes to its old place.
  if (!id_) id_ = make(width_, height_, layers_);  // the context was lost
  glBindTexture(GL_TEXTURE_2D_ARRAY, id_);
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  // The shift is exact for a whole picture, as rooms are multiples of eight: a spot at 120 begins
  // at 15 on level 3.
  glTexSubImage3D(GL_TEXTURE_2D_ARRAY, level, (spot.x + x) >> level, (spot.y + y) >> level, spot.layer, rgba.width, rgba.height,
                  1, GL_RGBA, GL_UNSIGNED_BYTE, rgba.data.data());
}
