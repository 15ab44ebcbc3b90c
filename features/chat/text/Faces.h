#pragma once
#include <string>
#include <string_view>
#include <vector>

// The faces that a line can hold, by number from 1. One is written as its name: "[微笑]".
namespace Faces {
inline constexpr int count = 30;
std::string tag(int face);
int getFaceIndexByName(std::string_view tag);  // also of "[01]", as some clients write it; 0: no face

// Takes the faces out of a text, and puts this in their places.
std::vector<int> take(std::string& text, std::string_view place);
}  // namespace Faces
