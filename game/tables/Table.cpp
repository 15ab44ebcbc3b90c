/*
 * Loads the tables. Each one enters itself in a registry when constructed; GameData::decode walks
 * it and loads those marked AtStart, while the others load through ready().
 */
#include "game/tables/Table.h"

#include <stdexcept>

#include "game/assets/Asset.h"
#include "game/assets/ResidentAssetManager.h"
#include "runtime/core/Log.h"
#include "runtime/files/Files.h"
#include "runtime/files/Zlib.h"

namespace {
std::vector<TableFile*>& registry() {
  // Created on the first call, so tables in other source files can register whatever the order of
  // static initialisation. It is never deleted.
  static auto* tables = new std::vector<TableFile*>;
  return *tables;
}
}  // namespace

TableFile::TableFile(const char* name, When when) : name(name), when(when) { registry().push_back(this); }

const std::vector<TableFile*>& TableFile::all() { return registry(); }

bool TableFile::load() {
  read_ = true;  // also when it fails: nobody asks for it a second time
  ResidentAssetManager& assets = ResidentAssetManager::instance();
  const std::string* file = assets.getByteArray(name);
  // The shipped file is tried when the resident bytes are absent or don't decode fully.
  const bool whole = (file && take(*file)) || takeShipped();
  if (!whole) Log::warn("table " + std::string(name) + (file ? " is damaged" : " is missing"));
  assets.removeByteArray(name);
  return whole;
}

bool TableFile::take(const std::string& file) {
  try {
    return decode(Zlib::inflate(file));
  } catch (const std::runtime_error&) {
    // Decoding an empty body clears the rows; the comma then makes the result false.
    return decode({}), false;
  }
}

// In place of a stored one that has become unreadable.
bool TableFile::takeShipped() {
  const std::string path = Asset::url + "data/" + name + ".dat";
  // The file is read again only if discard reports success; otherwise rows kept from the first try
  // remain.
  return VersionData::instance().discard(path) && take(Files::read(path));
}

std::vector<std::string> GameData::decode() {
  std::vector<std::string> failed;
  for (TableFile* table : TableFile::all()) {
    if (table->when == TableFile::AtStart && !table->load()) failed.push_back(table->name);
  }
  return failed;
}
