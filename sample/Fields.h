#pragma once
#include <filesystem>

// Writes what says of each scene which field it is fought on, and where the armies' grid lies there.
void writeFields(const std::filesystem::path& folder);
