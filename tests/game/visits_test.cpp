// What a lord of the lived-in world does, a line of the pilot at a time, and what comes of each: what it orders, what goes from
// the screen and what comes. Of a window that opens again it is what differs from the first time. tests/visits has a file for
// each feature, tests/accepted/visits what somebody has read of it.
#include <fstream>

#include "runtime/core/Random.h"
#include "tests/support/Accepted.h"
#include "tests/support/ReadWorld.h"

namespace {
using std::filesystem::path;
const path folder = SOURCE_FOLDER "/tests/visits";

std::vector<std::string> files() {
  std::vector<std::string> all;
  for (const auto& file : std::filesystem::directory_iterator(folder)) all.push_back(file.path().stem());
  std::ranges::sort(all);
  return all;
}

struct Visits : ReadWorld, testing::WithParamInterface<std::string> {
  static Lines words() {
    Lines lines = shown();
    for (ScrollView* view : all<ScrollView>(*LayerManager::windowLayer))
      if (view->maxScrollPosition() > 0) lines.push_back("scrolled by " + std::to_string(std::lround(view->scrollPosition())));
    return lines;
  }
  // Of much that has changed, as on another page, only what has come.
  static std::string news(const Lines& before, const Lines& now, bool isSameWindow) {
    constexpr size_t much = 30;
    Lines all = changes(apart(before), apart(now));
    if (!isSameWindow || all.size() > much) {
      all = changes(before, now);
      std::erase_if(all, [](const std::string& change) { return change[0] == '-'; });
    }
    std::string told;
    for (const std::string& change : all) told += "  " + change + "\n";
    return told;
  }
  void follow(const std::string& line) {
    if (line.starts_with("server ")) return void(tell(line.substr(7)));
    std::istringstream road(line);
    std::ostringstream said;
    ASSERT_TRUE(Pilot(*screen).fly(road, said)) << said.str();
  }
};
}  // namespace

TEST_P(Visits, GoAsAccepted) {
  static bool isLivedIn = false;
  ASSERT_FALSE(std::exchange(isLivedIn, true)) << "each visit needs a process of its own: ./check Visits/" << GetParam();
  std::string told;
  std::map<std::string, Lines> opened;
  std::ifstream road(folder / (GetParam() + ".road"));
  for (std::string line; std::getline(road, line) && !HasFatalFailure();) {
    if (line.empty() || line[0] == '#') continue;
    const bool opens = line.starts_with("open ");
    if (opens) leave();
    else if (!line.starts_with("pass ")) Loop::pass(4);  // what was told in passing is gone
    tell("orders");
    const std::string top = WindowManager::targetWindow();
    const Lines before = words();
    Random::seed(1);
    follow(line);
    rest();
    told += line + "\n";
    if (opens) {
      const auto [first, isNew] = opened.try_emplace(line, words());  // a new one is known from tests/accepted/words
      if (!isNew) told += news(first->second, words(), true);
      continue;
    }
    if (const std::string orders = tell("orders in full"); orders != "none") told += "  orders " + orders + "\n";
    const std::string now = WindowManager::targetWindow();
    if (now != top) told += "  = " + (now.empty() ? "the city" : now) + "\n";
    told += news(before, words(), now == top);
  }
  expectAccepted("visits/" + GetParam(), {{"told", told}});
}
INSTANTIATE_TEST_SUITE_P(To, Visits, testing::ValuesIn(files()), [](const auto& file) { return file.param; });
