#pragma once
#include <filesystem>

#include "sample/Catalogue.h"

struct Drawn {
  std::string name;
  Canvas canvas;
  int left = 0, top = 0, fullWidth = 0, fullHeight = 0;  // of the whole picture, where only a part of it is kept
};
Drawn trimmed(std::string name, const Canvas& picture);

// Writes the pictures of one file: a texture, and its description where the client looks for one.
void writeAtlas(const std::filesystem::path& file, std::vector<Drawn> pictures, bool described);
void writePng(const std::filesystem::path& file, const Canvas& canvas);
