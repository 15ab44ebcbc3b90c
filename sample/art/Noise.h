/*
 * Hashes integers into repeatable pseudo-random numbers and builds smooth textures from them. Dice
 * walks through a sequence from a seed, while the noise functions keep no state: they hash grid
 * corners, blend between them and add up finer layers.
 */
#pragma once
#include <cmath>
#include <cstdint>

// Chance that depends on nothing but its arguments, so that every run and every thread draws the same picture.
inline uint32_t scramble(uint32_t v) {
  v ^= v >> 16, v *= 0x7FEB352Du, v ^= v >> 15, v *= 0x846CA68Bu;
  return v ^ v >> 16;
}

class Dice {
 public:
  // The added constant matters because scramble(0) is 0, which would leave a zero state stuck.
  explicit Dice(uint32_t seed) : state_(scramble(seed + 0x9E3779B9u)) {}
  // Dividing by 2^32 keeps the result below 1, so below(6) yields 0 to 5.
  double unit() { return (state_ = scramble(state_ + 0x9E3779B9u)) / 4294967296.0; }
  double between(double low, double high) { return low + unit() * (high - low); }
  int below(int count) { return static_cast<int>(unit() * count); }

 private:
  uint32_t state_;
};

inline double lattice(int x, int y, uint32_t seed) {
  // Unsigned arithmetic wraps, so negative coordinates are fine.
  return scramble(x * 374761393u + scramble(y * 668265263u + seed)) / 4294967296.0;
}

inline double noise(double x, double y, uint32_t seed = 0) {
  // Floor, unlike a plain cast, keeps the fractions within 0 to 1 for negative coordinates too.
  const int ix = static_cast<int>(std::floor(x)), iy = static_cast<int>(std::floor(y));
  const double fx = x - ix, fy = y - iy, u = fx * fx * (3 - 2 * fx), v = fy * fy * (3 - 2 * fy);
  const double top = lattice(ix, iy, seed) * (1 - u) + lattice(ix + 1, iy, seed) * u;
  const double low = lattice(ix, iy + 1, seed) * (1 - u) + lattice(ix + 1, iy + 1, seed) * u;
  return top * (1 - v) + low * v;
}

// Clouds, ridges and paper: octaves of noise, from 0 to 1.
inline double cloud(double x, double y, int octaves, uint32_t seed = 0) {
  double sum = 0, weight = 0.5, total = 0;
  for (int i = 0; i < octaves; ++i, x *= 2.03, y *= 2.03, weight *= 0.5) sum += weight * noise(x, y, seed + i), total += weight;
  // Three octaves weigh 0.875 together; dividing by that restores the full range. At least one
  // octave is needed, or this is 0 / 0.
  return sum / total;
}

inline double smooth(double low, double high, double v) {
  // With low equal to high this is a hard step, as the division is never reached.
  const double t = v <= low ? 0 : v >= high ? 1 : (v - low) / (high - low);
  return t * t * (3 - 2 * t);
}
