// Every window that a feature has bound, opened as it says and closed again, on two screens. A new one is covered without a line
// here; what it shows comes from tests/world/.
#include <gmock/gmock.h>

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

struct Registry : World, testing::WithParamInterface<Point> {
  void SetUp() override {
    World::SetUp();
    GameManager::viewRect = {0, 0, GetParam().x, GetParam().y};
    screen->stage().setSize(GetParam());
  }

  static std::string running() {
    return ", " + std::to_string(App::timer.count()) + " timers and " + std::to_string(Loop::frames().count()) + " motions run";
  }
  // What there was before, and is afterwards.
  static std::pair<std::string, std::string> visit(const std::string& name, const Value& data) {
    const std::string before = living(), ran = running();
    WindowManager::openWindow(name, data);
    Loop::pass(0.5);
    const BaseWindow* window = WindowManager::getWindowView(name);
    std::string overflow = "it isn't open";
    if (window && window->isOpen()) overflow.clear(), collectOverflow(*window, overflow);
    EXPECT_EQ(overflow, "");
    WindowManager::closeWindow(name);
    Loop::pass(3);  // what fades or counts down has ended
    const std::string runs = running();
    WindowManager::disposeAllWindow();
    return {before + ran, living() + runs};
  }
};
}  // namespace

TEST_P(Registry, EveryWindowShowsAllAndLeavesNothingBehind) {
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
