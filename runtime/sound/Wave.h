#pragma once
#include <cstdint>
#include <string>
#include <vector>

// Speech as a file: one lane, 16 bits.
namespace Wave {
inline constexpr int rate = 8000;
using Samples = std::vector<int16_t>;
std::string file(const Samples& samples);
bool isOne(const std::string& file);
Samples hum(double seconds);  // what is heard where nobody can speak
}  // namespace Wave
