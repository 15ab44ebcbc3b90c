#pragma once
#include <filesystem>

#include "sample/Catalogue.h"

struct Drawn {
  std::string name;
  Canvas canvas;
};

// Writes the pictures of one file: a texture, and its description where the client looks for one.
void writeAtlas(const std::filesystem::path& file, std::vector<Drawn> pictures, bool described);
void writePng(const std::filesystem::path& file, const Canvas& canvas);
