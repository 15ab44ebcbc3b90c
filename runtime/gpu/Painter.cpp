/*
 * Gathers a frame as quads and steps, and hands both to the device when the frame ends. `begin`
 * resets the lists; the drawing methods then settle the batch through `batchFor` and append with
 * `emit`. Layers are steps among the others, paired through the stack `open_`. `end` or
 * `endAsPicture` chooses the target, and `run` uploads all quads at once and goes through the
 * steps in order.
 */
#include "runtime/gpu/Painter.h"

#include "runtime/gpu/Device.h"
#include "runtime/gpu/GlyphAtlas.h"

namespace {
uint32_t alphaOf(float alpha) { return static_cast<uint32_t>(std::clamp(alpha, 0.f, 1.f) * 255 + 0.5f); }

// From the lowest byte up: red, green, blue, alpha. 0xFF8000 at alpha 128 gives 128, 64, 0, 128,
// that is 0x80004080.
uint32_t premultiplied(uint32_t rgb, uint32_t a) {
  if (rgb == 0xFFFFFF) return a * 0x01010101;
  const auto channel = [&](int shift) { return ((rgb >> shift & 0xFF) * a + 127) / 255; };
  return channel(16) | channel(8) << 8 | channel(0) << 16 | a << 24;
}

// Clamped before the cast, which has no defined result beyond int16: 10.5 units become 84, 5000
// become 32767.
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
  const Point scale{pixels.x / stage.x, pixels.y / stage.y};
  const bool sameScale = std::exchange(scale_, scale) == scale;
  // Frames count from 1, so after a new scale or `forgetFrames` the 0 matches no sight taken in a
  // frame. It needs the old `frame_`, before the next line replaces it.
  frameBefore_ = sameScale && frame_ > forgotten_ ? frame_ : 0;
  frame_ = ++frames_;
  // Only the count goes back; shapes and offsets stay for `keep`. As the count never falls within
  // a frame, what lies from it onwards hasn't been overwritten yet.
  quads_ = 0;
  steps_.clear();
  joins_ = false;
  blend_ = Blend::normal;
  glyphs_->beginFrame(complete);
}

void Painter::start(const Step& step) {
  steps_.push_back(step);
  steps_.back().first = quads_;
  // The begin or end of a layer takes no further quads: the next one drawn opens a batch.
  joins_ = step.kind == Step::Draw;
}

void Painter::blend(Blend blend) {
  blend_ = blend;
  joins_ = !steps_.empty() && steps_.back().kind == Step::Draw && steps_.back().blend == blend;
}

// A batch without pictures takes those of the next quad; another texture, for a very large one, begins a new batch.
void Painter::newBatchFor(const TexturePage* page) {
  // A batch of plain fills has null pictures and goes on: fill, picture, fill stay one step.
  if (!joins_ || pictures_) start({.blend = blend_});
  steps_.back().pictures = pictures_ = page ? page->array_.get() : nullptr;
}

Painter::Trace Painter::since(uint32_t quad, Point at, bool onPixels) {
  // If a step began after the object's first quad, its quads alone wouldn't bring that step back.
  // The empty trace starts at UINT32_MAX, so `keep` refuses it.
  if (steps_.empty() || steps_.back().first > quad) return {};
  if (onPixels) at = onPixel(at);
  for (uint32_t i = quad; i < quads_; ++i) offsets_[i] = shapes_[i].corner - at;
  return {pictures_, quad, quads_, onPixels};
}

// Called when the count has reached the capacity, so copying `quads_` entries loses nothing of the
// frame before.
void Painter::grow() {
  capacity_ = std::max<uint32_t>(1024, 2 * capacity_);
  const auto enlarge = [&]<class T>(std::unique_ptr<T[]>& list) {
    auto larger = std::make_unique_for_overwrite<T[]>(capacity_);
    std::copy_n(list.get(), quads_, larger.get());
    list = std::move(larger);
  };
  enlarge(shapes_);
  enlarge(offsets_);
}

inline void Painter::emit(const Pen& pen, Point corner, Point across, Point down, const Rect& uv, uint32_t rgba, uint8_t layer,
                          uint8_t look, bool half) {
  if (quads_ == capacity_) grow();
  Shape& shape = shapes_[quads_++];
  shape = {corner, across, down, uv, everywhere, {}, rgba, layer, pen.grey, look, half};
  if (pen.masked()) mask(shape, pen);
}

void Painter::mask(Shape& shape, const Pen& pen) {
  if (pen.clip) shape.clip = eighths(*pen.clip);
  if (pen.round) shape.round = eighths(*pen.round);
}

inline void Painter::add(const Pen& pen, TexturePage* page, const Rect& area, const Rect& uv, uint32_t rgba, bool opaque) {
  // Left out before `batchFor`, so that a quad outside the clip can't end a batch.
  if (pen.clip && pen.clip->intersect(pen.at.bounds(area)).empty()) return;
  const uint8_t layer = batchFor(page);
  const Affine& at = pen.at;
  const auto look = static_cast<uint8_t>((opaque ? opaqueLook : usual) | (page && page->channels_ == 1 ? coverage : usual));
  emit(pen, at * Point{area.x, area.y}, {at.a * area.w, at.b * area.w}, {at.c * area.h, at.d * area.h}, uv, rgba, layer, look);
}

void Painter::quad(const Pen& pen, TexturePage* page, const Rect& area, const Rect& uv, uint32_t rgb, bool opaque) {
  add(pen, page, area, uv, premultiplied(rgb, alphaOf(pen.alpha)), opaque);
}

void Painter::pieces(const Pen& pen, std::span<const Piece> pieces) {
  const uint32_t alpha = alphaOf(pen.alpha);
  for (const Piece& piece : pieces) add(pen, piece.page, piece.area, piece.uv, premultiplied(piece.rgb, alpha));
}

void Painter::picture(const Pen& pen, const Texture& texture, uint32_t rgb, bool opaque) {
  quad(pen, &texture.page(), texture.trimmed(), texture.uv(), rgb, opaque);
}

void Painter::picture(const Pen& pen, const Texture& texture, const Rect& into, uint32_t rgb, bool opaque) {
  const Rect& trimmed = texture.trimmed();
  // A texture 100 wide with pixels from 10 to 90, put into 50 at x 200, covers 205 to 245.
  const float sx = into.w / texture.width(), sy = into.h / texture.height();
  quad(pen, &texture.page(), {into.x + trimmed.x * sx, into.y + trimmed.y * sy, trimmed.w * sx, trimmed.h * sy}, texture.uv(),
       rgb, opaque);
}

void Painter::polygon(const Pen& pen, std::span<const Point> convex, uint32_t rgb) {
  const uint32_t rgba = premultiplied(rgb, alphaOf(pen.alpha));
  const uint8_t layer = batchFor(nullptr);
  // A fan of half quads around the first corner: five corners give three, fewer than three give
  // none.
  for (size_t i = 1; i + 1 < convex.size(); ++i) {
    const Point corner = pen.at * convex[0];
    emit(pen, corner, pen.at * convex[i] - corner, pen.at * convex[i + 1] - corner, {}, rgba, layer, usual, true);
  }
}

void Painter::particle(const Pen& pen, TexturePage& page, const Rect& area, const Rect& uv, std::array<float, 4> straightRgba) {
  uint32_t rgba = 0;
  // The pen fades only the fourth value; unlike in `premultiplied`, the colours are packed without
  // being multiplied by alpha.
  straightRgba[3] *= pen.alpha;
  for (int i = 0; i < 4; ++i) rgba |= alphaOf(straightRgba[i]) << (8 * i);
  const Affine& at = pen.at;
  emit(pen, at * Point{area.x, area.y}, {at.a * area.w, at.b * area.w}, {at.c * area.h, at.d * area.h}, uv, rgba,
       batchFor(&page));
}

bool Painter::beginLayer(const Rect& area, const Filter& filter) {
  // Radius 4 with an offset of 3, -2 adds 12 units on each side. The stage is grown as well, since
  // what lies just outside may blur into view.
  const Rect spread = area.grown(2 * filter.radius + std::max(std::abs(filter.dx), std::abs(filter.dy)) + 1);
  const Rect visible = wholePixels(spread.intersect(Rect{0, 0, stage_.x, stage_.y}.grown(2 * filter.radius)), scale_);
  if (visible.empty()) return false;
  start({.kind = Step::BeginLayer, .area = visible, .filter = filter});
  open_.push_back(steps_.size() - 1);
  return true;
}

void Painter::endLayer(const Pen& pen) {
  // A copy, because `start` appends to `steps_` and may move its elements.
  const Step begin = steps_[open_.back()];
  open_.pop_back();
  start({.kind = Step::EndLayer, .blend = blend_, .area = begin.area, .filter = begin.filter});
  const Rect& r = begin.area;
  // Comes after `start`, so this quad belongs to the EndLayer step, where `run` passes it on as
  // `step.first`.
  emit({.alpha = pen.alpha, .grey = pen.grey}, {r.x, r.y}, {r.w, 0}, {0, r.h}, {0, 0, 1, 1},
       premultiplied(0xFFFFFF, alphaOf(pen.alpha)), 0);
}

void Painter::end(Point corner) {
  device_->toWindow(stage_, {corner.x, corner.y, pixels_.x, pixels_.y});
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
  for (size_t i = 0; i < steps_.size(); ++i) {
    const Step& step = steps_[i];
    // Steps that begin at 0, 10 and 10, with 12 quads in all, have 10, 0 and 2.
    const uint32_t quads = (i + 1 < steps_.size() ? steps_[i + 1].first : quads_) - step.first;
    switch (step.kind) {
      case Step::Draw:
        if (step.pictures) device_->show(*step.pictures);
        device_->draw(step.first, quads, step.blend);
        last_.drawCalls += quads > 0;
        break;
      case Step::BeginLayer: device_->beginLayer(step.area, scale_); break;
      case Step::EndLayer: last_.drawCalls += device_->endLayer(step.first, step.filter, scale_); break;
    }
  }
}
