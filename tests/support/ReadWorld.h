#pragma once
#include "game/platform/pilot/Pilot.h"
#include "game/ui/ScrollScreen.h"
#include "tests/support/Description.h"
#include "tests/support/World.h"

// Reads what the windows of the lived-in world say.
struct ReadWorld : World {
  using Lines = std::vector<std::string>;
  void SetUp() override;
  static Lines shown(bool withIcons = false);  // all but the city
  static Lines apart(const Lines& lines);      // each picture in a line of its own: which stands beside which is no difference
  static Lines changes(const Lines& before, const Lines& after);           // what has gone and what has come
  static std::string difference(const Lines& before, const Lines& after);  // the same, to be read

  // Null if it doesn't open.
  const BaseWindow* open(const std::string& name, const Value& data);
  static const BaseWindow* openAgain(const std::string& name, const Value& data);  // with what the last one has left
  static void await(const char* name);                                             // until it shows
  static void rest();    // until the server has answered, and what moves has arrived
  static void sayYes();  // to whatever is asked
  static int tabsOf(const BaseWindow& window);
  static void toTab(const BaseWindow& window, int tab);
  static void leave();                                     // until what was told in passing is gone
  static bool tapOn(const ScrollScreen& list, int index);  // beside the item's own buttons; false: it has nothing else
  // visit(name, data, title), once for all that each window opens with.
  void eachOpening(const std::function<void(const std::string&, const Value&, const std::string&)>& visit) const;

  static std::vector<PilotedGame::Button> buttonsOf(const BaseWindow& window);

  template <class Widget>
  static std::vector<Widget*> all(const Sprite& in) {
    std::vector<Widget*> found;
    for (size_t i = 0; in.visible() && i < in.count(); ++i) {
      if (auto* widget = dynamic_cast<Widget*>(&in.child(i)); widget && widget->visible()) found.push_back(widget);
      else if (const auto* group = dynamic_cast<const Sprite*>(&in.child(i)))
        std::ranges::move(all<Widget>(*group), std::back_inserter(found));
    }
    return found;
  }
};
