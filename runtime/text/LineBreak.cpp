/*
 * Decides from two neighbouring characters alone whether a line may end between them; the rules
 * are tried in order and the first that fits wins.
 */
#include "runtime/text/LineBreak.h"

#include <algorithm>
#include <string_view>

namespace {
constexpr std::u32string_view neverFirst = U"!%),.:;?]}¢°·’”…‰′″℃—～、。々〉》」』】〕〗！％），．：；？］｝｠·ー";
constexpr std::u32string_view neverLast = U"([{£¥‘“〈《「『【〔〖（［｛｟＄￥￡";

bool has(std::u32string_view marks, char32_t code) { return marks.find(code) != marks.npos; }
bool ideograph(char32_t code) { return code >= 0x4E00 && code < 0xA000; }
bool digit(char32_t code) { return code >= '0' && code <= '9'; }
bool ofWord(char32_t code) { return code < 0x2E80 && !(code >= 0x2000 && code < 0x2070); }
}  // namespace

bool mayBreakBetween(char32_t before, char32_t after) {
  if (ideograph(before) && ideograph(after)) return true;
  if (after == ' ' || before == 0xA0 || after == 0xA0) return false;
  // A digit keeps the ideograph after it, as in 5元; between 元 and 5 a break is allowed.
  if (digit(before) && ideograph(after)) return false;
  if (has(neverFirst, after) || has(neverLast, before)) return false;
  // The letters of ab stay together, but between b and 中 the line may end.
  return before == ' ' || !ofWord(before) || !ofWord(after);
}
