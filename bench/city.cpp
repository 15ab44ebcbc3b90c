// What a frame of the living city costs, with everything in motion and left alone, and what the client takes for it.
#include <fstream>

#include "bench/City.h"
#include "bench/Client.h"
#include "bench/Measure.h"
#include "game/assets/ResidentAssetManager.h"
#include "sample/Atlas.h"
#include "sample/Particles.h"

namespace {
const std::filesystem::path folder = std::filesystem::temp_directory_path() / "bench_city";

// The sample art without its drawing: what is measured is ours.
void writeBlankArt() {
  std::map<std::string, Drawings> files;
  for (const FilePicture& picture : catalogue()) {
    const bool shared = picture.file == "ui/common" || picture.file == "ui/activityResource";
    if (shared || picture.file.starts_with("particle/"))
      files[picture.file].push_back({picture.file, picture.name, Canvas(picture.width, picture.height)});
  }
  for (auto& [file, pictures] : files) writeAtlas(folder / "assets" / file, std::move(pictures), !file.starts_with("particle/"));
  writeParticles(folder / "particle.byt");
}

// Every half second something rises, something is harvested, and a finger drags the map all the while.
void bustle(int frame) {
  Stage& stage = Screen::current()->stage();
  const int way = frame % 60;
  if (way == 0) stage.finger(0, Touch::Began, {500, 400});
  stage.finger(0, way == 59 ? Touch::Ended : Touch::Moved, {500, 400 - 3.f * static_cast<float>(std::min(way, 60 - way))});
  if (frame % 30) return;
  static uint32_t rises = 0;
  CityFacade::dataManager.updateBuild({{BuildId::HALL, BuildId::HALL, 40 + ++rises % 100, 0, 0}});
  App::gameBus.sendMsg(CityMsg::HARVESTED, frame % 60 ? BuildId::FARM : BuildId::MARKET);
}
}  // namespace

int main() {
  // First, since a child counts what this process has taken as its own.
  bool fine = Measure::atMost("city: peak memory of the client, MB", Measure::clientMegabytes("first_hour.road"), 250);
  writeBlankArt();
  BenchClient client({.files = folder});
  std::ifstream particles(folder / "particle.byt", std::ios::binary);
  ResidentAssetManager::instance().addByteArray("particle", std::string(std::istreambuf_iterator<char>(particles), {}));
  CityScene::enter();

  const auto frame = [] { Loop::pass(1 / 60.0); };
  for (int i = 0; i < 60; ++i) frame();
  fine &= Measure::atMost("city: % of a core, left alone", Measure::best(frame, 240) * 60 / 10, 5);
  int frames = 0, calls = 0;
  const double busy = Measure::best(
      [&] {
        bustle(frames++);
        frame();
        calls = std::max(calls, client.screen.painter().stats().drawCalls);
      },
      240);
  fine &= Measure::atMost("city: ms a frame, everything moving", busy, 1);
  fine &= Measure::atMost("city: draw calls", calls, 12);
  std::filesystem::remove_all(folder);
  return fine ? 0 : 1;
}
