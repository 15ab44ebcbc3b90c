/*
 * Breaks styled characters into lines and places these in a box. setStyle() has to come before the
 * first add(); place() then breaks the lines at full size, tries smaller sizes if the format
 * allows it, cuts the text if even that is too much, and at last gives each line its x and top.
 * The questions about carets and points read that result, so they need a place() first, which
 * leaves at least one line even for no text.
 */
#include "runtime/text/TextLayout.h"

#include <limits>

#include "runtime/text/LineBreak.h"

namespace {
constexpr float gap = 0.15f;    // between lines, of an em
constexpr float smallest = 13;  // nobody reads less on a phone
// Keeps rounding in the summed widths from breaking a line that just fits.
constexpr float tolerance = 0.01f;

// Negative room is fine: at -20, Middle gives -10, so the text stands out equally on both sides.
float spare(Align align, float room) { return align == Align::Start ? 0 : align == Align::Middle ? room / 2 : room; }
}  // namespace

void TextLayout::clear() {
  chars_.clear();
  styles_.clear();
  lines_.clear();
}

void TextLayout::setStyle(const TextStyle& style) {
  if (styles_.empty() || styles_.back() != style) styles_.push_back(style);
}

void TextLayout::add(char32_t code) {
  // An index, as styles_ may move its elements when it grows. The glyph is held by pointer, so the
  // font has to outlive the layout's use.
  const auto style = static_cast<uint32_t>(styles_.size() - 1);
  chars_.push_back({.glyph = &styles_.back().font->glyph(code), .code = code, .style = style});
}

void TextLayout::place(Point box, const TextFormat& format) {
  const bool wraps = format.wrap && !format.growsAcross() && box.x > 0;
  const float width = wraps ? box.x : std::numeric_limits<float>::max();
  breakLines(width, 1);
  const bool shrinks = format.shrink && format.grow == Grow::No && box.x > 0 && box.y > 0;
  if (shrinks && !fits(box, format.leading)) shrinkInto(box, width, format.leading);
  if (shrinks && chars_.size() > 1 && exceeds(box, format.leading)) cutInto(box, width, format.leading);

  const Point size = extent(format.leading);
  // A box that grows takes the text's own size, which leaves nothing to spare on that side.
  if (format.growsAcross()) box.x = size.x;
  if (format.growsDown()) box.y = size.y;
  float top = spare(format.down, box.y - size.y);
  bounds_ = {spare(format.across, box.x - size.x), top, size.x, size.y};
  for (Line& line : lines_) {
    // Must agree with extent(): two lines of 20 without leading have tops 0 and 23, and a height
    // of 43.
    if (&line != &lines_.front()) top += format.leading + line.size * gap;
    line.top = top;
    line.x = spare(format.across, box.x - line.width);
    top += line.size;
  }
}

void TextLayout::breakLines(float width, float scale) {
  lines_.clear();
  shrunk_ = scale;
  wordBroken_ = false;
  uint32_t first = 0, lastBreak = 0;
  float x = 0;
  for (uint32_t i = 0; i < chars_.size(); ++i) {
    Char& character = chars_[i];
    character.width = character.glyph->advance * sizeOf(character);
    // Remembers the latest place where the line may end; used only once a character no longer
    // fits.
    if (i > first && mayBreakBetween(chars_[i - 1].code, character.code)) lastBreak = i;
    // Blanks and line ends never start a new line; they hang over the edge, and endLine() leaves
    // them out of the width.
    while (x + character.width > width + tolerance && i > first && character.code != ' ' && character.code != '\n') {
      // No place to break since the line began, so the word itself is split. fits() refuses that,
      // which makes a shrinking text try a smaller size first.
      if (lastBreak == first) lastBreak = i, wordBroken_ = true;
      endLine(first, lastBreak);
      first = lastBreak;
      // What follows the break moves to the new line. At width 100 with characters of 20, "abc
      // def" overflows at the e; d goes from 80 to 0 and e lands at 20.
      const float moved = first < i ? chars_[first].x : x;
      for (uint32_t j = first; j < i; ++j) chars_[j].x -= moved;
      x -= moved;
    }
    character.x = x;
    x += character.width;
    if (character.code != '\n') continue;
    endLine(first, i + 1);
    first = lastBreak = i + 1;
    x = 0;
  }
  // Also runs after a final '\n' or with no characters, so a caret there has a line to stand in.
  endLine(first, static_cast<uint32_t>(chars_.size()));
}

void TextLayout::endLine(uint32_t first, uint32_t end) {
  Line line{.first = first, .end = end, .width = 0, .size = 0};
  for (uint32_t i = first; i < end; ++i) {
    const Char& character = chars_[i];
    line.size = std::max(line.size, sizeOf(character));
    if (character.code != ' ' && character.code != '\n') line.width = character.x + character.width;
  }
  // An empty line is as high as the line end before it, or as the latest style when it is the
  // first.
  if (first == end && !styles_.empty()) line.size = (first ? sizeOf(chars_[first - 1]) : styles_.back().size * shrunk_);
  lines_.push_back(line);
}

Point TextLayout::extent(float leading) const {
  Point size;
  for (const Line& line : lines_) {
    size.x = std::max(size.x, line.width);
    size.y += &line == &lines_.front() ? line.size : leading + line.size * (1 + gap);
  }
  return size;
}

bool TextLayout::fits(Point box, float leading) const {
  const Point size = extent(leading);
  return !wordBroken_ && !leavesOneOver() && size.x <= box.x + tolerance && size.y <= box.y + tolerance;
}

// A label of two lines with one character in the second reads better as a single, smaller line.
bool TextLayout::leavesOneOver() const {
  return lines_.size() == 2 && lines_[1].end - lines_[1].first == 1 && chars_[lines_[0].end - 1].code != '\n';
}

// The largest size that fits, in whole steps.
void TextLayout::shrinkInto(Point box, float width, float leading) {
  const float size = std::ranges::max(styles_, {}, &TextStyle::size).size;
  // Bisects between a size taken without a test and one known not to fit. From 20 it starts with
  // 13 and 20, tries 16, then 18 or 14. Measured on the largest style; the others shrink in
  // proportion.
  int good = static_cast<int>(std::min(smallest, size)), bad = static_cast<int>(std::ceil(size));
  while (bad - good > 1) {
    const int middle = (good + bad) / 2;
    breakLines(width, middle / size);
    (fits(box, leading) ? good : bad) = middle;
  }
  // The last size tried may have been one that failed.
  breakLines(width, good / size);
}

// A single line may always stand out a little above and below.
bool TextLayout::exceeds(Point box, float leading) const {
  const Point size = extent(leading);
  return size.x > box.x + tolerance || (lines_.size() > 1 && size.y > box.y + tolerance);
}

void TextLayout::cutInto(Point box, float width, float leading) {
  const std::vector<Char> all = std::move(chars_);
  // Lays out the first characters with "…" after them, in the style of the last one kept. It
  // changes chars_ and lines_ with each try.
  const auto fitsWith = [&](size_t kept) {
    chars_.assign(all.begin(), all.begin() + kept);
    while (!chars_.empty() && (chars_.back().code == ' ' || chars_.back().code == '\n')) chars_.pop_back();
    const uint32_t style = chars_.empty() ? all.front().style : chars_.back().style;
    chars_.push_back({.glyph = &styles_[style].font->glyph(U'…'), .code = U'…', .style = style});
    breakLines(width, shrunk_);
    return !exceeds(box, leading);
  };
  // Doubles until it fails, then bisects. If 37 of 100 fit, 32 holds and 64 doesn't; then come 48,
  // 40, 36, 38 and 37.
  size_t good = 0, bad = 1;
  while (bad < all.size() && fitsWith(bad)) good = bad, bad *= 2;
  bad = std::min(bad, all.size());
  while (bad - good > 1) {
    const size_t middle = (good + bad) / 2;
    (fitsWith(middle) ? good : bad) = middle;
  }
  // Half a bracket tells less than none: it mostly holds a server.
  for (size_t i = good; i-- > 1 && all[i].code != ')';) {
    // Cuts before a bracket left open. The loop stops at 1, so a text that begins with one isn't
    // cut to nothing.
    if (all[i].code == '(') good = i;
  }
  // Needed even if good hasn't changed: chars_ still holds the last try.
  fitsWith(good);
}

const TextLayout::Line& TextLayout::lineOf(size_t caret) const {
  // A caret where two lines meet belongs to the later one: with lines starting at 0 and 5, caret 5
  // is in the second.
  const auto next = std::ranges::upper_bound(lines_, caret, {}, &Line::first);
  return *(next == lines_.begin() ? next : next - 1);
}

Rect TextLayout::caretBox(size_t caret) const {
  caret = std::min(caret, chars_.size());
  const Line& line = lineOf(caret);
  if (caret < line.end) return {line.x + chars_[caret].x, line.top, chars_[caret].width, line.size};
  const float end = line.first < line.end ? chars_[line.end - 1].x + chars_[line.end - 1].width : 0;
  return {line.x + end, line.top, 0, line.size};
}

size_t TextLayout::caretAt(Point point) const {
  const auto below = std::ranges::upper_bound(lines_, point.y, {}, &Line::top);
  // A point above all lines counts for the first, one below them for the last.
  const Line& line = *(below == lines_.begin() ? below : below - 1);
  uint32_t caret = line.first;
  while (caret < line.end && chars_[caret].code != '\n' && point.x > line.x + chars_[caret].x + chars_[caret].width / 2) ++caret;
  return caret;
}

const TextLayout::Char* TextLayout::charAt(Point point) const {
  for (const Line& line : lines_) {
    // Both ranges leave out their end, so a point on the border of two characters gets just the
    // later one, and the gap between lines gets none.
    if (point.y < line.top || point.y >= line.top + line.size) continue;
    for (uint32_t i = line.first; i < line.end; ++i) {
      const float x = line.x + chars_[i].x;
      if (point.x >= x && point.x < x + chars_[i].width) return &chars_[i];
    }
  }
  return nullptr;
}
