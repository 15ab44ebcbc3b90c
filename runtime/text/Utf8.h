/*
 * Turns UTF-8 into code points and back. decode() calls take() until nothing is left, and since
 * take() removes at least one byte each time, it ends on any input.
 */
#pragma once
#include <string>
#include <string_view>

// Texts come from players and servers: a byte that makes no sense reads as the replacement character.
namespace Utf8 {
constexpr char32_t broken = 0xFFFD;

// Takes the first character off a text that is not empty.
inline char32_t take(std::string_view& text) {
  // Past the end it gives 0, which never counts as a following byte, so a sequence cut short comes
  // out broken.
  const auto byte = [&](size_t i) { return i < text.size() ? static_cast<unsigned char>(text[i]) : 0u; };
  const auto follows = [&](size_t i) { return (byte(i) & 0xC0) == 0x80; };
  const unsigned first = byte(0);
  char32_t code = broken;
  // Unless a whole sequence matches, only one byte goes and the next is read afresh.
  size_t length = 1;
  if (first < 0x80) {
    code = first;
  } else if (first >= 0xE0 && first < 0xF0 && follows(1) && follows(2)) {
    code = (first & 0x0F) << 12 | (byte(1) & 0x3F) << 6 | (byte(2) & 0x3F);
    length = 3;
    // Refuses codes written longer than needed, and surrogates; all three bytes are gone by then,
    // for one replacement.
    if (code < 0x800 || (code >= 0xD800 && code < 0xE000)) code = broken;
  } else if (first >= 0xC2 && first < 0xE0 && follows(1)) {
    // C3 A9 gives 3 << 6 | 0x29, which is 0xE9.
    code = (first & 0x1F) << 6 | (byte(1) & 0x3F);
    length = 2;
  } else if (first >= 0xF0 && first < 0xF5 && follows(1) && follows(2) && follows(3)) {
    code = (first & 0x07) << 18 | (byte(1) & 0x3F) << 12 | (byte(2) & 0x3F) << 6 | (byte(3) & 0x3F);
    length = 4;
    if (code < 0x10000 || code > 0x10FFFF) code = broken;
  }
  text.remove_prefix(length);
  return code;
}

// 0x20AC becomes E2 82 AC: the top four bits, then six and six.
inline void append(std::string& text, char32_t code) {
  const auto add = [&](unsigned byte) { text += static_cast<char>(byte); };
  if (code < 0x80) return add(code);
  if (code < 0x800) {
    add(0xC0 | code >> 6);
  } else {
    if (code < 0x10000) {
      add(0xE0 | code >> 12);
    } else {
      add(0xF0 | code >> 18);
      add(0x80 | (code >> 12 & 0x3F));
    }
    add(0x80 | (code >> 6 & 0x3F));
  }
  add(0x80 | (code & 0x3F));
}

inline std::u32string decode(std::string_view text) {
  std::u32string codes;
  while (!text.empty()) codes += take(text);
  return codes;
}

inline std::string encode(std::u32string_view codes) {
  std::string text;
  for (const char32_t code : codes) append(text, code);
  return text;
}
}  // namespace Utf8
