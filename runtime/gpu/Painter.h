#pragma once
#include <array>
#include <memory>
#include <span>
#include <vector>

#include "runtime/core/Geometry.h"
#include "runtime/gpu/Filter.h"
#include "runtime/gpu/Texture.h"

class GlyphAtlas;

// Where and how a subtree is drawn. A child's pen is its parent's, moved and faded.
struct Pen {
  Affine at;
  float alpha = 1;
  uint8_t grey = 0;             // 255 takes all colour out
  const Rect* clip = nullptr;   // in stage units
  const Rect* round = nullptr;  // an ellipse in this box, in stage units: what lies outside is not drawn

  bool masked() const { return clip || round; }
  bool looksLike(const Pen& pen) const {  // without masks, what both draw differs by its place only
    return at.a == pen.at.a && at.b == pen.at.b && at.c == pen.at.c && at.d == pen.at.d && alpha == pen.alpha && grey == pen.grey;
  }
};

struct Blend {
  unsigned source, target;  // GL factors
  friend constexpr bool operator==(Blend, Blend) = default;
  static const Blend normal;
};

// Collects a frame as quads in painter's order and draws it in as few calls as it can. Which layer of the pictures it shows,
// colour, grey, clip and round mask are all told on the vertices; what else ends a batch is decided in `batchFor`.
class Painter {
 public:
  Painter();
  ~Painter();

  // A frame of `stage` units shown on `pixels` of the window. A complete one has all its glyphs, however long they take.
  void begin(Point stage, Point pixels, bool complete = false);
  void end(Point corner = {});                 // of what it shows, in pixels of the window
  Pixels endAsPicture();                       // instead of to the window, with a clear ground
  Point pixelScale() const { return scale_; }  // device pixels in a stage unit
  Point onPixel(Point at) const { return {std::round(at.x * scale_.x) / scale_.x, std::round(at.y * scale_.y) / scale_.y}; }
  Rect seen(const Pen& pen) const {  // all that can be seen of what it draws, in stage units
    const Rect stage{0, 0, stage_.x, stage_.y};
    return pen.clip ? stage.intersect(*pen.clip) : stage;
  }
  GlyphAtlas& glyphs() const { return *glyphs_; }

  void picture(const Pen& pen, const Texture& texture, uint32_t rgb = 0xFFFFFF, bool opaque = false);
  void picture(const Pen& pen, const Texture& texture, const Rect& into, uint32_t rgb = 0xFFFFFF, bool opaque = false);
  void quad(const Pen& pen, TexturePage* page, const Rect& area, const Rect& uv, uint32_t rgb, bool opaque = false);
  struct Piece {
    TexturePage* page;
    Rect area, uv;
    uint32_t rgb;
  };
  void pieces(const Pen& pen, std::span<const Piece> pieces);  // many small quads at once: a text
  void fill(const Pen& pen, const Rect& area, uint32_t rgb) { quad(pen, nullptr, area, {}, rgb); }
  void polygon(const Pen& pen, std::span<const Point> convex, uint32_t rgb);
  void particle(const Pen& pen, TexturePage& page, const Rect& area, const Rect& uv, std::array<float, 4> straightRgba);

  void blend(Blend blend);

  // The quads of the frame before are still there. An object that would draw the same ones in the same turn keeps them; if it has
  // moved, they get new corners.
  struct Trace {
    const TextureArray* pictures = nullptr;
    uint32_t first = UINT32_MAX, end : 31 = 0, onPixels : 1 = false;
  };
  uint32_t quads() const { return quads_; }
  Trace since(uint32_t quad, Point at, bool onPixels);  // of an object there; true: it moves by whole pixels
  bool keep(const Trace& trace) {                       // false: it must be drawn anew
    if (trace.first != quads_ || !joins_ || trace.pictures != pictures_) return false;
    quads_ = trace.end;
    return true;
  }
  void move(const Trace& trace, Point at) {
    if (trace.onPixels) at = onPixel(at);
    for (uint32_t i = trace.first; i < trace.end; ++i) shapes_[i].corner = at + offsets_[i];
  }
  struct Sight {  // of a group
    Pen pen;
    uint32_t frame = 0;
  };
  Sight sight(const Pen& pen) const { return {pen, frame_}; }
  bool stillLooks(const Sight& last, const Pen& pen) const { return last.frame == frameBefore_ && pen.looksLike(last.pen); }
  static void forgetFrames() { forgotten_ = frames_; }  // what hasn't changed may look different from now on

  // What is drawn between the two goes through the filter as one picture. False: nothing to see, skip both.
  bool beginLayer(const Rect& area, const Filter& filter);
  void endLayer(const Pen& pen);

  struct Stats {
    int drawCalls = 0, quads = 0;
  };
  const Stats& stats() const { return last_; }
  void forgetContext();  // the old context is gone with all it held

 private:
  // A parallelogram, or the upper left half of one. The GPU makes its corners, so a quad is 64 bytes.
  struct alignas(64) Shape {
    Point corner, across, down;
    Rect uv;
    std::array<int16_t, 4> clip, round;  // in eighths of a stage unit; an ellipse without width is none
    uint32_t rgba;
    uint8_t layer, grey, look, half;
  };
  struct Step {
    enum Kind : uint8_t { Draw, BeginLayer, EndLayer } kind = Draw;
    uint32_t first = 0;  // of its quads: they end where the next step's begin
    const TextureArray* pictures = nullptr;
    Blend blend{};
    Rect area{};
    Filter filter{};
  };

  static constexpr uint8_t noTexture = 255;
  enum Look : uint8_t { usual, opaqueLook = 1, coverage = 2 };

  void run();
  void start(const Step& step);
  uint8_t batchFor(TexturePage* page) {
    if (!joins_ || (page && page->array_.get() != pictures_)) newBatchFor(page);
    return page ? static_cast<uint8_t>(page->spot_.layer) : noTexture;
  }
  [[gnu::noinline]] void newBatchFor(const TexturePage* page);
  [[gnu::noinline]] void grow();
  [[gnu::noinline]] static void mask(Shape& shape, const Pen& pen);
  void add(const Pen& pen, TexturePage* page, const Rect& area, const Rect& uv, uint32_t rgba, bool opaque = false);
  void emit(const Pen& pen, Point corner, Point across, Point down, const Rect& uv, uint32_t rgba, uint8_t layer,
            uint8_t look = usual, bool half = false);

  std::unique_ptr<Shape[]> shapes_;
  std::unique_ptr<Point[]> offsets_;  // of the corners from the object's place, for those with a trace
  uint32_t quads_ = 0, capacity_ = 0;
  static inline uint32_t frames_ = 0, forgotten_ = 0;  // of all painters
  uint32_t frame_ = ++frames_, frameBefore_ = 0;
  std::vector<Step> steps_;
  std::vector<size_t> open_;                // layers begun and not yet ended
  const TextureArray* pictures_ = nullptr;  // of the last batch; null while it has none
  bool joins_ = false;                      // the next quad may join the last batch
  Blend blend_ = Blend::normal;
  Point stage_, pixels_, scale_{1, 1};
  Stats last_;

  std::unique_ptr<class Device> device_;
  std::unique_ptr<GlyphAtlas> glyphs_;
};
