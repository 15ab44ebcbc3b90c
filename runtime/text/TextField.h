/*
 * Holds a text with its format and box, and answers for its size, lines and links. Setters store
 * the value and mark the layout as stale; readers and draw reach layout(), which then does the
 * work once for however many changes came before. The text is kept as given, so text() returns
 * markup after setHtml, while shownText() returns the characters that were laid out.
 */
#pragma once
#include "runtime/display/DisplayObject.h"
#include "runtime/text/GlyphRun.h"
#include "runtime/text/Html.h"

// A text in a box. Nothing is laid out before somebody looks.
class TextField : public DisplayObject {
 public:
  TextField(float width, float height, std::string_view text = {}, const TextFormat& format = {});

  const std::string& text() const { return text_; }
  void setText(std::string_view text) { set(text, false); }
  void setHtml(const Html& html) { set(html.markup(), true); }
  std::string shownText() const override;

  const TextFormat& format() const { return format_; }
  // The format isn't compared with the old one, so setting the same again costs a new layout.
  void setFormat(const TextFormat& format) { format_ = format, layAnew(); }
  void setFont(std::string_view name) { set(format_.font, Fonts::named(name)); }
  void setFontSize(float size) { set(format_.size, size); }
  void setColour(uint32_t rgb) { set(format_.rgb, rgb); }
  void setBold(bool bold) { set(format_.bold, bold); }
  void setWrap(bool wrap) { set(format_.wrap, wrap); }
  void setShrink(bool shrink) { set(format_.shrink, shrink); }
  void setGrow(Grow grow) { set(format_.grow, grow); }
  void setLeading(float leading) { set(format_.leading, leading); }
  void setEdge(const TextEdge& edge) { format_.edge = edge, layAnew(); }

  void setWidth(float width) override { set(size_.x, width); }
  void setHeight(float height) override { set(size_.y, height); }
  Rect area() const override;  // the box

  Rect textBounds() const { return layout().bounds(); }
  float textWidth() const { return textBounds().w; }
  float textHeight() const { return textBounds().h; }
  size_t lineCount() const { return layout().lines().size(); }
  Rect charBox(size_t index) const { return layout().caretBox(index); }
  std::optional<std::string> linkAt(Point own) const;
  const TextLayout& layout() const;

  const char* kind() const override { return "TextField"; }

 protected:
  void draw(Painter& painter, const Pen& pen) const override;

 private:
  void set(std::string_view text, bool html);
  template <class T>
  void set(T& field, T value) {
    // Stores the value and compares it with the old one, so that setting the same value in every
    // frame costs no layout.
    if (std::exchange(field, value) != value) layAnew();
  }
  void layAnew() { stale_ = true, change(); }

  std::string text_;
  TextFormat format_;
  Point size_;
  bool html_ = false;

  // From here on stands what layout() and draw() work out when asked; both are const, hence
  // mutable.
  mutable bool stale_ = true;
  // The edition of Fonts that layout_ was made with.
  mutable uint32_t edition_ = 0;
  mutable TextLayout layout_;
  // The link number in a style is an index into these, so they go with layout_.
  mutable std::vector<std::string> links_;
  mutable GlyphRun run_;
};
