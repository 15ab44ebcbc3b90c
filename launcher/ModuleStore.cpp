#include "launcher/ModuleStore.h"

#include <dlfcn.h>
#include <sys/mman.h>
#include <unistd.h>
#include <filesystem>
#include <stdexcept>

#include "runtime/core/Log.h"
#include "runtime/files/Files.h"

namespace {
const std::string moduleName = "gameClient.so", versionName = "game.ver";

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

void ModuleStore::store(const std::string& description, const std::string& module) {
  Files::write(moduleName, module);
  Files::write(versionName, description);
}

void ModuleStore::forget() {
  std::error_code ignored;
  for (const std::string& name : {versionName, moduleName})
    std::filesystem::remove(Files::locate(std::string(Files::storage) + name), ignored);
}

ModuleStore::Start ModuleStore::load(const std::string& module) {
  struct Memory {
    const int file = memfd_create("gameClient", MFD_CLOEXEC);
    ~Memory() { close(file); }
  } memory;
  for (size_t done = 0; done < module.size();) {
    const ssize_t written = write(memory.file, module.data() + done, module.size() - done);
    if (written < 0) throw std::runtime_error("no memory for the main module");
    done += static_cast<size_t>(written);
  }
  return open("/proc/self/fd/" + std::to_string(memory.file));
}

ModuleStore::Start ModuleStore::loadShipped() { return open(shippedModule()); }
