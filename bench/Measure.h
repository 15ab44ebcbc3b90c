#pragma once
#include <sys/resource.h>
#include <time.h>

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <functional>
#include <string>

// What every measure prints, and how it keeps time: CPU time of this thread, which other programs don't disturb much.
namespace Measure {
inline double threadMs() {
  timespec time;
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return 1000.0 * time.tv_sec + time.tv_nsec / 1e6;
}

// The time of one `step` in the quietest of several rounds.
inline double best(const std::function<void()>& step, int steps = 60, int rounds = 10) {
  double least = 1e9;
  for (int round = 0; round < rounds; ++round) {
    const double start = threadMs();
    for (int i = 0; i < steps; ++i) step();
    least = std::min(least, (threadMs() - start) / steps);
  }
  return least;
}

// Where this program was built, with the client and its art beside it.
inline std::filesystem::path folder() { return std::filesystem::read_symlink("/proc/self/exe").parent_path(); }

// The most that the real client takes on a road, with all its art. Asked first: a child counts what this process has taken as its
// own.
inline double clientMegabytes(const std::string& road) {
  const std::string drivers = "SDL_VIDEODRIVER=offscreen SDL_AUDIODRIVER=dummy GALLIUM_NOOP=1";
  const std::string run =
      "cd '" + folder().string() + "' && " + drivers + " ../../scripts/client . --pilot ../../tests/roads/" + road;
  if (std::system((run + " >" + road + ".log 2>&1").c_str())) return 1e9;
  rusage used;
  getrusage(RUSAGE_CHILDREN, &used);
  return static_cast<double>(used.ru_maxrss) / 1024;
}

inline bool print(const char* name, double figure, const char* sign, double goal, bool holds) {
  std::printf("%s  %.3f  %s %g  %s\n", name, figure, sign, goal, holds ? "holds" : "short");
  return holds;
}
inline bool atMost(const char* name, double figure, double goal) { return print(name, figure, "at most", goal, figure <= goal); }
inline bool atLeast(const char* name, double figure, double goal) {
  return print(name, figure, "at least", goal, figure >= goal);
}
}  // namespace Measure
