// Whatever the player does in a long list, he finds it again where he did it, as long as its window stays open.
#include <regex>
#include <set>

#include "game/platform/pilot/Pilot.h"
#include "game/ui/ButtonAround.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/WayBack.h"
#include "game/window/names/Heroes.h"
#include "tests/support/ReadWorld.h"

namespace {
struct LongScrolls : ReadWorld {
  static std::vector<ScrollView*> longOnes(const Sprite& window) {
    std::vector<ScrollView*> lists = all<ScrollView>(window);
    std::erase_if(lists, [](ScrollView* list) { return list->maxScrollPosition() < 30; });
    return lists;
  }
  static bool holds(const DisplayObject& list, const DisplayObject* part) {
    while (part && part != &list) part = part->parent();
    return part;
  }
  // In the list, and of a kind that hasn't been tapped yet.
  static std::optional<PilotedGame::Button> nextIn(const ScrollView& list, std::set<std::string>& tapped) {
    static const std::regex particulars("[0-9]+");
    for (const PilotedGame::Button& button : Pilot::game.buttons()) {
      DisplayObject* under = screen->stage().hit(button.at);
      const SpriteButton* pressed = buttonAround(under);
      if (!pressed || !holds(list, pressed)) continue;
      if (tapped.insert(typeid(*pressed).name() + std::regex_replace(pressed->name(), particulars, "")).second) return button;
    }
    return {};
  }
  // Yes to whatever is asked, and back from wherever that leads.
  static void press(const std::string& window, Point at) {
    tap(at), rest();
    sayYes();
    for (int i = 0; i < 3 && WindowManager::isOpen(window) && WindowManager::targetWindow() != window; ++i)
      WayBack::take(screen->stage()), rest();
  }

  int tabs = 1;  // of the window that came last
  const BaseWindow* come(const std::string& name, const Value& data, int tab) {
    leave();
    const BaseWindow* window = open(name, data);
    tabs = window ? tabsOf(*window) : 1;
    if (window && tab) toTab(*window, tab);
    return window;
  }
  // Taps one thing of each kind in each list.
  void tapAll(const std::string& name, const Value& data, int tab) {
    constexpr float most = 80;  // what he can do is mostly near the beginning
    std::set<std::string> tapped;
    size_t count = 1;
    for (size_t next = 0; next < count;) {
      const BaseWindow* window = come(name, data, tab);
      std::vector<ScrollView*> lists = window ? longOnes(*window) : std::vector<ScrollView*>();
      count = lists.size();
      if (next >= count) return;
      lists[next]->scrollToPosition(std::min(most, lists[next]->maxScrollPosition()));
      Loop::pass(0.5);
      const float before = lists[next]->scrollPosition();
      const auto button = nextIn(*lists[next], tapped);
      if (!button) {
        ++next;
        continue;
      }
      press(name, button->at);
      if (!WindowManager::isOpen(name) || WindowManager::targetWindow() != name) continue;
      lists = longOnes(*WindowManager::getWindowView(name));
      if (lists.size() != count) continue;
      EXPECT_EQ(lists[next]->scrollPosition(), std::min(before, lists[next]->maxScrollPosition()))
          << name << ", tab " << tab + 1 << ", list " << next + 1 << ", " << button->name;
    }
  }
};
}  // namespace

TEST_F(LongScrolls, StayWhereSomethingWasDone) {
  std::set<std::string> known;
  eachOpening([&](const std::string& name, const Value& data, const std::string&) {
    if (name == WindowName::CHANGE_EQUIP_VIEW) return;  // what the hero now wears comes first, and so does the list
    tapAll(name, data, 0);
    const bool isFirst = known.insert(name).second;  // whose other tabs stand for all
    for (int tab = 1; isFirst && tab < tabs; ++tab) tapAll(name, data, tab);
  });
  leave();
}
