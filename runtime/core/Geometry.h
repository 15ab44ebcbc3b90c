/*
 * Float arithmetic on a plane: points add and scale, a rect is a corner with a size, and an Affine
 * carries either into another coordinate space. The operations return new values and leave their
 * operands as they were. A rect with no width or height is empty: intersect() returns one where
 * nothing overlaps, and unite() leaves it out.
 */
#pragma once
#include <algorithm>
#include <cmath>
#include <cstdint>

struct Point {
  float x = 0, y = 0;
  friend constexpr bool operator==(Point, Point) = default;
  friend constexpr Point operator+(Point a, Point b) { return {a.x + b.x, a.y + b.y}; }
  friend constexpr Point operator-(Point a, Point b) { return {a.x - b.x, a.y - b.y}; }
  friend constexpr Point operator*(Point a, float f) { return {a.x * f, a.y * f}; }
};

struct Rect {
  float x = 0, y = 0, w = 0, h = 0;
  friend constexpr bool operator==(const Rect&, const Rect&) = default;
  constexpr float right() const { return x + w; }
  constexpr float bottom() const { return y + h; }
  constexpr bool empty() const { return w <= 0 || h <= 0; }
  // The right and bottom edges are outside, so a point on the edge between two neighbours is in
  // one of them only.
  constexpr bool contains(Point p) const { return p.x >= x && p.y >= y && p.x < right() && p.y < bottom(); }
  constexpr bool contains(const Rect& r) const { return r.x >= x && r.y >= y && r.right() <= right() && r.bottom() <= bottom(); }
  constexpr Rect intersect(const Rect& r) const {
    const float left = std::max(x, r.x), top = std::max(y, r.y);
    // Sizes stop at 0: spans 0 to 10 and 20 to 30 give left 20 and width 0.
    return {left, top, std::max(0.f, std::min(right(), r.right()) - left), std::max(0.f, std::min(bottom(), r.bottom()) - top)};
  }
  constexpr Rect unite(const Rect& r) const {
    if (empty()) return r;
    if (r.empty()) return *this;
    const float left = std::min(x, r.x), top = std::min(y, r.y);
    return {left, top, std::max(right(), r.right()) - left, std::max(bottom(), r.bottom()) - top};
  }
  constexpr Rect grown(float by) const { return {x - by, y - by, w + 2 * by, h + 2 * by}; }
};

// x' = a·x + c·y + tx,  y' = b·x + d·y + ty
struct Affine {
  float a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

  constexpr Point operator*(Point p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
  // m acts first: (a * m) * p lands where a * (m * p) does.
  constexpr Affine operator*(const Affine& m) const {
    return {a * m.a + c * m.b, b * m.a + d * m.b,        a * m.c + c * m.d,
            b * m.c + d * m.d, a * m.tx + c * m.ty + tx, b * m.tx + d * m.ty + ty};
  }
  constexpr bool straight() const { return b == 0 && c == 0; }
  Affine inverse() const {
    const float det = a * d - b * c;
    // A flattened plane has no way back; this sends every point to 0, 0.
    if (det == 0) return {0, 0, 0, 0, 0, 0};
    return {d / det, -b / det, -c / det, a / det, (c * ty - d * tx) / det, (b * tx - a * ty) / det};
  }
  // Turning can make any corner the outermost, so all four are carried over: with a = d = 0, b =
  // 1, c = -1, {0, 0, 4, 2} becomes {-2, 0, 2, 4}.
  Rect bounds(const Rect& r) const {
    const Point p[] = {*this * Point{r.x, r.y}, *this * Point{r.right(), r.y}, *this * Point{r.x, r.bottom()},
                       *this * Point{r.right(), r.bottom()}};
    const auto [left, right] = std::minmax({p[0].x, p[1].x, p[2].x, p[3].x});
    const auto [top, bottom] = std::minmax({p[0].y, p[1].y, p[2].y, p[3].y});
    return {left, top, right - left, bottom - top};
  }
};
