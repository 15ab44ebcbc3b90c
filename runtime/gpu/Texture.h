#pragma once
#include <functional>
#include <string>

#include "runtime/core/Geometry.h"
#include "runtime/core/Ref.h"
#include "runtime/gpu/PictureLevels.h"
#include "runtime/gpu/TextureArray.h"

// A picture on the GPU, which holds all of them together. `source` gives its pixels again after a lost context; without one it
// comes back empty and its owner fills it anew.
class TexturePage : public Object {
 public:
  using Source = std::function<Pixels()>;
  explicit TexturePage(const PictureLevels& levels, Source source = {});
  ~TexturePage() override;

  int width() const { return width_; }
  int height() const { return height_; }
  void write(int x, int y, const Pixels& part);  // of a page of coverage
  Rect place(const Rect& pixels) const;          // where the GPU finds this part
  size_t bytes() const { return static_cast<size_t>(width_) * height_ * channels_; }

  static size_t count();
  static size_t totalBytes();
  static void restoreAll();  // after the context was lost

 private:
  friend class Painter;
  void upload(const PictureLevels& levels);

  int width_, height_, channels_;
  Source source_;
  std::shared_ptr<TextureArray> array_;
  TextureArray::Spot spot_;
};

// A picture to draw: a region of a page. `frame` is its full size, `trimmed` the part of it that holds pixels.
class Texture : public Object {
 public:
  explicit Texture(Ref<TexturePage> page);
  Texture(Ref<TexturePage> page, const Rect& region, const Rect& trimmed, Point frame);

  float width() const { return frame_.x; }
  float height() const { return frame_.y; }
  TexturePage& page() const { return *page_; }
  const Rect& uv() const { return uv_; }
  const Rect& trimmed() const { return trimmed_; }
  Ref<Texture> part(const Rect& area) const;  // shares the page

 private:
  Ref<TexturePage> page_;
  Rect region_, uv_, trimmed_;
  Point frame_;
};
