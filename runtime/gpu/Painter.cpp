#include "runtime/gpu/Painter.h"

#include "runtime/gpu/Device.h"
#include "runtime/gpu/GlyphAtlas.h"

namespace {
constexpr uint8_t noTexture = 8;

uint32_t premultiplied(uint32_t rgb, float alpha) {
  const uint32_t a = static_cast<uint32_t>(std::clamp(alpha, 0.f, 1.f) * 255 + 0.5f);
  const auto channel = [&](int shift) { return ((rgb >> shift & 0xFF) * a + 127) / 255; };
  return channel(16) | channel(8) << 8 | channel(0) << 16 | a << 24;
}

// The pixels it touches, in stage units: what is drawn between them and the window stays sharp.
Rect wholePixels(const Rect& area, Point scale) {
  const float left = std::floor(area.x * scale.x), top = std::floor(area.y * scale.y);
  const float right = std::ceil(area.right() * scale.x), bottom = std::ceil(area.bottom() * scale.y);
  return {left / scale.x, top / scale.y, (right - left) / scale.x, (bottom - top) / scale.y};
}

// What is left of a convex shape on the inner side of one edge; `distance` is positive inside.
template <class Corner, class Distance>
size_t cutBy(std::span<const Corner> shape, Corner* out, Distance distance) {
  size_t count = 0;
  for (size_t i = 0; i < shape.size(); ++i) {
    const Corner &from = shape[i], &to = shape[(i + 1) % shape.size()];
    const float a = distance(from.at), b = distance(to.at);
    if (a >= 0) out[count++] = from;
    if ((a < 0) != (b < 0)) {
      const float t = a / (a - b);
      out[count++] = {from.at + (to.at - from.at) * t, from.uv + (to.uv - from.uv) * t};
    }
  }
  return count;
}
}  // namespace

const Blend Blend::normal{GL_ONE, GL_ONE_MINUS_SRC_ALPHA};

Painter::Painter() : device_(std::make_unique<Device>()), glyphs_(std::make_unique<GlyphAtlas>()) {}
Painter::~Painter() = default;

void Painter::forgetContext() {
  device_->abandon();
  device_ = std::make_unique<Device>();
}

void Painter::begin(Point stage, Point pixels, bool complete) {
  stage_ = stage;
  pixels_ = pixels;
  scale_ = {pixels.x / stage.x, pixels.y / stage.y};
  quads_ = 0;
  steps_.clear();
  blend_ = Blend::normal;
  glyphs_->beginFrame(complete);
}

// The one place that decides whether a quad joins the batch before it.
uint8_t Painter::batchFor(TexturePage* page) {
  const bool joins = !steps_.empty() && steps_.back().kind == Step::Draw && steps_.back().blend == blend_;
  if (joins && (!page || page->batch_ == batch_)) return page ? page->unit_ : noTexture;
  if (!joins || steps_.back().textures == steps_.back().pages.size()) {
    steps_.push_back({.first = quads_, .blend = blend_});
    ++batch_;
  }
  if (!page) return noTexture;
  Step& step = steps_.back();
  page->batch_ = batch_;
  page->unit_ = step.textures;
  step.pages[step.textures] = page;
  return step.textures++;
}

Painter::Vertex* Painter::grow(int quads) {
  if (quads_ + quads > capacity_) {
    const uint32_t capacity = std::max<uint32_t>(1024, 2 * (quads_ + quads));
    auto larger = std::make_unique_for_overwrite<Vertex[]>(capacity * 4);
    std::copy_n(vertices_.get(), quads_ * 4, larger.get());
    vertices_ = std::move(larger);
    capacity_ = capacity;
  }
  Vertex* vertex = &vertices_[quads_ * 4];
  quads_ += quads;
  steps_.back().quads += quads;
  return vertex;
}

void Painter::emit(const Pen& pen, const std::array<Corner, 4>& corners, uint32_t rgba, uint8_t unit, bool opaque) {
  Vertex* vertex = grow(1);
  for (const Corner& corner : corners) {
    const Point mask = pen.round ? *pen.round * corner.at : Point{};
    *vertex++ = {corner.at.x, corner.at.y, corner.uv.x, corner.uv.y, mask.x, mask.y, rgba, unit, pen.grey, opaque, 0};
  }
}

void Painter::emitFan(const Pen& pen, std::span<const Corner> fan, uint32_t rgba, uint8_t unit, bool opaque) {
  for (size_t i = 1; i + 1 < fan.size(); i += 2) {
    emit(pen, {fan[0], fan[i], fan[i + 1], fan[std::min(i + 2, fan.size() - 1)]}, rgba, unit, opaque);
  }
}

void Painter::emitClipped(const Pen& pen, const std::array<Corner, 4>& corners, uint32_t rgba, uint8_t unit, bool opaque) {
  const Rect clip = *pen.clip;
  std::array<Corner, 8> a, b;
  size_t count = cutBy(std::span<const Corner>(corners), a.data(), [&](Point p) { return p.x - clip.x; });
  count = cutBy(std::span<const Corner>(a.data(), count), b.data(), [&](Point p) { return clip.right() - p.x; });
  count = cutBy(std::span<const Corner>(b.data(), count), a.data(), [&](Point p) { return p.y - clip.y; });
  count = cutBy(std::span<const Corner>(a.data(), count), b.data(), [&](Point p) { return clip.bottom() - p.y; });
  emitFan(pen, {b.data(), count}, rgba, unit, opaque);
}

void Painter::quad(const Pen& pen, TexturePage* page, const Rect& area, const Rect& uv, uint32_t rgb, bool opaque) {
  const uint32_t rgba = premultiplied(rgb, pen.alpha);
  const Affine& at = pen.at;
  const Point corner = at * Point{area.x, area.y};
  const Point across{at.a * area.w, at.b * area.w}, down{at.c * area.h, at.d * area.h};
  const std::array<Corner, 4> corners{{{corner, {uv.x, uv.y}},
                                       {corner + across, {uv.right(), uv.y}},
                                       {corner + across + down, {uv.right(), uv.bottom()}},
                                       {corner + down, {uv.x, uv.bottom()}}}};
  if (pen.clip) {
    const Rect box = at.bounds(area);
    if (pen.clip->intersect(box).empty()) return;
    if (!pen.clip->contains(box)) return emitClipped(pen, corners, rgba, batchFor(page), opaque);
  }
  emit(pen, corners, rgba, batchFor(page), opaque);
}

void Painter::pieces(const Pen& pen, std::span<const Piece> pieces) {
  const Affine& at = pen.at;
  const bool plain = at.straight() && !pen.round;
  const Piece* before = nullptr;  // most share its colour and page
  uint32_t rgba = 0;
  uint8_t unit = noTexture;
  for (const Piece& piece : pieces) {
    const float left = at.a * piece.area.x + at.tx, right = left + at.a * piece.area.w;
    const float top = at.d * piece.area.y + at.ty, bottom = top + at.d * piece.area.h;
    if (!plain || (pen.clip && !pen.clip->contains(Rect{std::min(left, right), std::min(top, bottom), std::abs(right - left), std::abs(bottom - top)}))) {
      quad(pen, piece.page, piece.area, piece.uv, piece.rgb);
      before = nullptr;
      continue;
    }
    if (!before || before->rgb != piece.rgb) rgba = premultiplied(piece.rgb, pen.alpha);
    if (!before || before->page != piece.page) unit = batchFor(piece.page);
    before = &piece;
    const Rect& uv = piece.uv;
    Vertex* vertex = grow(1);
    vertex[0] = {left, top, uv.x, uv.y, 0, 0, rgba, unit, pen.grey, 0, 0};
    vertex[1] = {right, top, uv.right(), uv.y, 0, 0, rgba, unit, pen.grey, 0, 0};
    vertex[2] = {right, bottom, uv.right(), uv.bottom(), 0, 0, rgba, unit, pen.grey, 0, 0};
    vertex[3] = {left, bottom, uv.x, uv.bottom(), 0, 0, rgba, unit, pen.grey, 0, 0};
  }
}

void Painter::picture(const Pen& pen, const Texture& texture, uint32_t rgb, bool opaque) {
  quad(pen, &texture.page(), texture.trimmed(), texture.uv(), rgb, opaque);
}

void Painter::picture(const Pen& pen, const Texture& texture, const Rect& into, uint32_t rgb, bool opaque) {
  const Rect& trimmed = texture.trimmed();
  const float sx = into.w / texture.width(), sy = into.h / texture.height();
  quad(pen, &texture.page(), {into.x + trimmed.x * sx, into.y + trimmed.y * sy, trimmed.w * sx, trimmed.h * sy}, texture.uv(), rgb, opaque);
}

void Painter::polygon(const Pen& pen, std::span<const Point> convex, uint32_t rgb) {
  const uint32_t rgba = premultiplied(rgb, pen.alpha);
  const uint8_t unit = batchFor(nullptr);
  for (size_t i = 1; i + 1 < convex.size(); i += 2) {
    const auto corner = [&](size_t index) { return Corner{pen.at * convex[std::min(index, convex.size() - 1)], {}}; };
    const std::array<Corner, 4> corners{corner(0), corner(i), corner(i + 1), corner(i + 2)};
    pen.clip ? emitClipped(pen, corners, rgba, unit, false) : emit(pen, corners, rgba, unit, false);
  }
}

void Painter::particle(const Pen& pen, TexturePage& page, const Rect& area, const Rect& uv, std::array<float, 4> straightRgba) {
  uint32_t rgba = 0;
  straightRgba[3] *= pen.alpha;
  for (int i = 0; i < 4; ++i) rgba |= static_cast<uint32_t>(std::clamp(straightRgba[i], 0.f, 1.f) * 255 + 0.5f) << (8 * i);
  const Affine& at = pen.at;
  const auto corner = [&](float x, float y, float u, float v) { return Corner{at * Point{x, y}, {u, v}}; };
  const std::array<Corner, 4> corners{corner(area.x, area.y, uv.x, uv.y), corner(area.right(), area.y, uv.right(), uv.y),
                                      corner(area.right(), area.bottom(), uv.right(), uv.bottom()), corner(area.x, area.bottom(), uv.x, uv.bottom())};
  const uint8_t unit = batchFor(&page);
  pen.clip ? emitClipped(pen, corners, rgba, unit, false) : emit(pen, corners, rgba, unit, false);
}

bool Painter::beginLayer(const Rect& area, const Filter& filter) {
  const Rect spread = area.grown(2 * filter.radius + std::max(std::abs(filter.dx), std::abs(filter.dy)) + 1);
  const Rect visible = wholePixels(spread.intersect(Rect{0, 0, stage_.x, stage_.y}.grown(2 * filter.radius)), scale_);
  if (visible.empty()) return false;
  steps_.push_back({.kind = Step::BeginLayer, .area = visible, .filter = filter});
  open_.push_back(steps_.size() - 1);
  return true;
}

void Painter::endLayer(const Pen& pen) {
  const Step begin = steps_[open_.back()];
  open_.pop_back();
  steps_.push_back({.kind = Step::EndLayer, .first = quads_, .blend = blend_, .area = begin.area, .filter = begin.filter});
  const Rect& r = begin.area;
  emit({.alpha = pen.alpha, .grey = pen.grey}, {{{{r.x, r.y}, {0, 0}}, {{r.right(), r.y}, {1, 0}}, {{r.right(), r.bottom()}, {1, 1}}, {{r.x, r.bottom()}, {0, 1}}}},
       premultiplied(0xFFFFFF, pen.alpha), 0, false);
}

void Painter::end() {
  device_->toWindow(stage_, pixels_);
  run();
}

Pixels Painter::endAsPicture() {
  device_->toPicture(stage_, scale_);
  run();
  return device_->takePicture();
}

void Painter::run() {
  last_ = {.quads = static_cast<int>(quads_)};
  device_->upload(vertices_.get(), quads_ * 4 * sizeof(Vertex), capacity_);
  for (const Step& step : steps_) {
    switch (step.kind) {
      case Step::Draw:
        for (int i = 0; i < step.textures; ++i) device_->bind(i, step.pages[i]->id_);
        device_->draw(step.first, step.quads, step.blend);
        last_.drawCalls += step.quads > 0;
        break;
      case Step::BeginLayer: device_->beginLayer(step.area, scale_); break;
      case Step::EndLayer: last_.drawCalls += device_->endLayer(step.first, step.filter, scale_); break;
    }
  }
}
