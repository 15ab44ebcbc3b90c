#pragma once
#include <filesystem>

#include "sample/Catalogue.h"

// A drawn picture on its way into the atlas of its file.
struct Drawn {
  std::string file, name;
  Canvas canvas;
  int left = 0, top = 0, fullWidth = 0, fullHeight = 0;  // of the whole picture, where only a part of it is kept
};
using Drawings = std::vector<Drawn>;

Drawings drawAll(const FilePictures& pictures);  // throws std::runtime_error with all that are cut off at an edge

// Kept between the program that draws them and the one that packs them.
void writeDrawings(const std::filesystem::path& file, const Drawings& drawings);
Drawings readDrawings(const std::filesystem::path& file);
