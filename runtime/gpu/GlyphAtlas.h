#pragma once
#include <chrono>
#include <memory>
#include <unordered_map>
#include <vector>

#include "runtime/gpu/Texture.h"

// Small coverage pictures, made when they are first asked for and packed into a page or two. When those are full, what was not
// drawn for the longest time makes room; what this frame draws stays where it is.
class GlyphAtlas {
 public:
  struct Shelf {
    TexturePage* page = nullptr;
    int y = 0, height = 0, filled = 0;
    uint32_t used = 0;  // the frame that drew from it last
  };
  struct Spot {
    Shelf* shelf = nullptr;  // null: the picture is empty
    Rect uv;
    Rect area;  // in pixels, from where it is put
  };
  struct Picture {
    Pixels pixels;
    int left = 0, top = 0;
  };

  // A new frame has a little time for new pictures; a complete one takes as long as it needs.
  void beginFrame(bool complete);
  bool complete() const { return complete_; }
  uint32_t frame() const { return frame_; }
  bool full() const;  // pictures make room for others: every text must be drawn anew, to say what it shows
  uint32_t edition() const { return edition_; }  // another one: spots got before may hold something else now

  // Null when this frame's time is up: ask again in the next.
  template <class Make>
  const Spot* get(uint64_t key, Make make) {
    if (const auto found = spots_.find(key); found != spots_.end()) return &found->second;
    if (!complete_ && spent_ >= mostTime) return nullptr;
    const auto start = std::chrono::steady_clock::now();
    const Spot* spot = put(key, make());
    spent_ += std::chrono::steady_clock::now() - start;
    return spot;
  }

  size_t count() const { return spots_.size(); }

  Point usualScale;  // at which texts stood still last

 private:
  struct Page {
    Ref<TexturePage> texture;
    std::vector<std::unique_ptr<Shelf>> shelves;  // from the top down, without gaps
  };
  const Spot* put(uint64_t key, const Picture& picture);
  Shelf* shelfFor(int width, int height);
  Shelf* clearShelf(int height);
  void addPage();
  void forget();

  static constexpr std::chrono::microseconds mostTime{1500};  // the last picture begun may take a little longer

  std::vector<Page> pages_;
  std::unordered_map<uint64_t, Spot> spots_;
  std::chrono::steady_clock::duration spent_{};
  static inline uint32_t lastEdition_ = 0;  // of any atlas: a text may outlive the one it was drawn from
  uint32_t frame_ = 1, edition_ = ++lastEdition_;
  bool complete_ = false;
};
