#pragma once
#include "launcher/HotSwap.h"

// The main module that came with the application, and the newer one that an update has stored. Loaded into this process, either
// works on the launcher's runtime and statics.
namespace ModuleStore {
using Start = void (*)();

struct Stored {
  HotSwap description;
  std::string module;
};
std::optional<Stored> stored();                                         // one that isn't as its description says is removed
std::optional<HotSwap> shipped();                                       // what came with the application
void store(const std::string& description, const std::string& module);  // throws std::system_error

Start load(const std::string& module);  // throws std::runtime_error
Start loadShipped();                    // likewise
void forget();
}  // namespace ModuleStore
