#include "sample/Drawn.h"

#include <zlib.h>

#include <algorithm>
#include <cstring>
#include <fstream>
#include <numeric>
#include <stdexcept>

#include "sample/Parallel.h"

namespace {
Drawn trimmed(const FilePicture& picture, const Canvas& whole) {
  int left = whole.width(), top = whole.height(), right = 0, bottom = 0;
  for (int y = 0; y < whole.height(); ++y) {
    for (int x = 0; x < whole.width(); ++x) {
      if (!whole.row(y)[x]) continue;
      left = std::min(left, x), right = std::max(right, x + 1), top = std::min(top, y), bottom = y + 1;
    }
  }
  left = std::max(0, left - 1), top = std::max(0, top - 1);  // a clear edge stays around it
  right = std::min(whole.width(), right + 1), bottom = std::min(whole.height(), bottom + 1);
  Canvas part(std::max(1, right - left), std::max(1, bottom - top));
  part.put(whole, 1, CAIRO_OPERATOR_SOURCE, -left, -top);
  return {picture.file, picture.name, std::move(part), left, top, whole.width(), whole.height()};
}

// One texture can't hold all that is always there, so the city lies in the second shared atlas.
std::string atlasOf(const std::string& picture) {
  return "ui/" + (picture.starts_with("common/city") ? "activityResource" : picture.substr(0, picture.find('/')));
}

// Something that crosses one edge but not the one across is cut off there: a roof, say. Frames and bars reach both, and what
// covers half of an edge fills it on purpose.
std::string cutAt(const Canvas& drawn) {
  const int w = drawn.width(), h = drawn.height();
  const auto covered = [&](int x, int y, int dx, int dy) {
    int count = 0, length = 0;
    for (; x < w && y < h; x += dx, y += dy, ++length) count += drawn.row(y)[x] >> 24 > 160;
    return static_cast<double>(count) / length;
  };
  const struct {
    const char* name;
    double share, across;
  } edges[] = {{"upper", covered(0, 0, 1, 0), covered(0, h - 1, 1, 0)},
               {"lower", covered(0, h - 1, 1, 0), covered(0, 0, 1, 0)},
               {"left", covered(0, 0, 0, 1), covered(w - 1, 0, 0, 1)},
               {"right", covered(w - 1, 0, 0, 1), covered(0, 0, 0, 1)}};
  for (const auto& [name, share, across] : edges)
    if (share > 0 && share < 0.5 && across == 0) return name;
  return "";
}

Drawn draw(const FilePicture& picture, std::string& fault) {
  Canvas canvas(picture.width, picture.height);
  picture.draw(canvas);
  if (const std::string edge = cutAt(canvas); !edge.empty()) fault = picture.name + " is cut off at its " + edge + " edge\n";
  if (picture.file.starts_with("army/")) return trimmed(picture, canvas);  // 52 frames, each mostly empty
  return {picture.file, picture.name, std::move(canvas)};
}
}  // namespace

FilePictures inFiles(const UiPictures& pictures) {
  FilePictures all;
  for (const UiPicture& p : pictures) all.push_back({atlasOf(p.name), p.name, p.width, p.height, p.draw});
  return all;
}

Drawings drawAll(const FilePictures& pictures) {
  std::vector<size_t> order(pictures.size());
  std::iota(order.begin(), order.end(), 0);
  std::ranges::stable_sort(order, std::greater(), [&](size_t i) { return pictures[i].width * pictures[i].height; });
  Drawings drawings(pictures.size(), {"", "", Canvas(1, 1)});
  std::vector<std::string> faults(pictures.size());
  inParallel(order.size(), [&](size_t i) { drawings[order[i]] = draw(pictures[order[i]], faults[order[i]]); });
  const std::string all = std::accumulate(faults.begin(), faults.end(), std::string());
  if (!all.empty()) throw std::runtime_error(all);
  return drawings;
}

void writeDrawings(const std::filesystem::path& file, const Drawings& drawings) {
  std::vector<std::string> packed(drawings.size());
  inParallel(drawings.size(), [&](size_t i) {
    const Canvas& canvas = drawings[i].canvas;
    std::string pixels;
    for (int y = 0; y < canvas.height(); ++y)
      pixels.append(reinterpret_cast<const char*>(canvas.row(y)), 4 * static_cast<size_t>(canvas.width()));
    uLongf size = compressBound(pixels.size());
    packed[i].resize(size);
    compress2(reinterpret_cast<Bytef*>(packed[i].data()), &size, reinterpret_cast<const Bytef*>(pixels.data()), pixels.size(), 1);
    packed[i].resize(size);
  });
  std::ofstream out(file, std::ios::binary);
  for (size_t i = 0; i < drawings.size(); ++i) {
    const Drawn& d = drawings[i];
    out << d.file << '\n' << d.name << '\n' << d.canvas.width() << ' ' << d.canvas.height();
    for (const int value : {d.left, d.top, d.fullWidth, d.fullHeight}) out << ' ' << value;
    out << ' ' << packed[i].size() << '\n' << packed[i];
  }
  if (!out.flush()) throw std::runtime_error("cannot write " + file.string());
}

Drawings readDrawings(const std::filesystem::path& file) {
  std::ifstream in(file, std::ios::binary);
  Drawings drawings;
  std::string name, picture, packed, pixels;
  while (std::getline(in, name) && std::getline(in, picture)) {
    int width = 0, height = 0, left = 0, top = 0, fullWidth = 0, fullHeight = 0;
    size_t size = 0;
    in >> width >> height >> left >> top >> fullWidth >> fullHeight >> size;
    in.get();
    packed.resize(size);
    in.read(packed.data(), static_cast<std::streamsize>(size));
    Canvas canvas(width, height);
    const size_t line = 4 * static_cast<size_t>(width);
    pixels.resize(line * height);
    uLongf length = pixels.size();
    if (!in ||
        uncompress(reinterpret_cast<Bytef*>(pixels.data()), &length, reinterpret_cast<Bytef*>(packed.data()), size) != Z_OK)
      throw std::runtime_error(file.string() + " is damaged");
    for (int y = 0; y < height; ++y) std::memcpy(canvas.row(y), &pixels[line * y], line);
    drawings.push_back({name, picture, std::move(canvas), left, top, fullWidth, fullHeight});
  }
  if (drawings.empty()) throw std::runtime_error(file.string() + " holds no pictures");
  return drawings;
}
