#pragma once
#include <cstdint>
#include <string>

// What typing does to a text: its characters, the caret, and a selection between the caret and where it began.
class TextEditor {
 public:
  explicit TextEditor(bool multiline = false) : multiline_(multiline) {}
  const std::u32string& text() const { return text_; }
  void setText(std::u32string_view text);  // the caret goes to its end; only line ends are looked at
  size_t caret() const { return caret_; }
  size_t from() const { return caret_ < anchor_ ? caret_ : anchor_; }  // of the selection
  size_t to() const { return caret_ < anchor_ ? anchor_ : caret_; }
  std::u32string selected() const { return text_.substr(from(), to() - from()); }

  bool multiline() const { return multiline_; }
  void setMost(size_t characters) { most_ = characters; }                     // 0: no limit
  void setAllowed(std::u32string pattern) { allowed_ = std::move(pattern); }  // like "0-9a-f" or "^<>"; empty: all

  // True when the text changed.
  bool type(std::u32string_view text);  // in place of the selection, what is allowed of it and as much as has room
  bool erase(int direction);            // the selection, or the character before (-1) or after (1) the caret

  void moveTo(size_t caret, bool select);
  void step(int direction, bool select);  // a selection is first left at its end
  void selectAll() { anchor_ = 0, caret_ = text_.size(); }

 private:
  bool allows(char32_t code) const;

  std::u32string text_, allowed_;
  size_t caret_ = 0, anchor_ = 0, most_ = 0;
  bool multiline_;
};
