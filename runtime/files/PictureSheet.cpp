/*
 * Packs small pictures into shared pages, row by row, and gives back the page and the corner where
 * each one lies. The open sheet holds its page weakly, so only the spots handed out keep it alive.
 * Its list of entries is shared with the page's restoring function, which thereby also draws
 * pictures placed after the page was made.
 */
#include "runtime/files/PictureSheet.h"

#include "runtime/files/Picture.h"

namespace {
constexpr int sheetWidth = 1024, sheetHeight = 512, largest = 128;

struct Entry {
  std::string file;
  int x, y, width, height;
};

// In rows from the top; the open sheet is the one that still has room.
struct Sheet {
  WeakRef<TexturePage> page;
  std::shared_ptr<std::vector<Entry>> entries;
  int x = 0, y = 0, rowHeight = 0;
};

Pixels drawn(const std::vector<Entry>& entries) {
  Pixels sheet(sheetWidth, sheetHeight);
  for (const Entry& entry : entries) {
    const Pixels part = Picture::readAgain(entry.file, entry.width, entry.height);
    for (int y = 0; y < part.height; ++y) {
      std::copy_n(&part.data[4 * static_cast<size_t>(y) * part.width], 4 * part.width,
                  &sheet.data[4 * (static_cast<size_t>(entry.y + y) * sheetWidth + entry.x)]);
    }
  }
  return sheet;
}

Ref<TexturePage> begin(Sheet& sheet) {
  const auto entries = std::make_shared<std::vector<Entry>>();
  auto page = make<TexturePage>(Pixels(sheetWidth, sheetHeight), [entries] { return drawn(*entries); });
  sheet = {.page = page, .entries = entries};
  return page;
}
}  // namespace

PictureSheet::Spot PictureSheet::place(const Pixels& pixels, const std::string& file) {
  static auto& sheet = *new Sheet;
  if (pixels.width > largest || pixels.height > largest) return {Picture::page(pixels, file), {}};
  // At x 1000 a picture 100 wide would end at 1100, so a new row starts below the tallest of this
  // one.
  if (sheet.x + pixels.width > sheetWidth) sheet.x = 0, sheet.y += std::exchange(sheet.rowHeight, 0);
  Ref<TexturePage> page = sheet.page.lock();
  // Starting a sheet also sets x, y and the row's height back to 0, which the entry below relies
  // on.
  if (!page || sheet.y + pixels.height > sheetHeight) page = begin(sheet);
  const Entry entry{file, sheet.x, sheet.y, pixels.width, pixels.height};
  sheet.entries->push_back(entry);
  sheet.x += entry.width;
  sheet.rowHeight = std::max(sheet.rowHeight, entry.height);
  page->write(entry.x, entry.y, pixels);
  return {page, {static_cast<float>(entry.x), static_cast<float>(entry.y)}};
}
