#include "sample/sound/Tape.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "sample/art/Noise.h"

namespace {
constexpr double turn = 2 * std::numbers::pi;
double fadeIn(double t, double length) { return t < length ? t / length : 1; }
}  // namespace

template <class Voice>
void Tape::play(double at, double length, Voice voice) {
  const auto start = static_cast<size_t>(at * sampleRate), count = static_cast<size_t>(length * sampleRate);
  for (size_t i = 0; i < count; ++i) {
    if (start + i >= data_.size() && !looped_) return;
    const double t = static_cast<double>(i) / sampleRate;
    data_[(start + i) % data_.size()] += static_cast<float>(voice(t) * std::min(1.0, (length - t) * 60));
  }
}

// A string: a burst of noise that runs round in a loop and loses its edges. The last fraction of the loop's length, which
// whole samples can't hold, is an allpass filter: without it high notes are out of tune.
void Tape::pluck(double at, double hertz, double strength, double ring) {
  const double turnaround = sampleRate / hertz - 0.46;
  const auto length = static_cast<size_t>(turnaround - 0.1);
  const double rest = turnaround - static_cast<double>(length), tuning = (1 - rest) / (1 + rest);
  std::vector<double> string(length);
  Dice dice(static_cast<uint32_t>(hertz * 100));
  double last = 0, mean = 0;
  for (double& v : string) mean += v = last = last * 0.62 + dice.between(-1, 1) * 0.38;
  for (double& v : string) v -= mean / static_cast<double>(length);
  const double loss = std::pow(0.001, 1 / (ring * hertz));
  size_t here = 0;
  double before = 0, in = 0, tuned = 0;
  play(at, ring, [&](double t) {
    const double out = string[here], soft = (out * 0.54 + before * 0.46) * loss;
    before = out;
    tuned = tuning * (soft - tuned) + in;
    in = soft;
    string[here] = tuned;
    here = (here + 1) % length;
    return out * strength * fadeIn(t, 0.004);
  });
}

void Tape::flute(double at, double hertz, double strength, double length) {
  double phase = 0, breath = 0;
  Dice dice(static_cast<uint32_t>(hertz));
  play(at, length, [&](double t) {
    const double sway = 1 + 0.006 * std::sin(turn * 4.8 * t) * smooth(0.25, 0.9, t);
    phase += turn * hertz * sway / sampleRate;
    breath = breath * 0.9 + dice.between(-1, 1) * 0.1;
    const double swell = smooth(0, 0.12, t) * smooth(0, 0.3, length - t);
    return strength * 0.3 * swell * (std::sin(phase) + 0.28 * std::sin(2 * phase) + 0.1 * std::sin(3 * phase) + breath * 0.5);
  });
}

void Tape::bell(double at, double hertz, double strength, double ring) {
  constexpr std::pair<double, double> partials[] = {{1, 1}, {2.01, 0.5}, {2.76, 0.42}, {4.07, 0.25}, {5.43, 0.16}};
  play(at, ring, [&](double t) {
    double sum = 0;
    for (const auto& [ratio, share] : partials)
      sum += share * std::sin(turn * hertz * ratio * t) * std::exp(-t * 5 * std::sqrt(ratio) / ring);
    return sum * strength * 0.3 * fadeIn(t, 0.002);
  });
}

void Tape::drum(double at, double hertz, double strength, double ring) {
  double phase = 0, skin = 0;
  Dice dice(static_cast<uint32_t>(hertz * 7));
  play(at, ring * 2, [&](double t) {
    phase += turn * hertz * (1 + 1.4 * std::exp(-t * 34)) / sampleRate;
    skin = skin * 0.8 + dice.between(-1, 1) * 0.2;
    return strength * (std::sin(phase) * std::exp(-t * 3.4 / ring) + skin * 0.9 * std::exp(-t * 60)) * fadeIn(t, 0.001);
  });
}

void Tape::wood(double at, double hertz, double strength) {
  play(at, 0.12, [&](double t) {
    return strength * 0.7 * (std::sin(turn * hertz * t) + 0.4 * std::sin(turn * hertz * 2.7 * t)) * std::exp(-t * 55) *
           fadeIn(t, 0.0008);
  });
}

void Tape::rush(double at, double strength, double length, double from, double until) {
  double low = 0, band = 0;
  Dice dice(static_cast<uint32_t>(from + until));
  play(at, length, [&](double t) {
    const double pitch = from * std::pow(until / from, t / length),
                 f = 2 * std::sin(std::numbers::pi * std::min(pitch, sampleRate / 7.0) / sampleRate);
    const double high = dice.between(-1, 1) - low - 0.5 * band;
    band += f * high, low += f * band;
    return strength * 0.5 * band * std::sin(std::numbers::pi * t / length);
  });
}

void Tape::room(double amount) {
  constexpr double delays[] = {0.0297, 0.0371, 0.0411, 0.0437, 0.0531, 0.0673};
  std::vector<float> wet(data_.size());
  for (const double delay : delays) {
    const auto gap = static_cast<size_t>(delay * sampleRate);
    std::vector<float> line(gap);
    float dull = 0;
    for (int round = looped_ ? 0 : 1; round < 2; ++round)  // a loop is heard twice, so that its end echoes in its beginning
      for (size_t i = 0; i < data_.size(); ++i) {
        float& echo = line[i % gap];
        dull = dull * 0.45f + echo * 0.55f;
        if (round) wet[i] += echo;
        echo = data_[i] + dull * 0.8f;
      }
  }
  for (size_t i = 0; i < data_.size(); ++i) data_[i] += wet[i] * static_cast<float>(amount / std::size(delays));
}

void Tape::settle(double peak) {
  float loudest = 0.0001f;
  for (const float v : data_) loudest = std::max(loudest, std::abs(v));
  const size_t edge = looped_ ? sampleRate / 400 : std::min<size_t>(data_.size() / 4, sampleRate / 12);
  for (size_t i = 0; i < data_.size(); ++i) {
    const size_t end = data_.size() - 1 - i, near = looped_ ? std::min(i, end) : end;
    data_[i] *= static_cast<float>(peak) / loudest * (near < edge ? static_cast<float>(near) / static_cast<float>(edge) : 1);
  }
}
