#pragma once
#include <filesystem>

// Writes the data of all named particle effects.
void writeParticles(const std::filesystem::path& file);
