#include "sample/tables/SampleTables.h"

#include <fstream>
#include <stdexcept>

#include "game/tables/Table.h"
#include "runtime/files/Zlib.h"
#include "sample/tables/Fill.h"

std::string joined(const std::vector<int>& ids) {
  std::string text;
  for (const int id : ids) text.append(text.empty() ? "" : ",").append(std::to_string(id));
  return text;
}

void fillTables() {
#define FILL(subject) tables::subject();
#include "sample/tables/Fill.inc"
#undef FILL
}

void writeTables(const std::filesystem::path& folder) {
  fillTables();
  std::filesystem::create_directories(folder);
  for (const TableFile* table : TableFile::all()) {
    const std::filesystem::path path = folder / (std::string(table->name) + ".dat");
    std::ofstream file(path, std::ios::binary);
    file << Zlib::deflate(table->bytes());
    if (!file.flush()) throw std::runtime_error("cannot write " + path.string());
  }
}
