#pragma once
#include <memory>
#include <vector>

struct Pixels;

// Pictures side by side on the layers of one GL texture, so that one sampler reads them all and a frame changes textures seldom.
// Nearly all share one such texture, which grows by a layer when it is full; what is larger than a layer has one of its own.
class TextureArray {
 public:
  struct Spot {
    int layer = 0, x = 0, y = 0, width = 0, height = 0;
  };
  static std::shared_ptr<TextureArray> roomFor(int width, int height);
  TextureArray(int width, int height);
  ~TextureArray();
  TextureArray(const TextureArray&) = delete;

  unsigned id() const { return id_; }
  int width() const { return width_; }
  int height() const { return height_; }

  Spot take(int width, int height);
  void give(const Spot& spot);
  void write(const Spot& spot, int x, int y, const Pixels& rgba, int level = 0);
  void lose() { id_ = 0; }  // with its context

 private:
  void grow();
  bool isFree(const Spot& spot) const;

  unsigned id_ = 0;
  const int width_, height_;
  int layers_ = 0;
  std::vector<Spot> taken_;
};
