/*
 * Packs drawings into texture pages and writes them as PNG data, with an XML description beside
 * each page. writeAtlas sends single pictures straight to writePng; the rest it sorts by height
 * and hands to pack, which tries shelve at several widths. writePage then copies the chosen
 * pictures into one sheet and describes them, and the loop goes on with what is left. Pictures and
 * cells are matched by index alone, so the sorted order must stay untouched until the last page is
 * written.
 */
#include "sample/Atlas.h"

#include <zlib.h>

#include <algorithm>
#include <cstring>
#include <fstream>
#include <stdexcept>

#include "sample/Pages.h"

namespace {
constexpr int limit = 2032;  // what is larger doesn't fit the layers that the client draws from
constexpr int rim = 4;       // each picture's edge goes on this far, so that smaller versions of the texture don't mix neighbours

struct Cell {
  int x, y;
};

// Shelves from the tallest picture to the lowest, until one doesn't fit.
struct Page {
  // cells[i] is the place of picture i without its rim. There may be fewer cells than pictures:
  // they then cover the first ones, without gaps.
  int width = 0, height = 0;
  std::vector<Cell> cells;
};
Page shelve(std::span<const Drawn> pictures, int width) {
  Page page{width};
  int x = 0, y = 0, shelf = 0;
  for (const Drawn& p : pictures) {
    // Room for the rim on both sides, rounded up to a multiple of 4: a picture 21 wide needs 21 +
    // 8 = 29 and takes 32.
    const int w = (p.canvas.width() + 2 * rim + 3) & ~3, h = (p.canvas.height() + 2 * rim + 3) & ~3;
    if (x + w > width) x = 0, y += shelf, shelf = 0;
    // Stops at the first misfit instead of trying smaller pictures, since callers take the cells
    // as a prefix of the list.
    if (w > width || y + h > limit) break;
    page.cells.push_back({x + rim, y + rim});
    x += w, shelf = std::max(shelf, h);
    page.height = y + shelf;
  }
  return page;
}

// The smallest page that holds them all, or a whole one with as many as fit.
Page pack(std::span<const Drawn> pictures) {
  Page best = shelve(pictures, limit);
  for (int width = 64; width < limit; width += 64) {
    Page page = shelve(pictures, width);
    // A narrower page counts only if it holds everything; a partial one would look small merely
    // because pictures are absent.
    if (page.cells.size() == pictures.size() && page.width * page.height < best.width * best.height) best = std::move(page);
  }
  return best;
}

void copy(Canvas& sheet, const Canvas& picture, Cell at) {
  const int w = picture.width(), h = picture.height();
  // Rows outside the picture repeat its nearest row: with h = 10, rows -4 to -1 copy row 0 and
  // rows 10 to 13 copy row 9. The picture needs at least one pixel each way.
  for (int y = -rim; y < h + rim; ++y) {
    const uint32_t* from = picture.row(std::clamp(y, 0, h - 1));
    uint32_t* to = sheet.row(at.y + y) + at.x;
    std::memcpy(to, from, static_cast<size_t>(w) * 4);
    std::fill(to - rim, to, from[0]);
    std::fill(to + w, to + w + rim, from[w - 1]);
  }
}

// Highest byte first, the order PNG demands for its numbers.
void append(std::vector<uint8_t>& out, uint32_t v) {
  for (int shift = 24; shift >= 0; shift -= 8) out.push_back(static_cast<uint8_t>(v >> shift));
}

// The length counts the data alone, while the checksum covers the four letters of kind as well,
// hence start is taken after the length.
void chunk(std::vector<uint8_t>& out, const char* kind, const std::vector<uint8_t>& data) {
  append(out, static_cast<uint32_t>(data.size()));
  const size_t start = out.size();
  out.insert(out.end(), kind, kind + 4);
  out.insert(out.end(), data.begin(), data.end());
  append(out, static_cast<uint32_t>(crc32(0, out.data() + start, static_cast<uInt>(out.size() - start))));
}

// Straight alpha, each line as its difference from the one above.
std::vector<uint8_t> scanlines(const Canvas& canvas) {
  const size_t stride = static_cast<size_t>(canvas.width()) * 4;
  std::vector<uint8_t> out, above(stride), line(stride);
  out.reserve((stride + 1) * canvas.height());
  for (int y = 0; y < canvas.height(); ++y) {
    const uint32_t* from = canvas.row(y);
    for (int x = 0; x < canvas.width(); ++x) {
      const uint32_t alpha = from[x] >> 24;
      for (int c = 0; c < 3; ++c) {
        const uint32_t value = from[x] >> (16 - 8 * c) & 255;
        // Cairo keeps colours multiplied by alpha and PNG doesn't, so this divides with rounding:
        // value 64 at alpha 128 gives (16320 + 64) / 128 = 128. Alpha 0 is kept from the division.
        line[x * 4 + c] = static_cast<uint8_t>(alpha ? std::min<uint32_t>(255, (value * 255 + alpha / 2) / alpha) : 0);
      }
      line[x * 4 + 3] = static_cast<uint8_t>(alpha);
    }
    // PNG filter type 2, "up", leads each line. Differences wrap modulo 256, and above starts as
    // zeros, so the first line is stored as it is.
    out.push_back(2);
    for (size_t i = 0; i < stride; ++i) out.push_back(static_cast<uint8_t>(line[i] - above[i]));
    line.swap(above);
  }
  return out;
}

std::string describe(const Drawn& picture, Cell at) {
  std::string line = "  <picture name=\"" + picture.name;
  // Each call closes the quote of the attribute before it and leaves its own open; the return
  // closes the last one.
  const auto number = [&](const char* name, int value) { line += std::string("\" ") + name + "=\"" + std::to_string(value); };
  number("x", at.x), number("y", at.y), number("w", picture.canvas.width()), number("h", picture.canvas.height());
  if (picture.fullWidth) {
    number("left", picture.left), number("top", picture.top);
    number("fullWidth", picture.fullWidth), number("fullHeight", picture.fullHeight);
  }
  return line + "\"/>\n";
}

void writePage(const std::string& file, std::span<const Drawn> pictures, const Page& page) {
  Canvas sheet(page.width, page.height);
  std::string xml = "<atlas>\n";
  for (size_t i = 0; i < pictures.size(); ++i) {
    copy(sheet, pictures[i].canvas, page.cells[i]);
    xml += describe(pictures[i], page.cells[i]);
  }
  writePng(file + ".atf", sheet);
  std::ofstream(file + ".xml") << xml << "</atlas>\n";
}
}  // namespace

void writePng(const std::filesystem::path& file, const Canvas& canvas) {
  const std::vector<uint8_t> raw = scanlines(canvas);
  uLongf size = compressBound(raw.size());
  std::vector<uint8_t> packed(size), header, out{0x89, 'P', 'N', 'G', '\r', '\n', 0x1A, '\n'};
  compress2(packed.data(), &size, raw.data(), raw.size(), 4);
  // compress2 has replaced size, first the room available, with the bytes really used.
  packed.resize(size);
  append(header, canvas.width()), append(header, canvas.height());
  // Eight bits per channel, colour with alpha, standard compression and filtering, no interlacing.
  header.insert(header.end(), {8, 6, 0, 0, 0});
  chunk(out, "IHDR", header), chunk(out, "IDAT", packed), chunk(out, "IEND", {});
  std::filesystem::create_directories(file.parent_path());
  std::ofstream stream(file, std::ios::binary);
  stream.write(reinterpret_cast<const char*>(out.data()), static_cast<std::streamsize>(out.size()));
  if (!stream.flush()) throw std::runtime_error("cannot write " + file.string());
}

void writeAtlas(const std::filesystem::path& file, Drawings pictures, bool described) {
  if (file.extension() == ".png") return writePng(file, pictures[0].canvas);
  if (!described && pictures.size() == 1) return writePng(file.string() + ".atf", pictures[0].canvas);

  // shelve relies on falling heights; the stable sort keeps pictures of equal height in their
  // given order.
  std::ranges::stable_sort(pictures, std::greater(), [](const Drawn& p) { return p.canvas.height(); });
  std::span<const Drawn> left = pictures;
  for (int number = 1; !left.empty(); ++number) {
    const Page page = pack(left);
    // An empty page means that the next picture doesn't even fit alone; without the throw, left
    // would never shrink and the loop never end.
    if (page.cells.empty() || (page.cells.size() < left.size() && !Pages::mayBeSeveral(file.string())))
      throw std::runtime_error("too many pictures for " + file.string());
    writePage(Pages::name(file.string(), number), left.first(page.cells.size()), page);
    left = left.subspan(page.cells.size());
  }
}
