#include "runtime/gpu/Painter.h"

#include "runtime/gpu/Device.h"
#include "runtime/gpu/GlyphAtlas.h"

namespace {
constexpr uint8_t noTexture = 8;

uint32_t alphaOf(float alpha) { return static_cast<uint32_t>(std::clamp(alpha, 0.f, 1.f) * 255 + 0.5f); }

uint32_t premultiplied(uint32_t rgb, float alpha) {
  const uint32_t a = alphaOf(alpha);
  if (rgb == 0xFFFFFF) return a * 0x01010101;
  const auto channel = [&](int shift) { return ((rgb >> shift & 0xFF) * a + 127) / 255; };
  return channel(16) | channel(8) << 8 | channel(0) << 16 | a << 24;
}

std::array<int16_t, 4> eighths(const Rect& box) {
  const auto eighth = [](float units) { return static_cast<int16_t>(std::clamp(units * 8, -32768.f, 32767.f)); };
  return {eighth(box.x), eighth(box.y), eighth(box.right()), eighth(box.bottom())};
}
constexpr std::array<int16_t, 4> everywhere{-32768, -32768, 32767, 32767};

// The pixels it touches, in stage units: what is drawn between them and the window stays sharp.
Rect wholePixels(const Rect& area, Point scale) {
  const float left = std::floor(area.x * scale.x), top = std::floor(area.y * scale.y);
  const float right = std::ceil(area.right() * scale.x), bottom = std::ceil(area.bottom() * scale.y);
  return {left / scale.x, top / scale.y, (right - left) / scale.x, (bottom - top) / scale.y};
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

Painter::Shape& Painter::grow() {
  if (quads_ == capacity_) {
    capacity_ = std::max<uint32_t>(1024, 2 * capacity_);
    auto larger = std::make_unique_for_overwrite<Shape[]>(capacity_);
    std::copy_n(shapes_.get(), quads_, larger.get());
    shapes_ = std::move(larger);
  }
  ++steps_.back().quads;
  return shapes_[quads_++];
}

void Painter::emit(const Pen& pen, Point corner, Point across, Point down, const Rect& uv, uint32_t rgba, uint8_t unit, bool opaque, bool half) {
  grow() = {corner, across, down, uv,
            pen.clip ? eighths(*pen.clip) : everywhere, pen.round ? eighths(*pen.round) : std::array<int16_t, 4>{}, rgba, unit, pen.grey, opaque, half};
}

void Painter::quad(const Pen& pen, TexturePage* page, const Rect& area, const Rect& uv, uint32_t rgb, bool opaque) {
  if (pen.clip && pen.clip->intersect(pen.at.bounds(area)).empty()) return;
  const uint8_t unit = batchFor(page);
  const uint32_t rgba = premultiplied(rgb, pen.alpha);
  const Affine& at = pen.at;
  emit(pen, at * Point{area.x, area.y}, {at.a * area.w, at.b * area.w}, {at.c * area.h, at.d * area.h}, uv, rgba, unit, opaque);
}

void Painter::pieces(const Pen& pen, std::span<const Piece> pieces) {
  for (const Piece& piece : pieces) quad(pen, piece.page, piece.area, piece.uv, piece.rgb);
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
  for (size_t i = 1; i + 1 < convex.size(); ++i) {
    const Point corner = pen.at * convex[0];
    emit(pen, corner, pen.at * convex[i] - corner, pen.at * convex[i + 1] - corner, {}, rgba, unit, false, true);
  }
}

void Painter::particle(const Pen& pen, TexturePage& page, const Rect& area, const Rect& uv, std::array<float, 4> straightRgba) {
  uint32_t rgba = 0;
  straightRgba[3] *= pen.alpha;
  for (int i = 0; i < 4; ++i) rgba |= alphaOf(straightRgba[i]) << (8 * i);
  const Affine& at = pen.at;
  emit(pen, at * Point{area.x, area.y}, {at.a * area.w, at.b * area.w}, {at.c * area.h, at.d * area.h}, uv, rgba, batchFor(&page));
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
  emit({.alpha = pen.alpha, .grey = pen.grey}, {r.x, r.y}, {r.w, 0}, {0, r.h}, {0, 0, 1, 1}, premultiplied(0xFFFFFF, pen.alpha), 0);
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
  device_->upload(shapes_.get(), quads_ * sizeof(Shape));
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
