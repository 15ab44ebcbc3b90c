#pragma once
#include <filesystem>

#include "runtime/device/Toolkit.h"

// Where the services are, and as what the client comes to them.
namespace Hosts {
// Reads host.xml and settings.xml. `host` is another folder to take them from, or one address that has all services; empty for
// the application's own.
void read(const std::filesystem::path& application, const std::string& host);
Toolkit::Start start();  // what the settings say of updates and of the platform
std::string voice();     // where spoken messages are left for others
}  // namespace Hosts
