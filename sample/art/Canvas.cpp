/*
 * Wraps a Cairo picture in calls that chain. Shapes gather in one path until fill or stroke paints
 * them; the path then stays, so that the same shape can be painted again, and used_ tells the next
 * shape to start afresh. Gradients are fitted to the box around the current path, so the shape
 * must come before its paint. place, clipped and bend change the state only while their draw runs.
 * The layer effects below work on the finished pixels, whose colours are already multiplied by
 * alpha.
 */
#include "sample/art/Canvas.h"

#include <numbers>

#include "sample/art/Noise.h"

namespace {
constexpr double pi = std::numbers::pi;

constexpr int smoothness = 12;  // straight pieces between two points of a curve

// A Catmull-Rom curve: it passes through each given point, and the neighbours on both sides set
// its direction there. An open curve repeats its end points as the missing neighbours and adds the
// last point itself, so 4 points give 3 * 12 + 1 = 37; a closed one wraps round and gives 48. An
// open curve needs at least one point.
std::vector<Point> spline(std::span<const Point> p, bool closed) {
  const int n = static_cast<int>(p.size());
  const auto at = [&](int i) { return closed ? p[(i + n) % n] : p[std::clamp(i, 0, n - 1)]; };
  const auto blend = [](double a, double b, double c, double d, double t) {
    return static_cast<float>(0.5 *
                              (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t));
  };
  std::vector<Point> out;
  for (int i = 0; i < (closed ? n : n - 1); ++i)
    for (int step = 0; step < smoothness; ++step) {
      const Point a = at(i - 1), b = at(i), c = at(i + 1), d = at(i + 2);
      const double t = static_cast<double>(step) / smoothness;
      out.push_back({blend(a.x, b.x, c.x, d.x, t), blend(a.y, b.y, c.y, d.y, t)});
    }
  if (!closed) out.push_back(p.back());
  return out;
}
}  // namespace

Paint down(const Colour& top, const Colour& bottom) { return {Paint::linear, {{0, top}, {1, bottom}}}; }
Paint down(const Colour& top, const Colour& middle, const Colour& bottom) {
  return {Paint::linear, {{0, top}, {0.5, middle}, {1, bottom}}};
}
Paint across(std::vector<std::pair<double, Colour>> stops) { return {Paint::linear, std::move(stops), 0}; }
Paint slanted(const Colour& lit, const Colour& shaded) { return {Paint::linear, {{0, lit}, {1, shaded}}, 55}; }
Paint round(const Colour& centre, const Colour& rim) { return {Paint::radial, {{0, centre}, {1, rim}}}; }

Canvas::Canvas(int width, int height)
    : width_(width),
      height_(height),
      surface_(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height)),
      cairo_(cairo_create(surface_)) {
  cairo_set_line_cap(cairo_, CAIRO_LINE_CAP_ROUND);
  cairo_set_line_join(cairo_, CAIRO_LINE_JOIN_ROUND);
}

Canvas::Canvas(Canvas&& other) noexcept
    : width_(other.width_),
      height_(other.height_),
      surface_(std::exchange(other.surface_, nullptr)),
      cairo_(std::exchange(other.cairo_, nullptr)) {}

Canvas& Canvas::operator=(Canvas&& other) noexcept {
  // Swapping hands the old surface to the other canvas, whose destructor releases it.
  std::swap(width_, other.width_), std::swap(height_, other.height_);
  std::swap(surface_, other.surface_), std::swap(cairo_, other.cairo_);
  return *this;
}

// Only the picture is copied, by painting it on a new canvas. Path, transformation and bend start
// out fresh.
Canvas::Canvas(const Canvas& other) : Canvas(other.width_, other.height_) { put(other); }

Canvas::~Canvas() {
  if (cairo_) cairo_destroy(cairo_);
  if (surface_) cairo_surface_destroy(surface_);
}

uint32_t* Canvas::row(int y) {
  cairo_surface_flush(surface_);
  cairo_surface_mark_dirty(surface_);  // else Cairo may still take the picture for an empty one
  return reinterpret_cast<uint32_t*>(cairo_image_surface_get_data(surface_) +
                                     static_cast<size_t>(y) * cairo_image_surface_get_stride(surface_));
}

void Canvas::begin() {
  // Shapes added without painting in between join one path and are filled or outlined together.
  // The new sub-path keeps an arc from being tied to the previous shape by a line.
  if (std::exchange(used_, false)) cairo_new_path(cairo_);
  cairo_new_sub_path(cairo_);
}

Canvas& Canvas::box(double x, double y, double w, double h, double radius) {
  begin();
  // Capped at half the shorter side, beyond which the corner arcs would cross: a 10 by 40 box with
  // radius 8 gets 5.
  const double r = std::min(radius, std::min(w, h) / 2);
  if (r <= 0) {
    cairo_rectangle(cairo_, x, y, w, h);
    return *this;
  }
  cairo_arc(cairo_, x + w - r, y + r, r, -pi / 2, 0);
  cairo_arc(cairo_, x + w - r, y + h - r, r, 0, pi / 2);
  cairo_arc(cairo_, x + r, y + h - r, r, pi / 2, pi);
  cairo_arc(cairo_, x + r, y + r, r, pi, pi * 1.5);
  cairo_close_path(cairo_);
  return *this;
}

Canvas& Canvas::oval(double x, double y, double rx, double ry, double turn) {
  begin();
  const Point at = bent({static_cast<float>(x), static_cast<float>(y)});
  // The unit circle is stretched only while the path is built; restoring before any stroke keeps
  // the line equally thick all round. Neither rx nor ry may be 0, since Cairo rejects such a
  // scale. A bend moves only the centre, not the outline.
  cairo_save(cairo_);
  cairo_translate(cairo_, at.x, at.y);
  cairo_rotate(cairo_, turn * pi / 180);
  cairo_scale(cairo_, rx, ry);
  cairo_arc(cairo_, 0, 0, 1, 0, 2 * pi);
  cairo_restore(cairo_);
  cairo_close_path(cairo_);
  return *this;
}

Canvas& Canvas::lines(std::span<const Point> points, bool closed) {
  begin();
  for (const Point& p : points) {
    const Point at = bent(p);
    cairo_line_to(cairo_, at.x, at.y);
  }
  if (closed) cairo_close_path(cairo_);
  return *this;
}

// The spline is cut into short pieces first and lines bends each of them, so a bend acts along the
// whole curve and not just at the given points.
Canvas& Canvas::curve(std::span<const Point> points, bool closed) { return lines(spline(points, closed), closed); }

// Needs at least one stop, and for a gradient a current path, from which its size is taken.
void Canvas::source(const Paint& paint) {
  const auto& first = paint.stops.front().second;
  if (paint.kind == Paint::flat) return cairo_set_source_rgba(cairo_, first.r, first.g, first.b, first.a);
  double left, top, right, bottom;
  cairo_path_extents(cairo_, &left, &top, &right, &bottom);
  const double x = (left + right) / 2, y = (top + bottom) / 2, w = right - left, h = bottom - top;
  cairo_pattern_t* pattern;
  if (paint.kind == Paint::linear) {
    const double dx = std::cos(paint.angle * pi / 180), dy = std::sin(paint.angle * pi / 180);
    // Half the box's extent along the gradient's direction, so the first and last stops fall on
    // the edges or corners. At 0 degrees a box 40 wide gives 20, half its width.
    const double reach = (std::abs(dx) * w + std::abs(dy) * h) / 2;
    pattern = cairo_pattern_create_linear(x - dx * reach, y - dy * reach, x + dx * reach, y + dy * reach);
  } else {
    pattern = cairo_pattern_create_radial(0, 0, 0, 0, 0, 1);
    cairo_matrix_t matrix;
    // Maps the path's box to -1..1 both ways, so that a circle of radius 1 becomes an oval filling
    // the box. The 0.01 avoids dividing by zero for a flat path.
    cairo_matrix_init(&matrix, 2 / std::max(w, 0.01), 0, 0, 2 / std::max(h, 0.01), -2 * x / std::max(w, 0.01),
                      -2 * y / std::max(h, 0.01));
    cairo_pattern_set_matrix(pattern, &matrix);
  }
  for (const auto& [at, c] : paint.stops) cairo_pattern_add_color_stop_rgba(pattern, at, c.r, c.g, c.b, c.a);
  cairo_set_source(cairo_, pattern);
  // Cairo's context holds its own reference to the pattern, so ours can go.
  cairo_pattern_destroy(pattern);
}

Canvas& Canvas::fill(const Paint& paint) {
  source(paint);
  cairo_fill_preserve(cairo_);
  used_ = true;
  return *this;
}

Canvas& Canvas::stroke(const Paint& paint, double width) {
  source(paint);
  cairo_set_line_width(cairo_, width);
  cairo_stroke_preserve(cairo_);
  used_ = true;
  return *this;
}

// Turns a line into a filled outline of changing width. head and tail are the shares of thick at
// the two ends; the stroke swells to its full width at 35% of the way and then thins out. It takes
// at least two points, since t divides by the number of steps.
Canvas& Canvas::brush(std::span<const Point> points, double thick, const Paint& paint, double head, double tail) {
  const std::vector<Point> way = spline(points, false);
  std::vector<Point> left, right;
  for (size_t i = 0; i < way.size(); ++i) {
    // The direction comes from the points before and after, or from one side only at the ends. For
    // (0, 2), thick 10 and swell 1, the side is (-5, 0). The lower limit on length guards against
    // points that coincide.
    const Point along = way[std::min(i + 1, way.size() - 1)] - way[i ? i - 1 : 0];
    const double t = static_cast<double>(i) / (way.size() - 1), length = std::max(0.001, std::hypot<double>(along.x, along.y));
    const double swell = t < 0.35 ? head + (1 - head) * smooth(0, 0.35, t) : 1 - (1 - tail) * smooth(0.35, 1, t);
    const Point side = Point{-along.y, along.x} * static_cast<float>(thick / 2 * swell / length);
    left.push_back(way[i] + side), right.push_back(way[i] - side);
  }
  // The right side is added backwards, so that the outline goes up one edge and down the other.
  left.insert(left.end(), right.rbegin(), right.rend());
  return lines(left).fill(paint);
}

Canvas& Canvas::place(const Place& place, const std::function<void()>& draw) {
  cairo_save(cairo_);
  cairo_translate(cairo_, place.x, place.y);
  cairo_rotate(cairo_, place.turn * pi / 180);
  // Mirroring flips x alone. In the drawing's own coordinates the slope comes first: 0.1 moves a
  // point at x 50 by 5 along y; then scale, turn and shift follow.
  cairo_scale(cairo_, place.mirror ? -place.scale : place.scale, place.scale);
  const cairo_matrix_t aslant{1, place.slope, 0, 1, 0, 0};
  cairo_transform(cairo_, &aslant);
  // Cairo does not save the path with its state, so used_ is set before and after: neither the
  // drawing nor what follows it picks up the other's leftover shape.
  used_ = true;
  draw();
  cairo_restore(cairo_);
  used_ = true;
  return *this;
}

Canvas& Canvas::clipped(const std::function<void()>& draw) {
  cairo_save(cairo_);
  // Takes the current path as the clip and empties it. To outline the same shape afterwards, build
  // it again.
  cairo_clip(cairo_);
  used_ = true;
  draw();
  cairo_restore(cairo_);
  used_ = true;
  return *this;
}

Canvas& Canvas::bend(const Bend& how, const std::function<void()>& draw) {
  const auto before = std::tuple(bend_, into_, outOf_);
  bend_ = &how;
  // Remembers the coordinates in force here, so that how always gets points in them, however
  // deeply the drawing is placed inside. An inner bend replaces the outer one until its draw
  // returns; the two are not combined.
  cairo_get_matrix(cairo_, &outOf_);
  into_ = outOf_;
  cairo_matrix_invert(&into_);
  draw();
  std::tie(bend_, into_, outOf_) = before;
  return *this;
}

Point Canvas::bent(Point p) const {
  if (!bend_) return p;
  double x = p.x, y = p.y;
  // From the present coordinates to the device, back into those of the bend, through it, and the
  // same way back again.
  cairo_user_to_device(cairo_, &x, &y);
  cairo_matrix_transform_point(&into_, &x, &y);
  const Point to = (*bend_)({static_cast<float>(x), static_cast<float>(y)});
  x = to.x, y = to.y;
  cairo_matrix_transform_point(&outOf_, &x, &y);
  cairo_device_to_user(cairo_, &x, &y);
  return {static_cast<float>(x), static_cast<float>(y)};
}

Canvas& Canvas::put(const Canvas& layer, double alpha, cairo_operator_t how, double x, double y) {
  cairo_save(cairo_);
  cairo_set_operator(cairo_, how);
  cairo_set_source_surface(cairo_, layer.surface_, x, y);
  cairo_paint_with_alpha(cairo_, alpha);
  cairo_restore(cairo_);
  return *this;
}

Canvas& Canvas::shadow(const Canvas& layer, double dx, double dy, double radius, const Colour& colour) {
  // Works on a copy, because tint and blur change the pixels in place and the layer itself is only
  // read.
  Canvas dark = layer;
  return put(dark.tint(colour).blur(radius), 1, CAIRO_OPERATOR_OVER, dx, dy);
}

Canvas& Canvas::tint(const Colour& colour) {
  cairo_save(cairo_);
  // This operator keeps the alpha already there, multiplied by the colour's own, and replaces the
  // colour: the picture becomes a silhouette.
  cairo_set_operator(cairo_, CAIRO_OPERATOR_IN);
  cairo_set_source_rgba(cairo_, colour.r, colour.g, colour.b, colour.a);
  cairo_paint(cairo_);
  cairo_restore(cairo_);
  return *this;
}

// Three box blurs come close to a Gaussian one.
Canvas& Canvas::blur(double radius) {
  // Radii below about 0.6 round to no reach at all and leave the picture alone; 10 gives 8, a
  // window of 17 pixels.
  const int reach = static_cast<int>(std::lround(radius * 0.8));
  if (reach < 1) return *this;
  const size_t stride = static_cast<size_t>(cairo_image_surface_get_stride(surface_)) / 4;
  uint32_t* pixels = row(0);
  std::vector<uint32_t> line(std::max(width_, height_));
  // Slides a window along one row or column, adding the pixel that enters and taking off the one
  // that leaves, so the cost does not grow with the radius. It reads from a copy, as the results
  // overwrite the source. Beyond the edge counts as transparent, since the sum is still divided by
  // the whole span.
  const auto pass = [&](uint32_t* start, size_t step, int count) {
    for (int i = 0; i < count; ++i) line[i] = start[i * step];
    uint32_t sum[4] = {};
    const auto add = [&](uint32_t pixel, int sign) {
      // A negative step wraps round in unsigned arithmetic, but the total comes out right, because
      // a window's sum is never below 0.
      for (int c = 0; c < 4; ++c) sum[c] += sign * static_cast<int>(pixel >> 8 * c & 255);
    };
    for (int i = 0; i < std::min(reach, count); ++i) add(line[i], 1);
    const uint32_t span = 2 * reach + 1;
    for (int i = 0; i < count; ++i) {
      if (i + reach < count) add(line[i + reach], 1);
      if (i - reach > 0) add(line[i - reach - 1], -1);
      uint32_t out = 0;
      for (int c = 0; c < 4; ++c) out |= ((sum[c] + span / 2) / span) << 8 * c;
      start[i * step] = out;
    }
  };
  for (int round = 0; round < 3; ++round) {
    for (int y = 0; y < height_; ++y) pass(pixels + y * stride, 1, width_);
    for (int x = 0; x < width_; ++x) pass(pixels + x, stride, height_);
  }
  return *this;
}

Canvas& Canvas::grain(double strength, double scaleX, double scaleY, uint32_t seed) {
  for (int y = 0; y < height_; ++y) {
    uint32_t* line = row(y);
    for (int x = 0; x < width_; ++x) {
      const uint32_t alpha = line[x] >> 24;
      if (!alpha) continue;
      // A cloud value of 0.5 changes nothing; with strength 0.2, 0.75 brightens by a tenth and
      // 0.25 darkens by as much.
      const double light = 1 + strength * (cloud(x * scaleX, y * scaleY, 3, seed) - 0.5) * 2;
      uint32_t out = alpha << 24;
      for (int shift = 0; shift < 24; shift += 8)
        out |= std::min<uint32_t>(alpha, static_cast<uint32_t>(std::max(0.0, (line[x] >> shift & 255) * light + 0.5))) << shift;
      line[x] = out;
    }
  }
  return *this;
}
