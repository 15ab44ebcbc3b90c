// What it costs to open a window for the first time, for each that there is, in the city of a lord who has played for long.
#include "bench/Measure.h"
#include "tests/support/World.h"

namespace {
struct City : World {
  City() { SetUpTestSuite(), SetUp(); }
  ~City() override { TearDownTestSuite(); }
  void TestBody() override {}

  static double open(const std::string& name, const Value& data) {
    const double before = Measure::threadMs();
    WindowManager::openWindow(name, data);
    for (int i = 0; i < 3; ++i) Loop::pass(1 / 60.0);  // its pictures come, it is built, it is drawn
    const double took = Measure::threadMs() - before;
    settle();
    WindowManager::disposeAllWindow();
    return took;
  }
  std::pair<double, std::string> slowest() const {
    std::pair<double, std::string> slowest;
    for (const std::string& name : WindowManager::boundNames())
      for (const Value& data : openings(name)) slowest = std::max(slowest, {open(name, data), name});
    return slowest;
  }
};
}  // namespace

int main() {
  setenv("GALLIUM_NOOP", "1", 1);
  std::filesystem::current_path(Measure::folder());
  const auto [took, name] = City().slowest();
  return Measure::atMost(("windows: ms to open the slowest, " + name).c_str(), took, 8) ? 0 : 1;
}
