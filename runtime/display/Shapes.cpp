/*
 * Turns textures and points into painter calls: one picture for an Image, up to nine quads for a
 * Scale9Image, a fill and one quad per edge for a Polygon. Setting a texture or readjusting the
 * size ends in change(), without which an earlier drawing could be shown again.
 */
#include "runtime/display/Shapes.h"

void Image::setTexture(Ref<Texture> texture) {
  texture_ = std::move(texture);
  // Only an image without a size takes that of the texture; otherwise the new picture is stretched
  // to the old size.
  if (size_ == Point{}) return readjustSize();
  change();
}

void Image::readjustSize() {
  size_ = texture_ ? Point{texture_->width(), texture_->height()} : Point{};
  change();
}

void Image::draw(Painter& painter, const Pen& pen) const {
  if (texture_) painter.picture(pen, *texture_, area(), colour_, opaque_);
}

Scale9Image::Scale9Image(Ref<Texture> texture, const Rect& grid) : texture_(std::move(texture)), grid_(grid) {
  steady_ = Steady::Yes;
  readjustSize();
}

void Scale9Image::setTexture(Ref<Texture> texture, const Rect& grid) {
  texture_ = std::move(texture);
  // The size stays, unlike the first texture of an Image; readjustSize() has to be called for the
  // picture's own.
  grid_ = grid;
  change();
}

void Scale9Image::readjustSize() {
  size_ = texture_ ? Point{texture_->width(), texture_->height()} : Point{};
  change();
}

void Scale9Image::draw(Painter& painter, const Pen& pen) const {
  if (!texture_) return;
  const Point full{texture_->width(), texture_->height()};
  // Cuts along one axis: where each of the three bands begins in the picture and on the screen.
  const auto bands = [](float start, float length, float full, float size) {
    // Borders keep their size and the middle stretches: start 10, length 20, full 40 on size 100
    // cuts the screen at 0, 10, 90, 100. On size 10 the borders are squeezed by half, to 0, 5, 5,
    // 10. The 1 avoids dividing by zero without borders.
    const float end = full - start - length, squeeze = std::min(1.f, size / std::max(1.f, start + end));
    return std::pair{std::array{0.f, start, start + length, full}, std::array{0.f, start * squeeze, size - end * squeeze, size}};
  };
  const auto [fromX, toX] = bands(grid_.x, grid_.w, full.x, size_.x);
  const auto [fromY, toY] = bands(grid_.y, grid_.h, full.y, size_.y);
  const Rect &uv = texture_->uv(), &trimmed = texture_->trimmed();
  for (int row = 0; row < 3; ++row) {
    for (int column = 0; column < 3; ++column) {
      const Rect cell{fromX[column], fromY[row], fromX[column + 1] - fromX[column], fromY[row + 1] - fromY[row]};
      const Rect into{toX[column], toY[row], toX[column + 1] - toX[column], toY[row + 1] - toY[row]};
      const Rect pixels = cell.intersect(trimmed);
      // Skipping empty cells also keeps the divisions below from a zero width or height.
      if (pixels.empty() || into.empty()) continue;
      const float sx = into.w / cell.w, sy = into.h / cell.h;
      // Only the pixels left after trimming are drawn, at their place in the cell: a cell 10 wide
      // shown 20 wide, with pixels from 3 on, gives a quad 14 wide starting 6 in.
      painter.quad(pen, &texture_->page(),
                   {into.x + (pixels.x - cell.x) * sx, into.y + (pixels.y - cell.y) * sy, pixels.w * sx, pixels.h * sy},
                   {uv.x + (pixels.x - trimmed.x) / trimmed.w * uv.w, uv.y + (pixels.y - trimmed.y) / trimmed.h * uv.h,
                    pixels.w / trimmed.w * uv.w, pixels.h / trimmed.h * uv.h},
                   colour_);
    }
  }
}

Polygon::Polygon(std::vector<Point> points, uint32_t rgb) : points_(std::move(points)), colour_(rgb) {
  steady_ = Steady::Yes;
  if (points_.empty()) return;
  // Starting from the first point, not from zero, keeps the box right for shapes away from the
  // origin.
  Point low = points_[0], high = low;
  for (const Point p : points_) {
    low = {std::min(low.x, p.x), std::min(low.y, p.y)};
    high = {std::max(high.x, p.x), std::max(high.y, p.y)};
  }
  area_ = {low.x, low.y, high.x - low.x, high.y - low.y};
}

void Polygon::draw(Painter& painter, const Pen& pen) const {
  painter.polygon(pen, points_, colour_);
  if (line_ <= 0) return;
  for (size_t i = 0; i < points_.size(); ++i) {
    // The remainder joins the last point to the first.
    const Point a = points_[i], b = points_[(i + 1) % points_.size()], along = b - a;
    const float length = std::hypot(along.x, along.y);
    // Equal neighbours have no direction, and would divide by zero.
    if (length <= 0) continue;
    // Half the line's thickness, square to the edge: line_ 4 on an edge from (0, 0) to (10, 0)
    // gives (0, 2).
    const Point side = Point{-along.y, along.x} * (line_ / 2 / length);
    painter.polygon(pen, std::array{a + side, b + side, b - side, a - side}, lineColour_);
  }
}
