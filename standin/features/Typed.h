#pragma once
#include "game/core/StringTool.h"

namespace standin {

// What a player types has room for so many Chinese characters; of others two are one.
inline bool isTooLong(const std::string& text, size_t most) { return StringTool::getStringBytesLength(text) / 2 > most; }
inline constexpr const char* tooLong = "主公，您输入的字数超过上限，请重新尝试！";
inline constexpr size_t longestLine = 50, longestLetter = 70, longestComplaint = 1000, longestManifesto = 1000;

}  // namespace standin
