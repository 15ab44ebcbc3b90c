#pragma once
#include <cstdint>
#include <random>

// All chance comes from here, so that a seed repeats a run.
namespace Random {
inline std::mt19937& engine() {
  static std::mt19937 engine{std::random_device{}()};
  return engine;
}
inline void seed(uint32_t value) { engine().seed(value); }
inline double unit() { return engine()() / 4294967296.0; }                                // 0 up to, not with, 1
inline int below(int count) { return count > 0 ? static_cast<int>(unit() * count) : 0; }  // 0 to count - 1
inline double between(double low, double high) { return low + unit() * (high - low); }
}  // namespace Random
