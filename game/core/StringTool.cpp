/*
 * Fills numbered placeholders in texts and answers small questions about text and numbers. The
 * functions share no state, and each can be called alone.
 */
#include "game/core/StringTool.h"

#include <charconv>

#include "runtime/text/Utf8.h"

std::string StringTool::filled(std::string_view text, const std::vector<std::string>& values) {
  std::string result;
  for (size_t open; (open = text.find('{')) != std::string_view::npos;) {
    result += text.substr(0, open);
    text.remove_prefix(open);
    // Stays out of range when no number follows the brace, so that the test below fails.
    size_t index = values.size();
    const auto [end, error] = std::from_chars(text.data() + 1, text.data() + text.size(), index);
    // With one value {1} is no placeholder: only its brace is copied, and the search goes on
    // behind it.
    const bool placeholder = error == std::errc() && end != text.data() + text.size() && *end == '}' && index < values.size();
    const size_t length = placeholder ? end + 1 - text.data() : 1;
    result += placeholder ? values[index] : std::string(text.substr(0, length));
    text.remove_prefix(length);
  }
  return result.append(text);
}

bool StringTool::isBlank(std::string_view text) { return text.find_first_not_of(" \n　") == text.npos; }

size_t StringTool::getStringBytesLength(std::string_view text) {
  size_t bytes = 0;
  // "刘备a" counts 2 + 2 + 1 = 5.
  for (const char32_t code : Utf8::decode(text)) bytes += code < 0x80 ? 1 : 2;
  return bytes;
}

std::string StringTool::getChineseNumStr(int number) {
  constexpr const char* numerals[] = {"零", "一", "二", "三", "四", "五", "六", "七", "八", "九", "十"};
  return number >= 0 && number < static_cast<int>(std::size(numerals)) ? numerals[number] : "";
}
