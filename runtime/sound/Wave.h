#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

// Speech as a file: one lane, 16 bits.
namespace Wave {
inline constexpr int rate = 8000, longest = 60;  // seconds
using Samples = std::vector<int16_t>;
std::string file(const Samples& samples);
bool isOne(std::string_view file);  // as file() writes them, byte for byte, and not too long
Samples hum(double seconds);        // for those who have nothing to say
}  // namespace Wave
