// Every window that a feature has bound, opened as it says and closed again, on two screens. A new one is covered without a line
// here; what it shows comes from tests/world/.
#include <gmock/gmock.h>

#include <regex>
#include <set>

#include "game/ui/BitmapButton.h"
#include "game/ui/ButtonAround.h"
#include "game/ui/Layers.h"
#include "game/window/RegistWindow.h"
#include "runtime/text/TextInput.h"
#include "tests/support/World.h"

using testing::ContainsRegex;
using testing::Not;

namespace {
constexpr const char* missing = "warning: (no |assets/[^u])";  // as on the roads

// Texts that reach over their box, as "text: in the window".
void collectOverflow(const DisplayObject& object, std::string& found) {
  if (!object.visible()) return;
  if (const auto* text = dynamic_cast<const TextField*>(&object); text && !text->shownText().empty()) {
    if (!text->area().grown(3).contains(text->textBounds())) found += text->shownText() + "; ";
  }
  if (const auto* group = dynamic_cast<const Sprite*>(&object)) {
    for (size_t i = 0; i < group->count(); ++i) collectOverflow(group->child(i), found);
  }
}

// Buttons that a finger beside a small picture misses though nothing else answers there, as "name at x,y".
void collectMissed(const DisplayObject& object, std::string& found) {
  if (!object.visible() || !object.touchable()) return;
  if (const auto* group = dynamic_cast<const Sprite*>(&object)) {
    for (size_t i = 0; i < group->count(); ++i) collectMissed(group->child(i), found);
  }
  if (!dynamic_cast<const BitmapButton*>(&object)) return;
  const auto answers = [&](Point at) {
    DisplayObject* touched = object.stage()->hit(at);
    return buttonAround(touched) || dynamic_cast<const TextInput*>(touched);
  };
  const Rect box = Layers::pictureOf(object);
  const Point middle{box.x + box.w / 2, box.y + box.h / 2};
  for (const Point side : {Point{-1, 0}, {1, 0}, {0, -1}, {0, 1}}) {
    constexpr float reach = Layers::fingertip / 2 - 1;
    const Point finger = middle + side * reach, edge{middle.x + side.x * (box.w / 2 - 1), middle.y + side.y * (box.h / 2 - 1)};
    if (box.contains(finger) || !object.stage()->area().contains(finger)) continue;
    if (buttonAround(object.stage()->hit(edge)) == &object && !answers(finger))
      found += object.name() + " at " + std::to_string(finger.x) + "," + std::to_string(finger.y) + "; ";
  }
}

struct Registry : World, testing::WithParamInterface<Point> {
  void SetUp() override {
    World::SetUp();
    GameManager::viewRect = {0, 0, GetParam().x, GetParam().y};
    screen->stage().setSize(GetParam());
  }

  static std::string running() {
    return ", " + std::to_string(App::timer.count()) + " timers and " + std::to_string(Loop::frames().count()) + " motions run";
  }
  // Of the windows, as long as they are loaded.
  static std::set<std::string> atlases() {
    std::set<std::string> all;
    for (const WindowConfig& row : RegistWindow::all())
      for (const std::string& url : row.assetsList())
        if (ModuleAssetManager::instance().hasAsset(url)) all.insert(url);
    return all;
  }
  // What there was before, and is afterwards.
  static std::pair<std::string, std::string> visit(const std::string& name, const Value& data) {
    const std::string before = living(), ran = running();
    const std::set<std::string> held = atlases();
    WindowManager::openWindow(name, data);
    Loop::pass(0.5);
    const BaseWindow* window = WindowManager::getWindowView(name);
    std::string overflow = "it isn't open";
    if (window && window->isOpen()) overflow.clear(), collectOverflow(*window, overflow);
    EXPECT_EQ(overflow, "");
    std::string missed;
    if (window) collectMissed(*window, missed);
    EXPECT_EQ(missed, "");
    WindowManager::closeWindow(name);
    Loop::pass(3);  // what fades or counts down has ended
    if (const WindowConfig* config = RegistWindow::find(name); config && config->release == WindowConfig::Release::AT_CLOSE)
      EXPECT_EQ(atlases(), held) << "its pictures stay";
    const std::string runs = running();
    WindowManager::disposeAllWindow();
    return {before + ran, living() + runs};
  }
};
}  // namespace

TEST_P(Registry, EveryWindowShowsAllAndLeavesNothingBehind) {
  for (const WindowConfig& row : RegistWindow::all())
    EXPECT_TRUE(WindowManager::canOpen(row.windowName)) << row.windowName << ": no feature that has started binds it";
  for (const std::string& name : WindowManager::boundNames()) {
    for (const Value& data : openings(name)) {
      SCOPED_TRACE(name);
      testing::internal::CaptureStderr();
      auto [before, after] = visit(name, data);
      // The first time may make what is then kept, and people come and go in the city.
      for (int i = 0; i < 3 && before != after; ++i) std::tie(before, after) = visit(name, data);
      EXPECT_EQ(before, after);
      EXPECT_THAT(testing::internal::GetCapturedStderr(), Not(ContainsRegex(missing)));
    }
  }
}
INSTANTIATE_TEST_SUITE_P(Screens, Registry, testing::Values(Point{1138, 640}, Point{1138, 525}),
                         [](const auto& screen) { return "High" + std::to_string(static_cast<int>(screen.param.y)); });

namespace {
// What can't be read, or isn't true, in a window full of the largest names and amounts; a line each.
class TextFaults {
 public:
  explicit TextFaults(const DisplayObject& window) { visit(window, GameManager::viewRect); }
  std::string found;

 private:
  static constexpr float smallest = 13, tolerance = 3;
  struct Text {
    Rect box;
    std::string words;
    bool isFigure;  // nothing else, and long
  };

  void visit(const DisplayObject& object, Rect room) {
    if (!object.visible() || object.alpha() <= 0) return;
    if (object.clip()) room = room.intersect(object.toStage().bounds(*object.clip()));
    if (!object.shownText().empty()) return read(object, room);
    if (const auto* group = dynamic_cast<const Sprite*>(&object)) {
      for (size_t i = 0; i < group->count(); ++i) visit(group->child(i), room);
    } else {
      pictures_.push_back(object.toStage().bounds(object.area()));
    }
  }

  void read(const DisplayObject& object, const Rect& room) {
    static const std::regex figure("[^0-9]*[0-9]{9,}[^0-9]*"), cut("-29[0-9]{7}"), nothingLeft("[^0-9 (] *-[0-9]");
    const auto* field = dynamic_cast<const TextField*>(&object);
    const Text text{object.toStage().bounds(field ? field->textBounds() : object.area()), object.shownText(),
                    std::regex_match(object.shownText(), figure)};
    const Rect seen = text.box.intersect(room);
    if (seen.empty()) return;
    const auto report = [&](const char* fault) { found += text.words + ": " + fault + "\n"; };
    if (field && sizeOf(*field) < smallest - 0.01f) report("too small");
    if (field && leavesOneOver(field->layout())) report("a letter has a line of its own");
    // What somebody loses stands alone behind its minus.
    if (std::regex_search(text.words, cut) || std::regex_search(text.words, nothingLeft)) report("below zero");
    if (leavesPlate(text.box)) report("wider than its plate");
    for (const Text& other : texts_) {
      const Rect both = other.box.intersect(seen);
      if ((text.isFigure || other.isFigure) && both.w > tolerance && both.h > 2 * tolerance)
        report(("lies on " + other.words).c_str());
    }
    texts_.push_back({seen, text.words, text.isFigure});
  }

  // A word that loses its last letter to the next line.
  static bool leavesOneOver(const TextLayout& text) {
    const auto isLetter = [&](size_t i) {
      return i < text.chars().size() && text.chars()[i].code < 128 && std::isalnum(text.chars()[i].code);
    };
    return std::ranges::any_of(text.lines(), [&](const TextLayout::Line& line) {
      return line.first && isLetter(line.first - 1) && isLetter(line.first) && !isLetter(line.first + 1);
    });
  }

  static float sizeOf(const TextField& text) {
    const Affine place = text.toStage();
    float size = std::numeric_limits<float>::max();
    for (const auto& character : text.layout().chars()) size = std::min(size, text.layout().sizeOf(character));
    return size * std::hypot(place.c, place.d);
  }

  // A plate is the last picture under the text's middle that is made for a line or two, with that middle in its own.
  bool leavesPlate(const Rect& text) const {
    const Point middle{text.x + text.w / 2, text.y + text.h / 2};
    const auto isPlate = [&](const Rect& picture) {
      return picture.contains(middle) && picture.h > text.h * 0.8f && picture.h < text.h * 2.5f &&
             std::abs(picture.x + picture.w / 2 - middle.x) < picture.w / 8;
    };
    const auto plate = std::find_if(pictures_.rbegin(), pictures_.rend(), isPlate);
    return plate != pictures_.rend() && text.w > plate->w + 2 * tolerance;
  }

  std::vector<Rect> pictures_;  // from back to front
  std::vector<Text> texts_;
};

using Largest = World;
}  // namespace

TEST_F(Largest, NamesAndAmountsCanBeRead) {
  enlarge();
  for (const std::string& name : WindowManager::boundNames()) {
    if (name.starts_with("gallery_")) continue;  // shows its pieces at any size
    for (const Value& data : openings(name)) {
      SCOPED_TRACE(name);
      WindowManager::openWindow(name, data);
      settle();
      Loop::pass(2.5);  // all figures have rolled to their end
      const BaseWindow* window = WindowManager::getWindowView(name);
      ASSERT_TRUE(window && window->isOpen());
      const std::string faults = TextFaults(*window).found;
      EXPECT_TRUE(faults.empty()) << faults;
      WindowManager::disposeAllWindow();
    }
  }
}
