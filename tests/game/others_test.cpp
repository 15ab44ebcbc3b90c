// What happens to one of several leaves the others as they were. Each list shows some of its rows one after another; then things
// happen while the first is chosen. What is said otherwise of the rows afterwards is compared with what somebody has read, in
// tests/accepted/others.
#include <set>

#include "game/ui/Menu.h"
#include "tests/support/Accepted.h"
#include "tests/support/ReadWorld.h"

namespace {
struct Others : ReadWorld {
  static constexpr int rows = 3;
  struct List {
    std::string window;
    Value data;
    int tab = 0;
    size_t index = 0;
  };
  int tabs = 1;

  ScrollScreen* come(const List& to) {
    const BaseWindow* window = open(to.window, to.data);
    if (!window) return nullptr;
    tabs = tabsOf(*window);
    toTab(*window, to.tab);
    return listOf(to);
  }
  static ScrollScreen* listOf(const List& at) {
    const BaseWindow* window = WindowManager::getWindowView(at.window);
    const auto lists = window && window->isOpen() ? all<ScrollScreen>(*window) : std::vector<ScrollScreen*>();
    return at.index < lists.size() ? lists[at.index] : nullptr;
  }
  static bool choose(const List& at, int row) {
    ScrollScreen* list = listOf(at);
    if (!list || row >= list->length()) return false;
    Loop::pass(1);  // a row is deaf for a moment
    const bool tapped = tapOn(*list, row);
    rest();
    return tapped && WindowManager::targetWindow() == at.window;
  }
  std::vector<Lines> read(const List& at) {
    std::vector<Lines> all;
    for (int row = 0; row < rows && choose(at, row); ++row) all.push_back(words());
    choose(at, 0);
    return all;
  }
  static Lines words() {
    Menu::close();  // a second tap on a row shows it
    return apart(shown());
  }
  void happen(const std::vector<const char*>& events) {
    for (const char* event : events) tell(event);
    rest(), Loop::pass(4);
  }
};
}  // namespace

TEST_F(Others, StayAsTheyWere) {
  const std::vector<const char*> back{"friend comes 柳望舒"};
  const std::vector<const char*> news{"friend leaves 柳望舒", "mail system 1",  "mail player 1",
                                      "item 10003",           "alliance calls", "robbed"};
  std::string told;
  std::set<std::string> known;  // a window says the same however it was opened
  const auto tell = [&](const std::string& name, const std::string& where, const std::string& changes) {
    if (known.insert(name + changes).second) told += where + changes + "\n";
  };
  eachOpening([&](const std::string& name, const Value& data, const std::string& title) {
    tabs = 1;
    for (List at{name, data}; at.tab < tabs; ++at.tab) {
      for (at.index = 0; const ScrollScreen* list = come(at); ++at.index) {
        if (list->length() < 2) continue;
        happen(back);
        read(at);
        const std::vector<Lines> before = read(at);
        read(at);  // a second tap may take back the first
        if (before.size() < 2) {
          leave();
          continue;
        }
        for (const char* friends : {"柳望舒 ", "吕惊鸿 "}) World::tell("friend writes " + (friends + name));
        happen(news);
        const std::vector<Lines> after = read(at);
        const std::string where =
            title + (tabs > 1 ? ", tab " + std::to_string(at.tab + 1) : "") + ", list " + std::to_string(at.index + 1) + ", row ";
        for (size_t row = 0; row < std::min(before.size(), after.size()); ++row)
          if (const std::string changes = difference(before[row], after[row]); !changes.empty())
            tell(name, where + std::to_string(row + 1), changes);
        leave();
      }
      leave();
    }
  });
  expectAccepted("others", {{"all", told}});
}
