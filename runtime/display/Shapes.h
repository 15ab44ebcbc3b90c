#pragma once
#include <vector>

#include "runtime/display/DisplayObject.h"

// A picture. Without a texture it draws nothing and has no size.
class Image : public DisplayObject {
 public:
  explicit Image(Ref<Texture> texture = {}) : texture_(std::move(texture)) { steady_ = Steady::Yes; }
  const Ref<Texture>& texture() const { return texture_; }
  void setTexture(Ref<Texture> texture);  // keeps the drawn size; readjustSize() takes the new picture's
  void readjustSize();
  void setColour(uint32_t rgb) { colour_ = rgb, change(); }
  void setOpaque(bool opaque) { opaque_ = opaque, change(); }  // drawn without blending
  Rect area() const override { return {0, 0, size_.x, size_.y}; }
  const char* kind() const override { return "Image"; }

 protected:
  void draw(Painter& painter, const Pen& pen) const override;

 private:
  Ref<Texture> texture_;
  Point size_ = texture_ ? Point{texture_->width(), texture_->height()} : Point{};
  uint32_t colour_ = 0xFFFFFF;
  bool opaque_ = false;
};

// A picture whose corners keep their size: `grid` is the part that stretches. Setting its size lays it out anew.
class Scale9Image : public DisplayObject {
 public:
  explicit Scale9Image(Ref<Texture> texture = {}, const Rect& grid = {});
  void setTexture(Ref<Texture> texture, const Rect& grid);  // the size stays
  void setColour(uint32_t rgb) { colour_ = rgb, change(); }
  void readjustSize();
  const Ref<Texture>& texture() const { return texture_; }
  void setWidth(float width) override { size_.x = width, change(); }
  void setHeight(float height) override { size_.y = height, change(); }
  Rect area() const override { return {0, 0, size_.x, size_.y}; }
  const char* kind() const override { return "Scale9Image"; }

 protected:
  void draw(Painter& painter, const Pen& pen) const override;

 private:
  Ref<Texture> texture_;
  Rect grid_;
  Point size_;
  uint32_t colour_ = 0xFFFFFF;
};

// A rectangle of one colour.
class Quad : public DisplayObject {
 public:
  Quad(float width, float height, uint32_t rgb = 0xFFFFFF) : size_{width, height}, colour_(rgb) { steady_ = Steady::Yes; }
  void setColour(uint32_t rgb) { colour_ = rgb, change(); }
  void setWidth(float width) override { size_.x = width, change(); }
  void setHeight(float height) override { size_.y = height, change(); }
  Rect area() const override { return {0, 0, size_.x, size_.y}; }
  const char* kind() const override { return "Quad"; }

 protected:
  void draw(Painter& painter, const Pen& pen) const override { painter.fill(pen, area(), colour_); }

 private:
  Point size_;
  uint32_t colour_;
};

// A filled shape without dents, and a line around it.
class Polygon : public DisplayObject {
 public:
  Polygon(std::vector<Point> points, uint32_t rgb);
  void setOutline(float thickness, uint32_t rgb) { line_ = thickness, lineColour_ = rgb, change(); }
  Rect area() const override { return area_; }
  const char* kind() const override { return "Polygon"; }

 protected:
  void draw(Painter& painter, const Pen& pen) const override;

 private:
  std::vector<Point> points_;
  Rect area_;
  uint32_t colour_, lineColour_ = 0;
  float line_ = 0;
};
