/*
 * Turns PNG or JPEG bytes into RGBA pixels with premultiplied alpha, and makes texture pages that
 * can get theirs from the file again. The size that the head states is checked before the decoder
 * runs, so that an oversized claim costs no memory. Decoding throws, while reading again catches
 * that and falls back to clear pixels.
 */
#include "runtime/files/Picture.h"

#include <SDL_image.h>
#include <stdexcept>

#include "runtime/core/Log.h"
#include "runtime/files/Files.h"

namespace {
constexpr uint64_t mostPixels = 4096 * 4096;  // 64 MB; a small file may claim far more

// Highest byte first. Bytes past the end count as 0, so a head that is cut short needs no check of
// its own.
uint32_t number(std::string_view bytes, size_t at, int length) {
  uint32_t value = 0;
  for (int i = 0; i < length; ++i) value = value << 8 | (at + i < bytes.size() ? static_cast<uint8_t>(bytes[at + i]) : 0);
  return value;
}

// As its head states them; 0 for what is neither png nor jpeg.
uint64_t pixelsOf(std::string_view bytes) {
  if (bytes.starts_with("\x89PNG")) return uint64_t{number(bytes, 16, 4)} * number(bytes, 20, 4);
  if (!bytes.starts_with("\xFF\xD8")) return 0;
  // A segment's length counts its own two bytes but not the marker's: one at 2 with length 16 is
  // followed by the next at 20. A length of 0 still moves on by 2.
  for (size_t at = 2; at < bytes.size(); at += 2 + number(bytes, at + 2, 2)) {
    while (at + 1 < bytes.size() && number(bytes, at + 1, 1) == 0xFF) ++at;  // filling
    const uint32_t marker = number(bytes, at, 2);
    // The three left out lie in the range but start no frame. In a frame, length and one byte of
    // precision come before height and width.
    const bool isFrame = marker >= 0xFFC0 && marker <= 0xFFCF && marker != 0xFFC4 && marker != 0xFFC8 && marker != 0xFFCC;
    if (isFrame) return uint64_t{number(bytes, at + 5, 2)} * number(bytes, at + 7, 2);
    if (marker < 0xFFC0) return 0;
  }
  return 0;
}

using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

void premultiply(uint8_t* to, const uint8_t* from, int pixels) {
  for (int i = 0; i < pixels; ++i, to += 4, from += 4) {
    const uint32_t alpha = from[3];
    for (int c = 0; c < 3; ++c) {
      const uint32_t product = from[c] * alpha + 128;
      // For 255 at alpha 128 the product is 32768, and (32768 + 128) >> 8 gives 128.
      to[c] = static_cast<uint8_t>((product + (product >> 8)) >> 8);  // divided by 255 and rounded
    }
    to[3] = static_cast<uint8_t>(alpha);
  }
}
}  // namespace

Pixels Picture::decode(std::string_view bytes) {
  if (const uint64_t count = pixelsOf(bytes); !count || count > mostPixels)
    throw std::runtime_error("no picture of a usual size");
  static const int ready = IMG_Init(IMG_INIT_PNG | IMG_INIT_JPG);  // here, where only one thread can do it
  Surface rgba(IMG_Load_RW(SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size())), 1), SDL_FreeSurface);
  if (rgba && rgba->format->format != SDL_PIXELFORMAT_RGBA32)
    rgba.reset(SDL_ConvertSurfaceFormat(rgba.get(), SDL_PIXELFORMAT_RGBA32, 0));
  if (!ready || !rgba) throw std::runtime_error(std::string("no picture: ") + SDL_GetError());
  Pixels pixels(rgba->w, rgba->h);
  for (int y = 0; y < rgba->h; ++y) {
    // A surface's rows may be padded, so it steps by `pitch`, while the result is packed.
    premultiply(&pixels.data[static_cast<size_t>(y) * rgba->w * 4],
                static_cast<uint8_t*>(rgba->pixels) + static_cast<size_t>(y) * rgba->pitch, rgba->w);
  }
  return pixels;
}

Pixels Picture::readAgain(const std::string& file, int width, int height) {
  try {
    Pixels again = Files::readWith(file, decode);
    if (again.width == width && again.height == height) return again;
    Log::warn(file + " has changed its size");
  } catch (const std::exception& error) {
    Log::warn(file + ": " + error.what());
  }
  return Pixels(width, height);
}

// The page's function holds only the name and the size, not a second copy of the pixels.
Ref<TexturePage> Picture::page(const PictureLevels& levels, const std::string& file) {
  return make<TexturePage>(levels,
                           [file, width = levels.width, height = levels.height] { return readAgain(file, width, height); });
}
