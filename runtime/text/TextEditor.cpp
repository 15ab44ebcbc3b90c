/*
 * Edits a text around a caret and an anchor, the two ends of the selection, which are equal when
 * nothing is selected. An edit leaves both at one place within the text. type filters its input
 * through allows, and erase without a selection lets step select the neighbouring character first.
 */
#include "runtime/text/TextEditor.h"

namespace {
constexpr size_t page = 1000;  // whoever pastes a whole book would hold up every frame
}

void TextEditor::setText(std::u32string_view text) {
  text_ = text;
  if (!multiline_) std::erase(text_, U'\n');
  caret_ = anchor_ = text_.size();
}

// Characters and ranges; "^" turns to those that are not allowed and back, "\" takes the next one as it is.
bool TextEditor::allows(char32_t code) const {
  if (code == '\n') return multiline_;
  if (code < 0x20 || code == 0x7F) return false;
  if (allowed_.empty()) return true;
  // For the character 5 and the pattern ^0-9, allowed starts true, the "^" turns allowing off and
  // the range sets allowed to false. A later match overrules an earlier one.
  bool allowing = true, allowed = allowed_[0] == '^';
  for (size_t i = 0; i < allowed_.size(); ++i) {
    if (allowed_[i] == '^') {
      allowing = !allowing;
      continue;
    }
    if (allowed_[i] == '\\' && i + 1 < allowed_.size()) ++i;
    const char32_t first = allowed_[i];
    if (i + 2 < allowed_.size() && allowed_[i + 1] == '-') i += 2;
    if (code >= first && code <= allowed_[i]) allowed = allowing;
  }
  return allowed;
}

bool TextEditor::type(std::u32string_view text) {
  std::u32string typed;
  // The selection makes room: with 10 characters, 4 of them selected, and a most of 12, 6 more
  // fit.
  const size_t kept = text_.size() - (to() - from()), most = most_ ? most_ : page;
  for (const char32_t code : text) {
    if (kept + typed.size() >= most) break;
    if (allows(code)) typed += code;
  }
  if (typed.empty()) return false;
  const size_t at = from();
  text_.replace(at, to() - at, typed);
  caret_ = anchor_ = at + typed.size();
  return true;
}

bool TextEditor::erase(int direction) {
  if (from() == to()) step(direction, true);
  if (from() == to()) return false;
  const size_t at = from();
  text_.erase(at, to() - at);
  caret_ = anchor_ = at;
  return true;
}

void TextEditor::moveTo(size_t caret, bool select) {
  caret_ = std::min(caret, text_.size());
  if (!select) anchor_ = caret_;
}

void TextEditor::step(int direction, bool select) {
  if (from() != to() && !select) return moveTo(direction < 0 ? from() : to(), false);
  // caret_ is unsigned: a step back from 0 would wrap around, and moveTo would then put the caret
  // at the end.
  if (direction < 0 ? caret_ > 0 : caret_ < text_.size()) moveTo(caret_ + direction, select);
}
