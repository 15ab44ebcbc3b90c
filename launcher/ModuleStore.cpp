/*
 * Keeps the stored main module with its description, opens it or the shipped one in this process,
 * and remembers starts that failed. load() writes the trial before it opens the module, so even a
 * crash leaves its mark, and passed() removes it. At the next start refused() reads the trial,
 * moves it on and settles which digest this run does without. It must be asked before load()
 * writes, or the module just started would be taken for the one to pass over.
 */
#include "launcher/ModuleStore.h"

#include <LauncherFit.h>
#include <dlfcn.h>
#include <sys/mman.h>
#include <unistd.h>
#include <algorithm>
#include <filesystem>
#include <sstream>
#include <stdexcept>

#include "runtime/core/Log.h"
#include "runtime/data/Md5.h"
#include "runtime/files/Files.h"

namespace {
const std::string moduleName = "gameClient.so", versionName = "game.ver", trialName = "game.trial";

// How often the stored module was started, or passed over, without reaching the login page.
struct Trial {
  std::string module;  // its digest
  int count = 0;

  static Trial last() {
    Trial trial;
    // With nothing stored the module stays empty and the count 0, which refuses nothing.
    std::istringstream(Files::readStored(trialName).value_or("")) >> trial.module >> trial.count;
    return trial;
  }
  void write() const { Files::write(trialName, module + " " + std::to_string(count)); }
};
// A module's first load writes 1. The next start raises that to 2 and passes it over; the one
// after finds 2, lets it load, and load() makes it 3, which refuses it from then on.
constexpr int passedOver = 1, lastChance = 2, given = 3;

// Decided once a run: the module that this start does without.
const std::string& refused() {
  static const std::string module = [] {
    Trial trial = Trial::last();
    if (trial.count == passedOver) trial.count = lastChance, trial.write();
    else if (trial.count < given) trial.module.clear();
    return trial.module;
  }();
  return module;
}

std::filesystem::path shippedModule() { return std::filesystem::read_symlink("/proc/self/exe").replace_filename(moduleName); }

ModuleStore::Start open(const std::string& path) {
  void* module = dlopen(path.c_str(), RTLD_NOW);
  void* start = module ? dlsym(module, "startGame") : nullptr;
  if (!start) throw std::runtime_error(dlerror());
  return reinterpret_cast<ModuleStore::Start>(start);
}
}  // namespace

std::optional<ModuleStore::Stored> ModuleStore::stored() {
  try {
    const auto description = Files::readStored(versionName);
    auto module = Files::readStored(moduleName);
    if (!description && !module) return {};
    const HotSwap about = HotSwap::read(description.value_or(""));
    // Asked before the bytes are checked: a refused module keeps its files for the second chance.
    if (isRefused(about)) return {};
    if (about.describes(module.value_or(""))) return Stored{about, std::move(*module)};
    Log::warn("the stored main module isn't what its description says");
  } catch (const std::exception& error) {
    Log::warn(std::string("the stored main module: ") + error.what());
  }
  forget();
  return {};
}

std::optional<HotSwap> ModuleStore::shipped() {
  if (!std::filesystem::exists(shippedModule())) return {};
  try {
    return HotSwap::read(Files::read("hotswap.xml"));
  } catch (const std::exception& error) {
    Log::warn(std::string("hotswap.xml: ") + error.what());
    return HotSwap();  // older than any other
  }
}

bool ModuleStore::store(const std::string& description, const std::string& module) {
  // The description goes last. If it fails, the old one stands beside the new module, and stored()
  // removes both once they don't match.
  return Files::write(moduleName, module) && Files::write(versionName, description);
}

void ModuleStore::forget() {
  for (const std::string& name : {versionName, moduleName}) Files::discard(name);
}

bool ModuleStore::isRefused(const HotSwap& description) {
  // Only the description's side is lowered, so a match needs a recorded digest in lower case.
  return !refused().empty() &&
         std::ranges::equal(refused(), description.ver, {}, {}, [](unsigned char c) { return std::tolower(c); });
}

void ModuleStore::passed() {
  // A refused module's trial outlives a start that did well without it, else its count would begin
  // anew.
  if (Trial::last().module != refused()) Files::discard(trialName);
}

ModuleStore::Start ModuleStore::load(const std::string& module) {
  Trial trial = Trial::last();
  const std::string digest = md5(module);
  const bool fits = module.find(LAUNCHER_FIT) != module.npos;
  // A module without this launcher's mark gets 3 at once, and so no second chance.
  trial.count = !fits ? given : trial.module == digest ? trial.count + 1 : 1;
  trial.module = digest;
  trial.write();
  if (!fits) throw std::runtime_error("it was made for another launcher");
  struct Memory {
    const int file = memfd_create("gameClient", MFD_CLOEXEC);
    ~Memory() { close(file); }
  } memory;
  // write() may take less than it is given. A file that couldn't be created shows here too, as a
  // failed write.
  for (size_t done = 0; done < module.size();) {
    const ssize_t written = write(memory.file, module.data() + done, module.size() - done);
    if (written < 0) throw std::runtime_error("no memory for the main module");
    done += static_cast<size_t>(written);
  }
  return open("/proc/self/fd/" + std::to_string(memory.file));
}

ModuleStore::Start ModuleStore::loadShipped() { return open(shippedModule()); }
