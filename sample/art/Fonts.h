#pragma once
#include <filesystem>
#include <string>

// Font patterns as fontconfig takes them.
inline constexpr const char* titleFont = "Noto Serif CJK SC:bold";
inline constexpr const char* textFont = "LXGW WenKai:bold";
inline constexpr const char* brushFont = "KouzanBrushFont";

struct FontFile {
  std::string path;
  int index = 0;  // of the face in a collection
};
FontFile findFont(const std::string& pattern);  // throws, naming the font, when it isn't installed

// Writes one face as a font file of its own, also when it comes from a collection.
void writeFont(const std::filesystem::path& file, const FontFile& font);
