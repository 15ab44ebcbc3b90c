#include "tests/support/Client.h"

#include "game/ui/ScrollView.h"

namespace {
struct PilotsEyes : Client {};
}  // namespace

TEST_F(PilotsEyes, FindNothingThatIsScrolledOutOfSight) {
  const auto lines = UITools::createScroll({.x = 100, .y = 100, .w = 200, .h = 100});
  for (const char* line : {"first", "second", "third"})
    lines->content().add(UITools::createTxt(line, {.w = 200, .h = 60}, Style::body));
  lines->stack();
  screen->stage().add(lines);
  EXPECT_TRUE(shows("first") && shows("second") && !shows("third"));
  const Rect part = shownPart(*findShown(screen->stage(), "second"));
  EXPECT_LE(part.y + part.h, 200) << "a finger goes to what can be seen of it";
  lines->scrollToPosition(lines->maxScrollPosition());
  EXPECT_TRUE(!shows("first") && shows("third"));
  lines->removeFromParent();
}
