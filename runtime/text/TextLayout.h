#pragma once
#include <string>
#include <vector>

#include "runtime/core/Geometry.h"
#include "runtime/text/TextFormat.h"

// One character's own look.
struct TextStyle {
  const Font* font = nullptr;
  float size = 0;
  uint32_t rgb = 0;
  bool bold = false, underline = false;
  int link = -1;
  friend bool operator==(const TextStyle&, const TextStyle&) = default;
};

// Where each character of a text stands in its box. The characters come first, then place() does the lines; what is too long even
// for the smallest size ends in "…".
class TextLayout {
 public:
  struct Char {
    const Font::Glyph* glyph;
    char32_t code;
    uint32_t style;
    float x, width;  // x from the start of its line
  };
  struct Line {
    uint32_t first, end;
    float width, size;  // the size of its largest character
    float x, top;
    float baseline() const { return top + size * ascent; }
  };

  void clear();
  void setStyle(const TextStyle& style);  // of what is added next
  void add(char32_t code);
  void place(Point box, const TextFormat& format);

  const std::vector<Char>& chars() const { return chars_; }
  const std::vector<Line>& lines() const { return lines_; }
  const TextStyle& styleOf(const Char& character) const { return styles_[character.style]; }
  float sizeOf(const Char& character) const { return styles_[character.style].size * shrunk_; }
  const Rect& bounds() const { return bounds_; }  // of the text, without the blanks at its lines' ends

  // A caret goes before each character and after the last.
  const Line& lineOf(size_t caret) const;
  Rect caretBox(size_t caret) const;  // as wide as the character behind it
  size_t caretAt(Point point) const;
  const Char* charAt(Point point) const;

  static constexpr float ascent = 0.86f;  // of an em: its middle is that of an ideograph, whatever the font says

 private:
  void breakLines(float width, float scale);
  void endLine(uint32_t first, uint32_t end);
  Point extent(float leading) const;
  bool fits(Point box, float leading) const;
  bool leavesOneOver() const;
  void shrinkInto(Point box, float width, float leading);
  bool exceeds(Point box, float leading) const;
  void cutInto(Point box, float width, float leading);

  std::vector<Char> chars_;
  std::vector<TextStyle> styles_;
  std::vector<Line> lines_;
  Rect bounds_;
  float shrunk_ = 1;
  bool wordBroken_ = false;
};
