#pragma once
#include <array>
#include <cstdint>
#include <vector>

// A picture in memory: premultiplied RGBA, or one byte of coverage a pixel.
struct Pixels {
  int width = 0, height = 0, channels = 4;
  std::vector<uint8_t> data;
  Pixels() = default;
  Pixels(int width, int height, int channels = 4)
      : width(width), height(height), channels(channels), data(static_cast<size_t>(width) * height * channels) {}
  bool empty() const { return data.empty(); }
};

// A picture as the GPU takes it over: with its edge repeated around it, and three times halved. Making a large one takes longer
// than a frame may, so whoever decodes it beside the main thread does this there, too. Coverage has none.
struct PictureLevels {
  // The smallest level has a pixel for eight by eight: a picture begins with such a block, and repeats its edge for another one,
  // so that it never mixes with its neighbours. Coverage is drawn at its own size and keeps its own distance.
  static constexpr int count = 4, block = 8;
  static int edge(int channels) { return channels == 4 ? block : 0; }
  static int room(int length, int channels) { return (length + block - 1) / block * block + 2 * edge(channels); }

  int width = 0, height = 0, channels = 4;  // of the picture itself
  std::array<Pixels, count> pixels;

  PictureLevels() = default;
  PictureLevels(const Pixels& picture);
};
