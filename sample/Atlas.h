#pragma once
#include "sample/Drawn.h"

// Writes the pictures of one file: a texture, and its description where the client looks for one.
void writeAtlas(const std::filesystem::path& file, Drawings pictures, bool described);
void writePng(const std::filesystem::path& file, const Canvas& canvas);
