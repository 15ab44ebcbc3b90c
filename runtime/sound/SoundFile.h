#pragma once
#include <string_view>

namespace SoundFile {
// What a decoder could make of a file at most, in seconds, whatever the file says of its length. Throws std::runtime_error for
// one that no decoder should see: it is neither wav, Ogg Vorbis nor mp3, or no sound of the game has such a rate or width.
double longest(std::string_view file);
}  // namespace SoundFile
