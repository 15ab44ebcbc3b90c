// Where each thing stands in every window and on each of its tabs, compared with tests/accepted/places, a file for each window.
#include "tests/support/Places.h"

#include "tests/support/Accepted.h"
#include "tests/support/ReadWorld.h"

namespace {
struct WindowPlaces : ReadWorld {
  static Lines placesIn(const Sprite& layer) {
    Places places;
    for (const double pause : {0., 0.37, 0.9}) Loop::pass(pause), places.look(layer);
    return places.lines();
  }
  static Lines seen() { return placesIn(*LayerManager::windowLayer); }

  std::map<std::string, std::string> files;
  void tell(const std::string& file, const std::string& title, const Lines& lines) {
    files[file] += title + "\n";
    for (const std::string& line : lines) files[file] += "  " + line + "\n";
  }
  // What comes where, or is elsewhere, once the second item has been tapped.
  void tellTaps(const std::string& name, const std::string& title, const std::function<const BaseWindow*()>& come) {
    size_t count = 1;
    for (size_t i = 0; i < count; ++i) {
      const BaseWindow* window = come();
      if (!window) return;
      const auto lists = all<ScrollScreen>(*window);
      count = lists.size();
      if (i >= count) break;
      const Lines before = seen();
      if (!tapOn(*lists[i], 1)) continue;
      rest();
      if (WindowManager::targetWindow() != name) continue;  // that one is looked at by itself
      Lines news = changes(before, seen());
      std::erase_if(news, [](const std::string& line) { return line[0] == '-'; });
      std::ranges::move(placesIn(*LayerManager::uiLayer), std::back_inserter(news));
      if (!news.empty()) tell(name, title + ", a tap in list " + std::to_string(i + 1), news);
    }
  }
  void tellBattle() {
    World::tell("battle 1 60 5 4");
    await("embattle/btn_OpenFight");
    rest();
    tell("battle", "before it", seen());
    tap("embattle/btn_OpenFight");
    await("battle/btn_Skip");
    tell("battle", "at its beginning", seen());
    leave();
  }
};
}  // namespace

TEST_F(WindowPlaces, AreAsAccepted) {
  tell("city", "the icons around it", placesIn(*LayerManager::mainUILayer));
  eachOpening([this](const std::string& name, const Value& data, const std::string& title) {
    const bool isFirst = !files.contains(name);  // whose other tabs stand for all
    int tabs = 1;
    for (int tab = 0; tab < tabs; ++tab) {
      const auto come = [&] {
        leave();
        World::tell("war full");  // it would end while the others are looked at
        const BaseWindow* window = open(name, data);
        if (window && isFirst) tabs = tabsOf(*window);
        if (window && tab) toTab(*window, tab);
        return window;
      };
      if (!come()) break;
      const std::string whole = title + (tab ? ", tab " + std::to_string(tab + 1) : "");
      tell(name, whole, seen());
      tellTaps(name, whole, come);
    }
    leave();
  });
  tellBattle();
  expectAccepted("places", files);
}
