#pragma once
#include "game/core/StringTool.h"
#include "runtime/text/Utf8.h"

namespace standin {

// What a player types has room for so many Chinese characters; of others two are one.
inline bool isTooLong(const std::string& text, size_t most) { return StringTool::getStringBytesLength(text) / 2 > most; }
// Whom nobody could see in a list has no name; one with these signs would end early in a notice: {role,colour,…,name}.
inline bool canBeName(const std::string& text) {
  const std::u32string letters = Utf8::decode(text);
  return letters.find_first_not_of(U" \u00A0\u3000") != letters.npos && letters.find_first_of(U"<>{},\x7F") == letters.npos &&
         std::ranges::none_of(letters, [](char32_t letter) { return letter < ' '; });
}
inline constexpr const char* tooLong = "主公，您输入的字数超过上限，请重新尝试！";
inline constexpr size_t longestLine = 50, longestLetter = 70, longestComplaint = 1000, longestManifesto = 1000;

}  // namespace standin
