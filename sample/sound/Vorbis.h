#pragma once
#include <filesystem>

#include "sample/sound/Tape.h"

void writeVorbis(const std::filesystem::path& file, const Tape& tape);
