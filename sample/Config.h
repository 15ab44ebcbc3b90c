#pragma once
#include <filesystem>

// Writes what the client reads before its first picture: where the services are, and which files to load. `folder` already holds
// the assets.
void writeConfig(const std::filesystem::path& folder);
