#pragma once
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "runtime/text/Html.h"

namespace StringTool {
// Puts the values where the text has {0}, {1} and so on. What a value itself says is left as it is.
std::string filled(std::string_view text, const std::vector<std::string>& values);

template <class Value>
std::string toText(const Value& value) {
  if constexpr (std::is_integral_v<Value>) return std::to_string(value);
  else return std::string(value);
}
std::string changeTxt(std::string_view text, const auto&... values) { return filled(text, {toText(values)...}); }

// The same in html: of the values only those that are html themselves can change how it looks.
template <class Value>
std::string toMarkup(const Value& value) {
  if constexpr (std::is_same_v<Value, Html>) return value.markup();
  else return Html(std::string_view(toText(value))).markup();
}
Html changeHtml(const Html& text, const auto&... values) { return Html::markup(filled(text.markup(), {toMarkup(values)...})); }

bool isBlank(std::string_view text);                 // nobody would see anything of it
size_t getStringBytesLength(std::string_view text);  // in the server's character set, GB2312: a Chinese character takes two
std::string getChineseNumStr(int number);            // "零" to "十"; empty for any other
}  // namespace StringTool
