#pragma once
#include <cairo.h>
#include <functional>
#include <span>
#include <string_view>
#include <vector>

#include "runtime/core/Geometry.h"
#include "sample/art/Palette.h"

enum class Font { title, text, brush };

// What fills a shape. The gradients span the shape's own box.
struct Paint {
  enum Kind { flat, linear, radial } kind = flat;
  std::vector<std::pair<double, Colour>> stops;
  double angle = 90;  // degrees, 90 from top to bottom
  Paint(const Colour& colour) : stops{{0, colour}} {}
  Paint(uint32_t rgb) : Paint(Colour(rgb)) {}
  Paint(Kind kind, std::vector<std::pair<double, Colour>> stops, double angle = 90)
      : kind(kind), stops(std::move(stops)), angle(angle) {}
};
Paint down(const Colour& top, const Colour& bottom);
Paint down(const Colour& top, const Colour& middle, const Colour& bottom);
Paint across(std::vector<std::pair<double, Colour>> stops);
Paint slanted(const Colour& lit, const Colour& shaded);  // the light comes from the upper left
Paint round(const Colour& centre, const Colour& rim);

struct Place {
  double x = 0, y = 0, scale = 1, turn = 0;  // turn in degrees
  bool mirror = false;
  double slope = 0;  // how far it falls on its way to the right: walls seen aslant
};

// A picture being drawn. Shapes gather to one path; the paints after them use it, and the next shape begins a new one.
class Canvas {
 public:
  Canvas(int width, int height);
  Canvas(Canvas&& other) noexcept;
  Canvas& operator=(Canvas&& other) noexcept;
  Canvas(const Canvas& other);
  ~Canvas();

  int width() const { return width_; }
  int height() const { return height_; }
  uint32_t* row(int y);  // premultiplied ARGB; the picture may be changed in place
  const uint32_t* row(int y) const { return const_cast<Canvas*>(this)->row(y); }
  Canvas blank() const { return {width_, height_}; }

  Canvas& box(double x, double y, double w, double h, double radius = 0);
  Canvas& disc(double x, double y, double radius) { return oval(x, y, radius, radius); }
  Canvas& oval(double x, double y, double rx, double ry, double turn = 0);
  Canvas& lines(std::span<const Point> points, bool closed = true);
  Canvas& curve(std::span<const Point> points, bool closed = true);  // smooth through all the points
  Canvas& lines(std::initializer_list<Point> points, bool closed = true) {
    return lines(std::span(points.begin(), points.size()), closed);
  }
  Canvas& curve(std::initializer_list<Point> points, bool closed = true) {
    return curve(std::span(points.begin(), points.size()), closed);
  }
  Canvas& text(std::string_view words, Font font, double size, double x, double y, double spacing = 0);  // centred on the point
  Canvas& column(std::string_view words, Font font, double size, double x, double y, double pitch);  // downwards, from the top

  Canvas& fill(const Paint& paint);
  Canvas& stroke(const Paint& paint, double width);
  // One stroke of a brush through all the points; `head` and `tail` say how much of its thickness it has at its ends.
  Canvas& brush(std::span<const Point> points, double thick, const Paint& paint, double head = 0.3, double tail = 0);
  Canvas& brush(std::initializer_list<Point> points, double thick, const Paint& paint, double head = 0.3, double tail = 0) {
    return brush(std::span(points.begin(), points.size()), thick, paint, head, tail);
  }

  Canvas& place(const Place& place, const std::function<void()>& draw);
  Canvas& clipped(const std::function<void()>& draw);  // what is drawn stays inside the path
  using Bend = std::function<Point(Point)>;
  Canvas& bend(const Bend& how, const std::function<void()>& draw);  // moves each point of what is drawn, as this place knows it
  Canvas& put(const Canvas& layer, double alpha = 1, cairo_operator_t how = CAIRO_OPERATOR_OVER, double x = 0, double y = 0);
  Canvas& shadow(const Canvas& layer, double dx, double dy, double radius, const Colour& colour = Colour(0x000000, 0.6));

  Canvas& blur(double radius);
  Canvas& tint(const Colour& colour);  // keeps only the outline of what is drawn
  Canvas& grain(double strength, double scaleX = 1, double scaleY = 1, uint32_t seed = 0);

 private:
  void begin();
  void source(const Paint& paint);
  Point bent(Point p) const;

  int width_, height_;
  cairo_surface_t* surface_;
  cairo_t* cairo_;
  bool used_ = true;
  const Bend* bend_ = nullptr;
  cairo_matrix_t into_{}, outOf_{};  // the place that the bend knows
};

// As the rows of an opaque picture hold it.
inline uint32_t packed(const Colour& c) {
  const auto channel = [](double v) { return static_cast<uint32_t>(std::clamp(v, 0.0, 1.0) * 255 + 0.5); };
  return 0xFF000000u | channel(c.r) << 16 | channel(c.g) << 8 | channel(c.b);
}

double textWidth(std::string_view words, Font font, double size, double spacing = 0);
