#include <atomic>
#include <cstdio>
#include <exception>
#include <map>
#include <mutex>
#include <set>
#include <thread>

#include "sample/Atlas.h"
#include "sample/Catalogue.h"
#include "sample/Config.h"
#include "sample/Fields.h"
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

// Spreads the jobs over all cores; the first failure ends them all.
void inParallel(size_t count, const std::function<void(size_t)>& job) {
  std::atomic<size_t> next = 0;
  std::mutex guard;
  std::exception_ptr failure;
  const auto work = [&] {
    try {
      for (size_t i = next++; i < count; i = next++) job(i);
    } catch (...) {
      const std::lock_guard lock(guard);
      failure = std::current_exception(), next = count;
    }
  };
  std::vector<std::jthread> threads(std::max(1u, std::thread::hardware_concurrency()));
  for (std::jthread& thread : threads) thread = std::jthread(work);
  threads.clear();
  if (failure) std::rethrow_exception(failure);
}

void writePictures(const std::filesystem::path& assets) {
  std::map<std::string, std::vector<FilePicture>> files;
  for (FilePicture& picture : catalogue()) files[picture.file].push_back(std::move(picture));
  struct Sheet {
    std::string file;
    std::vector<FilePicture> pictures;
    std::vector<Drawn> drawn;
    std::atomic<size_t> left;
  };
  std::vector<std::pair<Sheet*, size_t>> jobs;
  std::vector<std::unique_ptr<Sheet>> sheets;
  for (auto& [file, pictures] : files) {
    Sheet& sheet = *sheets.emplace_back(new Sheet{file, std::move(pictures), {}, {}});
    sheet.left = sheet.pictures.size();
    for (const FilePicture& p : sheet.pictures)
      jobs.emplace_back(&sheet, sheet.drawn.size()), sheet.drawn.push_back({p.name, Canvas(1, 1)});
  }
  std::stable_sort(jobs.begin(), jobs.end(), [](const auto& a, const auto& b) {  // the large ones first
    const FilePicture &p = a.first->pictures[a.second], &q = b.first->pictures[b.second];
    return p.width * p.height > q.width * q.height;
  });
  inParallel(jobs.size(), [&](size_t i) {
    auto [sheet, index] = jobs[i];
    const FilePicture& picture = sheet->pictures[index];
    Canvas canvas(picture.width, picture.height);
    picture.draw(canvas);
    if (sheet->file.starts_with("army/"))
      sheet->drawn[index] = trimmed(picture.name, canvas);  // 52 frames, each mostly empty
    else
      sheet->drawn[index].canvas = std::move(canvas);
    if (--sheet->left == 0) writeAtlas(assets / sheet->file, std::move(sheet->drawn), described(sheet->file));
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
  if (count != 2)
    return std::fputs(
               "usage: sample FOLDER   draws all sample assets below FOLDER\n       sample --list   prints the name of every "
               "picture\n",
               stderr),
           2;
  if (std::string(words[1]) == "--list") {
    for (const FilePicture& p : catalogue()) std::printf("%s\n", p.name.c_str());
    return 0;
  }
  const std::filesystem::path assets = std::filesystem::path(words[1]) / "assets";
  writeParticles(assets / "particle/particle.byt");
  writeFont(assets / "font/fzzy_GBK.ttf", findFont(textFont));
  writeFont(assets / "font/test_fzhl.ttf", findFont(titleFont));
  writeTables(assets / "data");
  writeFields(assets / "map/mapData");
  writePictures(assets);
  writeSounds(assets / "sound");
  writeConfig(words[1]);
} catch (const std::exception& error) {
  return std::fprintf(stderr, "sample: %s\n", error.what()), 1;
}
