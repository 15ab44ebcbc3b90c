#include "game/tables/Table.h"

#include <stdexcept>

#include "game/assets/ResidentAssetManager.h"
#include "runtime/core/Log.h"
#include "runtime/files/Zlib.h"

namespace {
std::vector<TableFile*>& registry() {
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
  bool whole = false;
  try {
    whole = file && decode(Zlib::inflate(*file));
  } catch (const std::runtime_error&) {
    decode({});
  }
  if (!whole) Log::warn("table " + std::string(name) + (file ? " is damaged" : " is missing"));
  assets.removeByteArray(name);
  return whole;
}

std::vector<std::string> GameData::decode() {
  std::vector<std::string> failed;
  for (TableFile* table : TableFile::all()) {
    if (table->when == TableFile::AtStart && !table->load()) failed.push_back(table->name);
  }
  return failed;
}
