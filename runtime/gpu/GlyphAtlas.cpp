/*
 * Packs one-channel pictures into shelves on at most five texture pages and remembers by key where
 * each one lies. A new picture goes on a started shelf of about its height, else on one cut from
 * empty space, on a new page, or in place of the shelves unused for longest. Shelves used in the
 * current frame are not replaced, so there may be no room at all. `edition_` changes whenever used
 * spots are dropped.
 */
#include "runtime/gpu/GlyphAtlas.h"

#include "runtime/gpu/Painter.h"

namespace {
constexpr int side = 1024;  // of a page: one is quickly made and mostly enough
constexpr size_t mostPages = 5;
constexpr int border = 1;  // empty pixels around a picture; half of them are drawn, so that no neighbour is ever read

Pixels unwritten() {
  Pixels pixels;
  pixels.width = pixels.height = side;
  pixels.channels = 1;
  return pixels;
}
}  // namespace

void GlyphAtlas::beginFrame(bool complete) {
  complete_ = complete;
  spent_ = {};
  // From here on the shelves of earlier frames may be replaced.
  ++frame_;
}

const GlyphAtlas::Spot* GlyphAtlas::put(uint64_t key, const Picture& picture) {
  const Pixels& from = picture.pixels;
  // Nothing to draw, but the key is remembered and takes no room.
  if (from.empty()) return &(spots_[key] = {});
  Pixels framed(from.width + 2 * border, from.height + 2 * border, 1);
  Shelf* shelf = shelfFor(framed.width, framed.height);
  // Null when the picture is too large or the current frame needs every shelf that could make way.
  if (!shelf) return nullptr;
  for (int y = 0; y < from.height; ++y) {
    std::copy_n(&from.data[y * from.width], from.width, &framed.data[(y + border) * framed.width + border]);
  }
  const int x = std::exchange(shelf->filled, shelf->filled + framed.width);
  shelf->page->write(x, shelf->y, framed);
  // A picture 10 wide is framed to 12 and drawn 11 wide, from the middle of one border pixel to
  // the middle of the other.
  const float width = framed.width - 1.f, height = framed.height - 1.f;
  return &(spots_[key] = {.shelf = shelf,
                          .uv = shelf->page->place({x + 0.5f, shelf->y + 0.5f, width, height}),
                          .area = {picture.left - 0.5f, picture.top - 0.5f, width, height}});
}

GlyphAtlas::Shelf* GlyphAtlas::shelfFor(int width, int height) {
  if (std::max(width, height) > side) return nullptr;
  for (const Page& page : pages_) {
    for (const auto& shelf : page.shelves) {
      // Empty shelves are left to `clearShelf`, which cuts them to size. A height of 20 accepts
      // shelves from 20 to 27, so little is wasted.
      const bool fits = shelf->filled && shelf->filled + width <= shelf->page->width() && shelf->height >= height &&
                        shelf->height <= height + height / 4 + 2;
      if (fits) return shelf->used = frame_, shelf.get();
    }
  }
  // Rounded up to a multiple of 4, as 21 to 24, so that similar heights can share a shelf.
  Shelf* shelf = clearShelf((height + 3) / 4 * 4);
  if (shelf) shelf->used = frame_;
  return shelf;
}

// A shelf of this height where nothing was drawn yet, or else the neighbours that were not drawn from for the longest time.
GlyphAtlas::Shelf* GlyphAtlas::clearShelf(int height) {
  struct {
    Page* page = nullptr;
    size_t first = 0, end = 0;
    uint32_t used = UINT32_MAX;
  } best;
  // Tries from each shelf on the shortest run of neighbours that is high enough. A run counts as
  // used when its latest used shelf was; 0 means that none was.
  for (Page& page : pages_) {
    for (size_t first = 0; first < page.shelves.size(); ++first) {
      int room = 0;
      uint32_t used = 0;
      size_t end = first;
      for (; end < page.shelves.size() && room < height; ++end) {
        room += page.shelves[end]->height;
        used = std::max(used, page.shelves[end]->used);
      }
      if (room >= height && used < best.used) best = {&page, first, end, used};
    }
  }
  // A new page comes before dropping anything. The search starts again, since `pages_` may have
  // moved and `best.page` with it; the new page's empty shelf then ends it.
  if (best.used && pages_.size() < mostPages) return addPage(), clearShelf(height);
  if (best.used >= frame_) return nullptr;

  auto& shelves = best.page->shelves;
  const auto first = shelves.begin() + best.first, end = shelves.begin() + best.end;
  // Two shelves of 24 from y 100, cleared for a height of 40, leave 8.
  const int top = (*first)->y, left = (*(end - 1))->y + (*(end - 1))->height - top - height;
  if (best.used) {
    edition_ = ++lastEdition_;
    std::erase_if(spots_, [&](const auto& spot) {
      return std::any_of(first, end, [&](const auto& shelf) { return shelf.get() == spot.second.shelf; });
    });
  }
  TexturePage* texture = best.page->texture.get();
  auto at = shelves.erase(first, end);
  // The rest goes in first and the new shelf before it. This keeps the list in order of y, on
  // which the search for neighbours depends.
  if (left > 0) at = shelves.insert(at, std::make_unique<Shelf>(Shelf{.page = texture, .y = top + height, .height = left}));
  at = shelves.insert(at, std::make_unique<Shelf>(Shelf{.page = texture, .y = top, .height = height}));
  return at->get();
}

bool GlyphAtlas::full() const { return pages_.size() == mostPages; }

void GlyphAtlas::addPage() {
  // After a lost context the pictures are made anew: nothing is kept twice.
  Page page{.texture = make<TexturePage>(unwritten(), [this] { return forget(), unwritten(); })};
  page.shelves.push_back(std::make_unique<Shelf>(Shelf{.page = page.texture.get(), .height = side}));
  pages_.push_back(std::move(page));
  if (full()) Painter::forgetFrames();
}

// Every page becomes one empty shelf again. The spots must go too, as they point to shelves that
// are destroyed here.
void GlyphAtlas::forget() {
  Painter::forgetFrames();
  edition_ = ++lastEdition_;
  spots_.clear();
  for (Page& page : pages_) {
    page.shelves.clear();
    page.shelves.push_back(std::make_unique<Shelf>(Shelf{.page = page.texture.get(), .height = page.texture->height()}));
  }
}
