/*
 * Starts the client from the command line: it opens the window, sets up folders, log, hosts and
 * device services, and then runs the launcher. A player's run stays in the loop until that ends; a
 * pilot's run flies its road instead and reports whether it worked. The process ends with 0 when
 * all went well, 1 for a failed road or another error, and 2 for a wrong call.
 */
#include <fstream>
#include <iostream>

#include "game/platform/AneFace.h"
#include "game/platform/pilot/Pilot.h"
#include "launcher/Hosts.h"
#include "launcher/Launcher.h"
#include "launcher/Options.h"
#include "runtime/core/Log.h"
#include "runtime/core/Random.h"
#include "runtime/device/DesktopBrowser.h"
#include "runtime/device/DesktopToolkit.h"
#include "runtime/device/DesktopVoice.h"
#include "runtime/device/Extensions.h"
#include "runtime/device/Keyring.h"
#include "runtime/files/Files.h"

namespace {
constexpr const char* name = "烽火三国";

// What a pilot's client remembers goes with it.
struct EmptyFolder {
  std::filesystem::path path;
  EmptyFolder() {
    // mkdtemp() writes the real name over the six X, so it needs a string of its own to change.
    std::string name = std::filesystem::temp_directory_path() / "client-XXXXXX";
    if (!mkdtemp(name.data())) throw std::system_error(errno, std::generic_category(), name);
    path = name;
  }
  ~EmptyFolder() { std::filesystem::remove_all(path); }
};

void equip(const std::filesystem::path& storage) {
  Extensions::toolkit = make<DesktopToolkit>(Hosts::start(), storage / "device.json");
  Extensions::credentials = make<Keyring>();
  Extensions::webView = Extensions::browser = make<DesktopBrowser>();
  Extensions::voice = make<DesktopVoice>((storage / "voice").string(), Hosts::voice());
}

void bindFonts(const std::filesystem::path& folder) {
  // With the error code a missing folder gives an empty walk instead of an exception.
  std::error_code none;
  for (const auto& font : std::filesystem::directory_iterator(folder, none))
    if (font.path().extension() == ".ttf") Fonts::bind(font.path().stem().string(), font.path().string());
}

bool fly(Screen& screen, const Options& options) {
  const std::string& road = options.pilot;
  // A fixed seed, so that the same road meets the same random numbers each time.
  Random::seed(1);
  std::ifstream file(road);
  if (road != "-" && !file) throw std::invalid_argument("there is no road " + road);
  const bool worked = Pilot(screen, options.host + "/console").fly(road == "-" ? std::cin : file, std::cout);
  // A log at out/run.log gives out/failed.png; without a folder in that path the picture lands in
  // the current one.
  if (!worked) screen.save(std::filesystem::path(options.log).replace_filename("failed.png"));  // beside the log
  return worked;
}

bool run(const Options& options, const std::filesystem::path& storage) {
  // Set before the screen opens its window. The 0 leaves a value from the user's environment as it
  // is.
  setenv("SDL_VIDEO_WAYLAND_WMCLASS", name, 0);          // what taskbars call it
  setenv("SDL_VIDEO_X11_WMCLASS", "Fenghuo Sanguo", 0);  // there it can't be Chinese
  Screen screen(name, options.width, options.height);
  screen.fitStage(screen.pixels());
  screen.draw();  // what takes longer comes behind the first frame
  screen.setIcon(options.assets / "assets/icon.png");
  // The order matters from here: the log may lie in this folder, and equip() takes addresses from
  // Hosts, which have to be read first.
  std::filesystem::create_directories(storage);
  if (options.log != "-") Log::keepIn(options.log.empty() ? storage / "device.log" : std::filesystem::path(options.log));
  Files::setFolders(options.assets, storage);
  Hosts::read(options.assets, options.host);
  equip(storage);
  AneFace::logStep("第一帧");
  bindFonts(options.assets / "assets/font");
  const auto launcher = make<Launcher>(screen);
  launcher->start();
  if (!options.pilot.empty()) return fly(screen, options);
  Loop::run();
  return true;
}
}  // namespace

int main(int count, char** words) try {
  const Options options = Options::read({words + 1, words + count});
  if (options.help) return std::cout << Options::usage(), 0;
  // The temporary folder lives until the whole expression is done, so it is removed only after
  // run() has returned or thrown.
  const bool worked = options.storage.empty() ? run(options, EmptyFolder().path) : run(options, options.storage);
  // std::logic_error, which covers std::invalid_argument, has to be caught before its base
  // std::exception, or no wrong call would show the usage.
  return worked ? 0 : 1;
} catch (const std::logic_error& error) {
  std::cerr << "launcher: " << error.what() << "\n" << Options::usage();
  return 2;
} catch (const std::exception& error) {
  std::cerr << "launcher: " << error.what() << "\n";
  return 1;
}
