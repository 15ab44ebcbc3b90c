// Every text field of every window: what it takes, and what becomes of what is written there when its buttons are tapped, the
// first time and the second. Compared with what somebody has read, in tests/accepted/written.
#include <set>

#include "game/platform/pilot/Pilot.h"
#include "game/protocol/FramePrinter.h"
#include "game/ui/GameTab.h"
#include "runtime/text/TextInput.h"
#include "runtime/text/Utf8.h"
#include "standin/Feature.h"
#include "tests/support/Accepted.h"
#include "tests/support/ReadWorld.h"

namespace {
using Button = PilotedGame::Button;

// Keeps no pointer to a window or field between trials: come() opens the window afresh, write()
// fills the field, and twice() reports what a tap or key made of the words.
struct TextFields : ReadWorld {
  static inline std::string orders;  // what the server has been asked that holds any of the player's words
  static inline std::vector<std::string> written;
  static void SetUpTestSuite() {
    World::SetUpTestSuite();
    // Wrapped after World's set-up, once for the suite. Each wrapper holds the answer it replaces
    // by value, because the registry's own slot is overwritten with the wrapper.
    for (auto& [command, answer] : standin::registry::all<standin::registry::Answers>())
      answer = [command, answer](standin::GameLink& link, const AnyMessage& message) {
        const std::string order = "P" + std::to_string(command) + toJson(const_cast<AnyMessage&>(message));  // it only reads
        // While `written` is empty nothing matches, so what is asked before the first write() goes
        // unrecorded.
        if (std::ranges::any_of(written, [&](const std::string& text) { return order.find(text) != order.npos; }))
          orders += " " + order;
        answer(link, message);
      };
  }

  // The event is taken before this returns, so a caller can read the field straight afterwards.
  static void type(const std::string& text, Uint32 kind = SDL_TEXTINPUT) {
    SDL_Event event{.type = kind};
    SDL_strlcpy(kind == SDL_TEXTINPUT ? event.text.text : event.edit.text, text.c_str(), sizeof event.text.text);
    SDL_PushEvent(&event);
    screen->takeEvents();
  }
  static void press(SDL_Keycode key) {
    SDL_Event event{.type = SDL_KEYDOWN};
    event.key.keysym.sym = key;
    SDL_PushEvent(&event);
    screen->takeEvents();
  }

  // An address that outlives the window: tab and field count from 0, and `data` is what the window
  // is opened with.
  struct Place {
    std::string window;
    Value data;
    int tab = 0;
    size_t field = 0;
  };
  int tabs = 1;
  // Starts from a closed window, so nothing typed or tapped in the last trial is left on screen.
  // Null if the window does not open or has no such field, which is what ends the test's loop over
  // fields.
  TextInput* come(const Place& to) {
    leave();
    const BaseWindow* window = open(to.window, to.data);
    if (!window) return nullptr;
    tabs = tabsOf(*window);
    toTab(*window, to.tab);
    return fieldOf(to);
  }
  // Looked up anew at each call, since a tap may have closed the window or rebuilt its contents.
  static TextInput* fieldOf(const Place& at) {
    const BaseWindow* window = WindowManager::getWindowView(at.window);
    const auto fields = window && window->isOpen() ? all<TextInput>(*window) : std::vector<TextInput*>();
    return at.field < fields.size() ? fields[at.field] : nullptr;
  }
  // The quotes tell an empty field, '', from one that is gone.
  static std::string textOf(const Place& at) {
    const TextInput* field = fieldOf(at);
    return field ? "'" + field->text() + "'" : "closed";
  }

  // Tries each letter in an emptied field and gathers what stays, then fills the field with the
  // first that stayed. A field for four digits gives "takes 4 of '7'"; one that refuses all five
  // letters gives "takes 0 of ''".
  static std::string takes(TextInput& field) {
    constexpr int most = 200;
    std::string kinds;
    field.focus();
    for (const char* letter : {"7", "b", "甲", " ", "<"}) {
      field.setText("");
      type(letter);
      kinds += field.text();
    }
    field.setText("");
    for (int i = 0; i < most; ++i) type(kinds.substr(0, 1));
    const size_t room = field.text().size();
    return "takes " + (room < most ? std::to_string(room) : "any number") + " of '" + kinds + "'";
  }
  // What an IME has begun there is nobody's once the player has gone elsewhere.
  static void leaveHalfComposed(TextInput& field) {
    field.setText(""), field.focus();
    type("12");
    // Text and shown text are compared apart, since the composition could linger in either.
    // `before` is empty where the field refuses digits, hence the allowance after the next letter.
    const std::string before = field.text(), shown = field.shownText();
    type("ni hao", SDL_TEXTEDITING);
    field.blur();
    EXPECT_EQ(field.text(), before);
    EXPECT_EQ(field.shownText(), shown);
    field.focus();
    type("3");
    EXPECT_TRUE(field.text().starts_with(before) || before.empty()) << field.text();
    field.blur();
  }

  // With the caret in the middle.
  static void write(const Place& at, const std::string& start, const std::string& end) {
    // Set before anything is typed, so that a request sent while typing is recorded too.
    written = {start + end};
    TextInput* field = fieldOf(at);
    if (!field) return;
    field->focus(), field->setText("");
    type(start + end);
    // One step for each character, not each byte: "47" and "11" leave the caret at 47|11.
    for (size_t i = 0; i < Utf8::decode(end).size(); ++i) press(SDLK_LEFT);
  }
  // Those of the rows in a list are about something else.
  static std::vector<Button> buttons() {
    std::vector<Button> all = Pilot::game.buttons();
    std::erase_if(all, [](const Button& one) {
      // What lies topmost at the button's place decides: if it or a parent of it is a list's row
      // or a tab, the button is left out.
      const DisplayObject* under = screen->stage().hit(one.at);
      while (under && !dynamic_cast<const ListRender*>(under) && !dynamic_cast<const GameTab*>(under)) under = under->parent();
      return under || one.name == "close";
    });
    return all;
  }
  // Name and place must both agree, so a button of a known name that turns up elsewhere counts as
  // new.
  static bool has(const std::vector<Button>& all, const Button& button) {
    return std::ranges::any_of(all, [&](const Button& one) { return one.name == button.name && one.at == button.at; });
  }
  // What has become of the words, and of those that are written then.
  std::string twice(const Place& at, const std::function<void()>& act) {
    std::string told;
    // The second pair differs from the first, so its words cannot be mistaken for leftovers of
    // 4711.
    for (const auto& [start, end] : {std::pair("47", "11"), std::pair("52", "8")}) {
      write(at, start, end);
      const std::string before = textOf(at);
      // Weak, because the tap may destroy the field. If the window is opened again meanwhile,
      // another field stands at this place, and that is told as closed.
      const WeakRef<TextInput> field(fieldOf(at));
      orders.clear();
      act(), rest();
      const bool stays = field && field.get() == fieldOf(at);
      const std::string after = stays ? textOf(at) : "closed";
      // Silent when nothing was sent and the field kept its words or went away; callers take an
      // empty result as a button without effect on them.
      if (!orders.empty() || (stays && after != before)) told += "\n     " + before + orders + " -> " + after;
      Loop::pass(5);
    }
    return told;
  }
  std::string uses(const Place& at) {
    std::string told;
    const std::vector<Button> before = buttons();
    std::set<std::string> known;
    for (const Button& button : before) {
      // Of several buttons with one name the first stands for all. The window is opened anew, so
      // that the taps of the last button have no part in this one.
      if (!known.insert(button.name).second || !come(at)) continue;
      std::string what = twice(at, [&] { tap(button.at); });
      if (!what.empty()) told += "\n   " + button.name + what;
      if (!come(at)) continue;
      tap(button.at), rest();
      // Tapped once with nothing written, just to see which buttons this one brings up. Those are
      // then tried as a second step, from a window opened again.
      std::vector<Button> offered = buttons();  // of which one may be put in
      std::erase_if(offered, [&](const Button& one) { return has(before, one); });
      if (offered.empty() || !fieldOf(at)) continue;
      for (const Button& one : {offered.front(), offered.back()}) {
        come(at);
        what = twice(at, [&] { tap(button.at), rest(), tap(one.at); });
        if (!what.empty()) told += "\n   " + button.name + " > " + one.name + what;
      }
    }
    come(at);
    const std::string what = twice(at, [] { press(SDLK_RETURN); });
    return told + (what.empty() ? "" : "\n   Enter" + what);
  }
};
}  // namespace

TEST_F(TextFields, KeepWhatIsWrittenUntilItIsSent) {
  std::string told;
  std::set<std::string> known;  // however the window was opened
  eachOpening([&](const std::string& name, const Value& data, const std::string& title) {
    tabs = 1;
    // `tabs` is set by come() inside the loop, so the condition sees the real number once the
    // first tab has been visited.
    for (Place at{name, data}; at.tab < tabs; ++at.tab) {
      for (at.field = 0; TextInput* field = come(at); ++at.field) {
        SCOPED_TRACE(title);
        const std::string where =
            (tabs > 1 ? ", tab " + std::to_string(at.tab + 1) : "") + ", field " + std::to_string(at.field + 1);
        // The same field reached through another opening is skipped, unless its parent is of
        // another kind.
        if (!known.insert(name + where + field->parent()->kind()).second) continue;
        told += title + where + "\n   " + takes(*field);
        leaveHalfComposed(*field);
        // Opened again because the steps before have typed into it; what it holds now comes from
        // the window itself.
        if (come(at)) told += ", left with some it opens with " + textOf(at);
        told += uses(at) + "\n";
      }
    }
  });
  leave();
  expectAccepted("written", {{"all", told}});
}
