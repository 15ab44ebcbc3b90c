// Reads the start-up tables of the sample world, and looks rows up in them.
#include <fstream>
#include <sstream>

#include "bench/Measure.h"
#include "game/assets/ResidentAssetManager.h"
#include "game/tables/Growth.h"
#include "runtime/files/Zlib.h"
#include "sample/tables/SampleTables.h"

// Writes the sample tables to a temporary folder and keeps the packed bytes of those needed at the
// start in memory, so that no disk access is timed. It then times inflating alone, loading with
// all its decoding, and looking rows up, which needs the tables that loading has filled. Loading
// is judged relative to inflating, the work it cannot avoid.
int main() {
  const auto folder = std::filesystem::temp_directory_path() / "bench_tables";
  writeTables(folder);
  std::map<std::string, std::string, std::less<>> files;
  size_t packed = 0, whole = 0;
  for (const TableFile* table : TableFile::all()) {
    if (table->when != TableFile::AtStart) continue;
    std::ostringstream bytes;
    bytes << std::ifstream(folder / (std::string(table->name) + ".dat"), std::ios::binary).rdbuf();
    files[table->name] = bytes.str();
    packed += files[table->name].size(), whole += table->bytes().size();
  }
  std::filesystem::remove_all(folder);
  std::printf("%zu tables, %zu KB of %zu KB\n", files.size(), packed / 1024, whole / 1024);

  const auto best = [](const std::function<void()>& work) { return Measure::best(work, 1, 100); };
  const double inflating = best([&] {
    size_t inflated = 0;
    for (const auto& [name, file] : files) inflated += Zlib::inflate(file).size();
    // Also makes use of the result, so that the inflating cannot be optimised away.
    if (inflated != whole) std::abort();
  });
  const double loading = best([&] {
    for (const auto& [name, file] : files) ResidentAssetManager::instance().addByteArray(name, file);
    if (!GameData::decode().empty()) std::abort();
  });
  // Printed below, which keeps the look-ups from being dropped as unused.
  int64_t sum = 0;
  const double looking = best([&] {
    // Spreads over keys 3 to 8, 1 to 5 and 1 to 149: i = 100 asks for row(7, 1, 105).
    for (int i = 0; i < 10000; ++i) sum += equipUp.row(3 + i % 6, 1 + i % 5, 1 + i * 7 % 149).needCoin;
  });
  std::printf("inflating %.2f ms, loading %.2f ms, checksum %lld\n", inflating, loading, static_cast<long long>(sum));

  const bool fast = Measure::atMost("tables: loading / inflating", loading / inflating, 1.5);
  // The check stands before the &&, so it runs even when the first one has failed.
  return Measure::atMost("tables: 10,000 look-ups, ms", looking, 1) && fast ? 0 : 1;
}
