/*
 * Brings up a client with no visible window or sound, loads what a measure needs and lets it wait
 * for conditions. Constructing a BenchClient picks the drivers, opens the screen, holds the clock,
 * fills the tables and loads the shared pages; after that the measure drives the frames itself.
 * Files arrive while frames pass, so both loaders first ask and then run the loop until the files
 * are there.
 */
#pragma once
#include <chrono>

#include "bench/Measure.h"
#include "game/assets/Asset.h"
#include "game/assets/ModuleAssetManager.h"
#include "game/assets/ResidentAssetManager.h"
#include "game/core/App.h"
#include "game/ui/ButtonBus.h"
#include "game/ui/LayerManager.h"
#include "runtime/Loop.h"
#include "runtime/Screen.h"
#include "runtime/files/Files.h"
#include "sample/Pages.h"
#include "sample/tables/SampleTables.h"

// The client's ground as measures need it: tables, shared pictures, layers and clock.
struct BenchClient {
  enum class Drawing { discarded, software };  // discarded by the driver: the client's own work is measured
  struct Wish {
    Point stage = {1138, 640};
    std::filesystem::path files = Measure::folder() / "assets";
    Drawing drawing = Drawing::discarded;
  };
  Screen screen;

  BenchClient() : BenchClient(Wish()) {}
  // The comma sets the environment before Screen is constructed, since SDL and the graphics driver
  // read it as they start.
  explicit BenchClient(const Wish& wish) : screen((chooseDrivers(wish.drawing), "bench"), 1138, 640) {
    Clock::hold();
    fillTables();
    Files::setFolders(wish.files, std::filesystem::temp_directory_path());
    screen.stage().setSize(wish.stage);
    LayerManager::build(screen.stage());
    App::timer.start();
    ButtonBus::start();
    for (const std::string& page : Pages::shared(wish.files / "assets")) load(ModuleAssetManager::instance(), page);
  }

  static void load(BaseAssetManager& manager, const std::string& file) {
    const std::string url = Asset::url + file;
    manager.loadAssets(url);
    until([&] { return manager.hasAsset(url); });
  }
  static void loadScene() {
    ResidentAssetManager& resident = ResidentAssetManager::instance();
    bool ready = false;
    for (const char* file : {"res/mainScene.atf", "res/mainScene.xml", "particle/particle.byt"})
      resident.addEnqueue(Asset::url + file);
    // The callback writes to a local, so this method must not return before progress has reached
    // 1.
    resident.loadQueue({&resident, [&](double progress) { ready = progress == 1; }});
    until([&] { return ready; });
  }
  static void until(auto met) {
    // Patience runs on the real clock, because the passes below count 1/60 each however long they
    // take.
    const auto patience = std::chrono::steady_clock::now() + std::chrono::minutes(1);
    while (!met()) {
      if (std::chrono::steady_clock::now() > patience) std::fputs("What is to be measured doesn't come.\n", stderr), std::exit(1);
      Loop::pass(1 / 60.0);
    }
  }

 private:
  static void chooseDrivers(Drawing drawing) {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    setenv(drawing == Drawing::discarded ? "GALLIUM_NOOP" : "LIBGL_ALWAYS_SOFTWARE", "1", 1);
  }
};
