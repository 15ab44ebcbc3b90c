#include <cstdio>
#include <exception>
#include <map>
#include <set>
#include <span>

#include "sample/Atlas.h"
#include "sample/Config.h"
#include "sample/Fields.h"
#include "sample/Parallel.h"
#include "sample/Particles.h"
#include "sample/Sounds.h"
#include "sample/art/Fonts.h"
#include "sample/sound/Vorbis.h"
#include "sample/tables/SampleTables.h"

namespace {
// The folders whose textures the client looks up through a description.
bool described(const std::string& file) {
  static const std::set<std::string> folders{"army", "map", "buff", "effect", "res", "equip", "head", "ui", "openingAnimation"};
  return folders.contains(file.substr(0, file.find('/')));
}

void writePictures(const std::filesystem::path& assets, std::span<char*> drawings) {
  std::map<std::string, Drawings> files;
  for (const char* file : drawings)
    for (Drawn& picture : readDrawings(file)) files[picture.file].push_back(std::move(picture));
  std::vector<std::pair<const std::string, Drawings>*> atlases;
  for (auto& atlas : files) atlases.push_back(&atlas);
  std::ranges::stable_sort(atlases, std::greater(), [](const auto* atlas) { return atlas->second.size(); });
  inParallel(atlases.size(), [&](size_t i) {
    auto& [file, pictures] = *atlases[i];
    writeAtlas(assets / file, std::move(pictures), described(file));
  });
}

void writeSounds(const std::filesystem::path& folder) {
  const std::vector<SoundRow> all = sounds();
  inParallel(all.size(), [&](size_t i) {
    const SoundRow& row = all[all.size() - 1 - i];  // the long ones stand last
    Tape tape(row.seconds, row.looped);
    row.compose(tape);
    tape.settle(row.peak);
    writeVorbis(folder / (row.name + ".mp3"), tape);
  });
}
}  // namespace

int main(int count, char** words) try {
  if (count < 3) return std::fputs("usage: sample FOLDER DRAWINGS...   writes all sample assets below FOLDER\n", stderr), 2;
  const std::filesystem::path assets = std::filesystem::path(words[1]) / "assets";
  writeParticles(assets / "particle/particle.byt");
  writeFont(assets / "font/fzzy_GBK.ttf", findFont(textFont));
  writeFont(assets / "font/test_fzhl.ttf", findFont(titleFont));
  writeTables(assets / "data");
  writeFields(assets / "map/mapData");
  writePictures(assets, {words + 2, words + count});
  writeSounds(assets / "sound");
  writeConfig(words[1]);
} catch (const std::exception& error) {
  return std::fprintf(stderr, "sample: %s\n", error.what()), 1;
}
