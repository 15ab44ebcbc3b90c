/*
 * Decodes a fetched file in the way its extension calls for, merely to learn whether that works,
 * and puts the outcome into words. Some checks throw, which the handler around the whole function
 * turns into the returned text; others give a result that is tested on the spot. An extension
 * without a check passes as long as the file is not empty.
 */
#include "entry/Download.h"

#include <algorithm>
#include <nlohmann/json.hpp>
#include <pugixml.hpp>
#include <stdexcept>

#include "features/battle/BattleInitManager.h"
#include "game/tables/Table.h"
#include "runtime/data/Json.h"
#include "runtime/files/Picture.h"
#include "runtime/files/Zlib.h"
#include "runtime/sound/Sound.h"

namespace {
void readTable(const std::string& path, const std::string& bytes) {
  const std::string name = std::filesystem::path(path).stem(), rows = Zlib::inflate(bytes);
  const auto table = std::ranges::find(TableFile::all(), name, &TableFile::name);
  // A file whose name matches no known table only has to inflate; its rows are not examined.
  if (table != TableFile::all().end() && !(*table)->isWhole(rows)) throw std::runtime_error("a row is cut short");
}

void readXml(const std::string& text) {
  pugi::xml_document document;
  if (const auto read = document.load_buffer(text.data(), text.size()); !read) throw std::runtime_error(read.description());
}
}  // namespace

std::string faultOf(const std::string& path, const std::string& bytes) try {
  const std::string kind = std::filesystem::path(path).extension();
  if (bytes.empty()) return "nothing has come";
  if (kind == ".dat") readTable(path, bytes);
  if (kind == ".xml" || kind == ".fnt") readXml(bytes);
  if (kind == ".atf" || kind == ".png" || kind == ".jpg") Picture::decode(bytes);
  if (kind == ".mp3") Sound::decode(bytes);
  if (kind == ".map" && !readMap(bytes)) return "it holds no map";
  if (kind == ".byt" && readOutsideJson(Zlib::inflate(bytes)).is_discarded()) return "it holds no description";
  return {};
} catch (const std::exception& error) {
  return error.what();
}
