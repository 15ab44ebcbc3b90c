#pragma once
#include <cstdint>
#include <vector>

constexpr int sampleRate = 32000;

// A sound being made. On a looped tape everything that rings past its end goes on at its beginning, so that the loop has no seam.
class Tape {
 public:
  Tape(double seconds, bool looped) : data_(static_cast<size_t>(seconds * sampleRate)), looped_(looped) {}

  // The instruments: all begin at `at` seconds; a strength of 1 is loud.
  void pluck(double at, double hertz, double strength, double ring = 2.5);  // zither
  void flute(double at, double hertz, double strength, double length);
  void bell(double at, double hertz, double strength, double ring = 2);
  void drum(double at, double hertz, double strength, double ring = 0.5);
  void wood(double at, double hertz, double strength);
  void rush(double at, double strength, double length, double from,
            double until);  // wind, a blade, paper: noise whose pitch moves

  void room(double amount);  // echoes of a hall
  void settle(double peak);  // brings the loudest moment to `peak` and rounds off the ends
  const std::vector<float>& data() const { return data_; }

 private:
  template <class Voice>
  void play(double at, double length, Voice voice);

  std::vector<float> data_;
  bool looped_;
};
