/*
 * Lays a text out when somebody asks, and draws it. Questions about the shown text go through
 * layout(), which redoes the work if the text, its format or a font has changed since.
 */
#include "runtime/text/TextField.h"

#include "runtime/text/Markup.h"
#include "runtime/text/Utf8.h"

TextField::TextField(float width, float height, std::string_view text, const TextFormat& format)
    : text_(text), format_(format), size_{width, height} {}

void TextField::set(std::string_view text, bool html) {
  if (html == html_ && text == text_) return;
  text_ = text;
  html_ = html;
  layAnew();
}

const TextLayout& TextField::layout() const {
  // A new font edition has dropped the glyphs that the old layout's characters point at, so that
  // layout must not be read any more.
  if (!stale_ && edition_ == Fonts::edition()) return layout_;
  stale_ = false;
  edition_ = Fonts::edition();
  run_.forget();
  layout_.clear();
  const TextStyle style{.font = format_.font, .size = format_.size, .rgb = format_.rgb, .bold = format_.bold};
  if (html_) links_ = layMarkup(text_, style, layout_);
  else layPlain(text_, style, layout_);

  layout_.place(size_, format_);
  return layout_;
}

Rect TextField::area() const {
  return {0, 0, format_.growsAcross() ? textWidth() : size_.x, format_.growsDown() ? textHeight() : size_.y};
}

std::string TextField::shownText() const {
  std::string text;
  for (const auto& character : layout().chars()) Utf8::append(text, character.code);
  return text;
}

std::optional<std::string> TextField::linkAt(Point own) const {
  // layout() goes first, since it may refill layout_ and links_, which are read next.
  const auto* character = layout().charAt(own);
  const int link = character ? layout_.styleOf(*character).link : -1;
  return link >= 0 ? std::optional(links_[link]) : std::nullopt;
}

void TextField::draw(Painter& painter, const Pen& pen) const {
  // run_.draw stands first in the condition, or a pivot would keep the text from being drawn.
  const bool keeps = run_.draw(painter, pen, layout(), format_.edge) && pivotX() == 0 && pivotY() == 0;
  steady_ = keeps ? Steady::OnPixels : Steady::No;
}
