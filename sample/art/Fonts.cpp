/*
 * Finds an installed font by its fontconfig pattern and writes one face of it to a file. The path
 * and index that findFont returns are what writeFont reads. A collection is cut down to the tables
 * of that one face; other font data is copied unchanged.
 */
#include "sample/art/Fonts.h"

#include <fontconfig/fontconfig.h>

#include <fstream>
#include <iterator>
#include <mutex>
#include <stdexcept>

FontFile findFont(const std::string& pattern) {
  static std::mutex guard;
  const std::lock_guard lock(guard);
  FcPattern* wanted = FcNameParse(reinterpret_cast<const FcChar8*>(pattern.c_str()));
  FcConfigSubstitute(nullptr, wanted, FcMatchPattern);
  FcDefaultSubstitute(wanted);
  FcResult result;
  FcPattern* found = FcFontMatch(nullptr, wanted, &result);
  FcPatternDestroy(wanted);
  FcChar8 *path = nullptr, *family = nullptr;
  const std::string name = pattern.substr(0, pattern.find(':'));
  FontFile font;
  bool same = false;
  if (found) {
    // The string belongs to the pattern, so it is copied before the pattern is destroyed.
    if (FcPatternGetString(found, FC_FILE, 0, &path) == FcResultMatch) font.path = reinterpret_cast<char*>(path);
    FcPatternGetInteger(found, FC_INDEX, 0, &font.index);
    // fontconfig answers with the nearest font it has, so a match proves nothing yet. A font can
    // carry several family names; one equal to the text before the pattern's colon is enough.
    for (int i = 0; FcPatternGetString(found, FC_FAMILY, i, &family) == FcResultMatch; ++i)
      same |= name == reinterpret_cast<char*>(family);
    FcPatternDestroy(found);
  }
  if (!same) throw std::runtime_error("the font \"" + name + "\" is not installed");
  return font;
}

void writeFont(const std::filesystem::path& file, const FontFile& font) {
  std::filesystem::create_directories(file.parent_path());
  std::ifstream in(font.path, std::ios::binary);
  const std::string data{std::istreambuf_iterator<char>(in), {}};
  const auto number = [&](size_t at, int bytes) {
    uint32_t value = 0;
    if (at + bytes > data.size()) throw std::runtime_error(font.path + " is damaged");
    for (int i = 0; i < bytes; ++i) value = value << 8 | static_cast<uint8_t>(data[at + i]);
    return value;
  };
  std::string out = data;
  if (data.starts_with("ttcf")) {  // the faces share their tables: take this one's directory and the tables it names
    const size_t directory = number(12 + 4 * static_cast<size_t>(font.index), 4),
                 length = 12 + 16 * static_cast<size_t>(number(directory + 4, 2));
    out = data.substr(directory, length);
    for (size_t record = 12; record < length; record += 16) {
      const uint32_t offset = number(directory + record + 8, 4), size = number(directory + record + 12, 4);
      if (static_cast<size_t>(offset) + size > data.size()) throw std::runtime_error(font.path + " is damaged");
      // The table will start at the present end of out, so that position replaces the old offset,
      // high byte first, before the table is appended.
      for (int i = 0; i < 4; ++i) out[record + 8 + i] = static_cast<char>(out.size() >> (24 - 8 * i));
      out.append(data, offset, size);
      // Pads with zeros to a multiple of 4, where the next table must start: 101 becomes 104.
      out.resize((out.size() + 3) & ~size_t{3});
    }
  }
  std::ofstream stream(file, std::ios::binary);
  stream.write(out.data(), static_cast<std::streamsize>(out.size()));
  if (!stream.flush()) throw std::runtime_error("cannot write " + file.string());
}
