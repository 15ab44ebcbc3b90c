/*
 * Writes samples as a plain wav file, recognises such files and makes up a hum. Writing and
 * checking both build the head with headOf(), so the two can't drift apart.
 */
#include "runtime/sound/Wave.h"

#include <cmath>
#include <numbers>

namespace {
void append(std::string& to, uint32_t value, int bytes) {
  for (int i = 0; i < bytes; ++i) to += static_cast<char>(value >> 8 * i);
}

constexpr uint32_t width = 2;

std::string headOf(uint32_t size) {
  // The size after RIFF leaves out the first 8 of the head's 44 bytes, hence 36.
  constexpr uint32_t head = 36, plain = 1, lanes = 1;
  std::string file = "RIFF";
  append(file, head + size, 4);
  append(file += "WAVEfmt ", 16, 4);
  append(file, plain, 2), append(file, lanes, 2);
  append(file, Wave::rate, 4), append(file, Wave::rate * width, 4);
  append(file, width, 2), append(file, 8 * width, 2);
  append(file += "data", size, 4);
  return file;
}
}  // namespace

std::string Wave::file(const Samples& samples) {
  std::string file = headOf(static_cast<uint32_t>(samples.size() * width));
  for (const int16_t sample : samples) append(file, static_cast<uint16_t>(sample), 2);
  return file;
}

bool Wave::isOne(std::string_view file) {
  const size_t head = headOf(0).size(), most = head + longest * rate * width;
  // The head is built anew from the real size, so a wrong length in the file fails the comparison.
  // A head without samples is turned down, as is anything above 44 + 60 * 8000 * 2 = 960044 bytes.
  return file.size() > head && file.size() <= most && file.starts_with(headOf(static_cast<uint32_t>(file.size() - head)));
}

Wave::Samples Wave::hum(double seconds) {
  Samples samples(static_cast<size_t>(seconds * rate));
  for (size_t i = 0; i < samples.size(); ++i) {
    const double time = static_cast<double>(i) / rate, beat = std::fmod(time, 0.5);
    // Of every three beats of half a second the second is higher. The swell is 0 at both ends of a
    // beat, so the tone changes in silence, without a click.
    const double tone = static_cast<int>(time * 2) % 3 == 1 ? 294 : 220, swell = std::sin(std::numbers::pi * beat / 0.5);
    samples[i] = static_cast<int16_t>(6000 * swell * std::sin(2 * std::numbers::pi * tone * time));
  }
  return samples;
}
