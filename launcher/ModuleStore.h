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
std::optional<Stored> stored();    // none that is refused; one that isn't as its description says is removed
std::optional<HotSwap> shipped();  // what came with the application
bool store(const std::string& description, const std::string& module);

// Throws std::runtime_error, also for a module that was made for another launcher. A start that doesn't reach the login page
// is remembered: the next one does without this module, then it has a second chance, and no third.
Start load(const std::string& module);
Start loadShipped();  // throws likewise
void passed();        // the login page is there
bool isRefused(const HotSwap& description);
void forget();
}  // namespace ModuleStore
