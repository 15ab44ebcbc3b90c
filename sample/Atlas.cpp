#include "sample/Atlas.h"

#include <zlib.h>

#include <algorithm>
#include <cstring>
#include <fstream>
#include <stdexcept>

namespace {
constexpr int limit = 2048;
constexpr int rim = 4;  // each picture's edge goes on this far, so that smaller versions of the texture don't mix neighbours

struct Cell {
  int x, y;
};

// Shelves from the tallest picture to the lowest. Gives the height used, or nothing when it doesn't fit.
int shelve(const std::vector<Drawn>& pictures, int width, std::vector<Cell>& cells) {
  int x = 0, y = 0, shelf = 0;
  cells.clear();
  for (const Drawn& p : pictures) {
    const int w = (p.canvas.width() + 2 * rim + 3) & ~3, h = (p.canvas.height() + 2 * rim + 3) & ~3;
    if (w > width) return 0;
    if (x + w > width) x = 0, y += shelf, shelf = 0;
    cells.push_back({x + rim, y + rim});
    x += w, shelf = std::max(shelf, h);
  }
  return y + shelf <= limit ? y + shelf : 0;
}

void copy(Canvas& sheet, const Canvas& picture, Cell at) {
  const int w = picture.width(), h = picture.height();
  for (int y = -rim; y < h + rim; ++y) {
    const uint32_t* from = picture.row(std::clamp(y, 0, h - 1));
    uint32_t* to = sheet.row(at.y + y) + at.x;
    std::memcpy(to, from, static_cast<size_t>(w) * 4);
    std::fill(to - rim, to, from[0]);
    std::fill(to + w, to + w + rim, from[w - 1]);
  }
}

void append(std::vector<uint8_t>& out, uint32_t v) {
  for (int shift = 24; shift >= 0; shift -= 8) out.push_back(static_cast<uint8_t>(v >> shift));
}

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
        line[x * 4 + c] = static_cast<uint8_t>(alpha ? std::min<uint32_t>(255, (value * 255 + alpha / 2) / alpha) : 0);
      }
      line[x * 4 + 3] = static_cast<uint8_t>(alpha);
    }
    out.push_back(2);
    for (size_t i = 0; i < stride; ++i) out.push_back(static_cast<uint8_t>(line[i] - above[i]));
    line.swap(above);
  }
  return out;
}
}  // namespace

Drawn trimmed(std::string name, const Canvas& picture) {
  int left = picture.width(), top = picture.height(), right = 0, bottom = 0;
  for (int y = 0; y < picture.height(); ++y) {
    for (int x = 0; x < picture.width(); ++x) {
      if (!picture.row(y)[x]) continue;
      left = std::min(left, x), right = std::max(right, x + 1), top = std::min(top, y), bottom = y + 1;
    }
  }
  left = std::max(0, left - 1), top = std::max(0, top - 1);  // a clear edge stays around it
  right = std::min(picture.width(), right + 1), bottom = std::min(picture.height(), bottom + 1);
  Canvas part(std::max(1, right - left), std::max(1, bottom - top));
  part.put(picture, 1, CAIRO_OPERATOR_SOURCE, -left, -top);
  return {std::move(name), std::move(part), left, top, picture.width(), picture.height()};
}

void writePng(const std::filesystem::path& file, const Canvas& canvas) {
  const std::vector<uint8_t> raw = scanlines(canvas);
  uLongf size = compressBound(raw.size());
  std::vector<uint8_t> packed(size), header, out{0x89, 'P', 'N', 'G', '\r', '\n', 0x1A, '\n'};
  compress2(packed.data(), &size, raw.data(), raw.size(), 4);
  packed.resize(size);
  append(header, canvas.width()), append(header, canvas.height());
  header.insert(header.end(), {8, 6, 0, 0, 0});
  chunk(out, "IHDR", header), chunk(out, "IDAT", packed), chunk(out, "IEND", {});
  std::filesystem::create_directories(file.parent_path());
  std::ofstream stream(file, std::ios::binary);
  stream.write(reinterpret_cast<const char*>(out.data()), static_cast<std::streamsize>(out.size()));
  if (!stream.flush()) throw std::runtime_error("cannot write " + file.string());
}

void writeAtlas(const std::filesystem::path& file, std::vector<Drawn> pictures, bool described) {
  const auto named = [&](const char* ending) { return std::filesystem::path(file.string() + ending); };
  if (file.extension() == ".png") return writePng(file, pictures[0].canvas);
  if (!described && pictures.size() == 1) return writePng(named(".atf"), pictures[0].canvas);

  std::stable_sort(pictures.begin(), pictures.end(),
                   [](const Drawn& a, const Drawn& b) { return a.canvas.height() > b.canvas.height(); });
  std::vector<Cell> cells, best;
  int width = 0, height = 0;
  for (int w = 64; w <= limit; w += 64)
    if (const int h = shelve(pictures, w, cells); h && (!width || w * h < width * height)) width = w, height = h, best = cells;
  if (!width) throw std::runtime_error("too many pictures for " + file.string());

  Canvas sheet(width, height);
  std::string xml = "<atlas>\n";
  for (size_t i = 0; i < pictures.size(); ++i) {
    const Canvas& canvas = pictures[i].canvas;
    copy(sheet, canvas, best[i]);
    xml += "  <picture name=\"" + pictures[i].name + "\" x=\"" + std::to_string(best[i].x) + "\" y=\"" +
           std::to_string(best[i].y) + "\" w=\"" + std::to_string(canvas.width()) + "\" h=\"" + std::to_string(canvas.height());
    const auto number = [&](const char* name, int value) { xml += std::string("\" ") + name + "=\"" + std::to_string(value); };
    if (const Drawn& p = pictures[i]; p.fullWidth)
      number("left", p.left), number("top", p.top), number("fullWidth", p.fullWidth), number("fullHeight", p.fullHeight);
    xml += "\"/>\n";
  }
  writePng(named(".atf"), sheet);
  std::ofstream(named(".xml")) << xml << "</atlas>\n";
}
