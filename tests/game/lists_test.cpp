/*
 * Drives scrolling lists with fingers, wheel and clock, and looks at where they stand, which rows
 * they show and which taps they let through. The fixture builds a list of numbered rows in a fixed
 * window; the list's events gather in one string and the taps in another, and tests take them out
 * with std::exchange so that the next step starts from an empty one. Gliding, springing back and
 * paging need time, so Loop::pass must run before their result is checked.
 */
#include "game/ui/ScrollScreen.h"
#include "tests/support/Finger.h"

namespace {
// The number shown is set by update and goes back to -1 in clean, so a row that wasn't updated for
// its element is noticed. The counter and the taps are static, because a test can't know which
// rows the list will make; SetUp resets them.
struct Row : ListRender {
  static constexpr Point size{200, 48};
  static inline int made = 0;
  SpriteButton& button = add(make<SpriteButton>());
  Row() {
    ++made;
    showEffect = true;
    button.add(make<Quad>(20.f, 20.f));
    // The element is read when the button is tapped, so a row that was handed on reports its
    // present one.
    button.onClick = [this] { taps += "b" + std::to_string(data<int>()); };
  }
  void update() override { shown = data<int>(); }
  void clean() override { shown = -1; }
  int shown = -1;
  static inline std::string taps;
};

struct Lists : Finger {
  void SetUp() override {
    Finger::SetUp();
    Row::made = 0;
    Row::taps.clear();
  }

  // The window covers x from 100 to 510 and y from 100 to 400. Rows lie 50 apart unless a gap is
  // given, so in an unscrolled list a finger at y 170 is on row 1; x 110 hits its button, x 290
  // only the row.
  ScrollScreen& list(int length, const ScrollOptions& options = {}, Sprite* at = nullptr) {
    ScrollScreen& list = (at ? at : layer)->add(UITools::createList<Row>({.x = 100, .y = 100, .w = 410, .h = 300}, options));
    list.onStart = [this] { events += "start "; };
    list.onComplete = [this] { events += "complete "; };
    list.onTap = [](int element) { Row::taps += std::to_string(element); };
    fill(list, length);
    return list;
  }
  void fill(ScrollScreen& list, int length) {
    std::vector<int> numbers(length);
    for (int i = 0; i < length; ++i) numbers[i] = i;
    // What happened earlier is dropped, so the check below proves that filling gives one complete
    // and no start. It leaves the events empty for the test.
    events.clear();
    list.setDataSource(numbers);
    Loop::pass(2 * frame);
    EXPECT_EQ(std::exchange(events, ""), "complete ");
  }
  // "first-last" of what is in view; each shows its own element.
  static std::string inView(const ScrollScreen& list) {
    int first = -1, last = -1;
    for (int i = 0; i < list.length(); ++i) {
      const Row* row = list.item<Row>(i);
      // Elements out of view have no row.
      if (!row) continue;
      if (first < 0) first = i;
      last = i;
      EXPECT_EQ(row->shown, i);
    }
    return std::to_string(first) + "-" + std::to_string(last);
  }
  std::string events;
};
}  // namespace

TEST_F(Lists, HaveNoMoreItemsThanFitAndHandThemOn) {
  ScrollScreen& list = this->list(10000);
  // Seven rows, as the one with index 6 starts at 300, just where the window ends.
  EXPECT_EQ(inView(list), "0-6");
  for (const int index : {5000, 9999, 12}) list.scrollToItem(index);
  EXPECT_EQ(inView(list), "7-13");
  EXPECT_LE(Row::made, 8);
  const Row* seventh = list.item<Row>(7);
  fill(list, 10);
  // Ten rows are 10 * 50 - 2 = 498 high, so the list can scroll by 198 at most, and 198 lies in
  // row 3.
  EXPECT_EQ(inView(list), "3-9") << "a shorter list is not scrolled beyond its end";
  EXPECT_EQ(list.item<Row>(7), seventh) << "an item that stays in view keeps its element";
  fill(list, 0);
  EXPECT_EQ(inView(list), "-1--1");
  EXPECT_LE(Row::made, 8);
}

TEST_F(Lists, LayOutTheirItems) {
  struct Case {
    ScrollOptions options;
    int length;
    Point third;  // from the window's corner
    float most;
  };
  // The first two cases agree: a gap of 0 gives the usual 2, so the third row is at 100 and the
  // range is 498 - 300 = 198. ROWS fits two of 200 and a gap of 10 into 410, so the third starts a
  // new row at 48 + 4 = 52. COLUMNS fits three into 300, the third at 2 * 108 = 216. Centred, two
  // rows of 48 with a gap of 10 leave 194, so the second is at 97 + 58 = 155.
  const Case cases[] = {
      {{}, 10, {0, 100}, 198},
      {{.gap = 0}, 10, {0, 100}, 198},
      {{.gap = 12}, 10, {0, 120}, 288},
      {{.layout = ScrollType::HORIZONTAL, .gap = 5}, 10, {410, 0}, 1635},
      {{.layout = ScrollType::ROWS, .gap = {10, 4}}, 20, {0, 52}, 216},
      {{.layout = ScrollType::COLUMNS, .gap = {10, 60}}, 20, {0, 216}, 1050},
      {{.layout = ScrollType::ROWS, .gap = 10, .centred = true}, 3, {0, 155}, 0},
      {{.layout = ScrollType::HORIZONTAL, .centred = true}, 1, {105, 126}, 0},
  };
  for (const Case& c : cases) {
    ScrollScreen& list = this->list(c.length, c.options);
    const Rect box = list.item<Row>(std::min(2, c.length - 1))->boundsIn(list);
    EXPECT_EQ((Point{box.x, box.y}), c.third) << &c - cases;
    EXPECT_EQ(list.maxScrollPosition(), c.most) << &c - cases;
    layer->removeAll();
  }
}

TEST_F(Lists, FollowTheFingerGlideAndSpringBack) {
  ScrollScreen& list = this->list(100);
  drag({200, 350}, {200, 150});
  EXPECT_EQ(list.scrollPosition(), 180) << "the first step only shows that it is no tap";
  const float lifted = list.scrollPosition();
  finger(Touch::Ended, {200, 150});
  // The end is reported when the glide is over, not when the finger lifts.
  EXPECT_EQ(events, "start ");
  Loop::pass(0.2);
  EXPECT_GT(list.scrollPosition(), lifted + 100);
  Loop::pass(5);
  EXPECT_FALSE(list.scrolling());
  EXPECT_EQ(std::exchange(events, ""), "start complete ");

  list.scrollToPosition(0);
  drag({200, 150}, {200, 350});
  EXPECT_LT(list.scrollPosition(), -50);
  EXPECT_GT(list.scrollPosition(), -100) << "beyond its end it gives way less";
  const float held = list.scrollPosition();
  finger(Touch::Began, {300, 350}, 1), finger(Touch::Moved, {300, 150}, 1), finger(Touch::Ended, {300, 150}, 1);
  EXPECT_EQ(list.scrollPosition(), held) << "another finger";
  finger(Touch::Moved, {200, 630});
  // The finger is now 480 below its start, but the list gives way no further than 100.
  EXPECT_EQ(list.scrollPosition(), -100);
  finger(Touch::Ended, {200, 630});
  Loop::pass(1);
  EXPECT_EQ(list.scrollPosition(), 0);
  EXPECT_EQ(std::exchange(events, ""), "start complete ");

  screen->stage().wheel({200, 200}, {0, -60});
  Loop::pass(1);
  EXPECT_EQ(list.scrollPosition(), 60);
  EXPECT_EQ(events, "start complete ");
}

TEST_F(Lists, TheirBarIsDraggedToAnyPlace) {
  ScrollScreen& list = this->list(100, {.bar = true});
  // The middle of the bar at the window's right edge, and the 249 points that it can be dragged.
  const float x = 100 + 410 - ScrollBar::width / 2, way = 300 - 51;
  drag({x, 110}, {x, 110 + way / 2});
  // The list can scroll by 4998 - 300 = 4698, almost 19 for each point of the bar. A tolerance of
  // 1 therefore shows that the bar, unlike the rows, loses no first step.
  EXPECT_NEAR(list.scrollPosition(), list.maxScrollPosition() / 2, 1);
  finger(Touch::Moved, {x, 500}), finger(Touch::Ended, {x, 500});
  EXPECT_EQ(list.scrollPosition(), list.maxScrollPosition());
}

TEST_F(Lists, DropTapsThatWereAimedAtWhatLayThereBefore) {
  ScrollScreen& list = this->list(4);
  constexpr Point first{290, 120}, second{290, 170};
  // Set directly, as fill would let two frames pass before the taps.
  list.setDataSource(std::vector<int>{0, 7, 2});
  tap(second), tap(first);
  EXPECT_EQ(std::exchange(Row::taps, ""), "0") << "the first row is still the same";
  Loop::pass(0.5);
  tap(second);
  EXPECT_EQ(std::exchange(Row::taps, ""), "7");

  // Here a whole second passes after the change, but the press came before it, so the release must
  // not count for 8.
  finger(Touch::Began, second);
  list.setDataSource(std::vector<int>{0, 8, 2});
  Loop::pass(1);
  finger(Touch::Ended, second);
  EXPECT_EQ(Row::taps, "") << "it has changed under the finger";
  EXPECT_EQ(list.selectedIndex(), 1) << "where the player tapped last";
}

// Four lines are kept, three are seen.
TEST_F(Lists, InALogATapIsForTheLineThatLayThere) {
  ScrollView& log = layer->add(UITools::createScroll({.x = 100, .y = 100, .w = 200, .h = 120}));
  std::string tapped;
  const auto says = [&](const char* who) {
    // The oldest line goes before the new one is added, so there are never more than four.
    if (log.content().count() == 4) log.content().child(0).removeFromParent();
    SpriteButton& line = log.content().add(make<SpriteButton>());
    line.add(make<Quad>(200.f, 38.f));
    line.onClick = [&tapped, who] { tapped += who; };
    log.stack();
    log.scrollToPosition(log.maxScrollPosition());
  };
  // The middle one of the three lines in view.
  constexpr Point second{150, 160};
  for (const char* who : {"a", "b", "c"}) says(who);
  Loop::pass(1);
  // Now b, c and d are in view with c in the middle, but b lay there a moment ago.
  says("d");
  tap(second);
  EXPECT_EQ(std::exchange(tapped, ""), "b") << "the log has scrolled";
  Loop::pass(1);
  says("e");
  finger(Touch::Began, second);
  says("f");
  Loop::pass(1);
  finger(Touch::Ended, second);
  EXPECT_EQ(std::exchange(tapped, ""), "c") << "the oldest has gone, and it hasn't scrolled";
  // No time passes from here to the tap after j, so what counts is the view before g: d, e and f.
  // The first tap finds e; i then pushes e out, and the second finds nobody.
  says("g"), says("h");
  tap(second);
  EXPECT_EQ(std::exchange(tapped, ""), "e");
  says("i"), says("j");
  tap(second);
  EXPECT_EQ(tapped, "") << "that line has gone";
  Loop::pass(1);
  tap(second);
  EXPECT_EQ(tapped, "i");
}

TEST_F(Lists, SayWhenTheyAreEmpty) {
  ScrollScreen& list = this->list(1, {.none = "nobody"});
  EXPECT_FALSE(findShown(screen->stage(), "nobody"));
  fill(list, 0);
  EXPECT_TRUE(findShown(screen->stage(), "nobody"));
}

TEST_F(Lists, TakeTapsOnlyWhenStill) {
  ScrollScreen& list = this->list(100);
  tap({290, 170});
  EXPECT_EQ(list.selectedIndex(), 1);
  tap({110, 210});
  EXPECT_EQ(list.selectedIndex(), 2);
  // The button's tap selects its row, but isn't passed on to onTap.
  EXPECT_EQ(std::exchange(Row::taps, ""), "1b2");

  drag({110, 360}, {110, 260}, 5);
  finger(Touch::Ended, {110, 260});
  EXPECT_TRUE(list.scrolling());
  tap({290, 210});  // stops it
  EXPECT_FALSE(list.scrolling());
  Loop::pass(0.5);
  for (int i = 3; i < 8; ++i) {
    const Rect row = list.item<Row>(i)->boundsIn(list.content());
    EXPECT_EQ((Point{row.x, row.y}), (Point{0, 50.f * static_cast<float>(i)})) << "who was pressed keeps his place";
  }
  // Sideways this list can't scroll, yet a finger that has moved so far no longer taps.
  drag({110, 210}, {140, 210}, 3);
  finger(Touch::Ended, {140, 210});
  Loop::pass(0.5);
  EXPECT_EQ(Row::taps, "");
  EXPECT_EQ(list.selectedIndex(), 2);
}

TEST_F(Lists, MayBeRefilledOrClosedByATap) {
  ScrollScreen& list = this->list(100);
  // Both answers change the list while it is still handling the tap. After the second one only the
  // layer is looked at, as nobody here keeps the list.
  list.onTap = [&](int element) { element == 1 ? list.setDataSource(std::vector<int>{}) : layer->removeAll(); };
  tap({290, 170});
  EXPECT_EQ(list.length(), 0);
  fill(list, 5);
  tap({290, 110});
  EXPECT_EQ(layer->count(), 0u);
}

TEST_F(Lists, ClosedUnderTheFingerTheyRestAndHearNoMore) {
  ScrollScreen& list = this->list(100);
  // Keeps the list alive after its removal, so that it can still be asked for its position.
  const Ref<ScrollScreen> kept(&list);
  drag({200, 350}, {200, 150});
  list.removeFromParent();
  // No time has passed: the removal itself ends the movement and reports it.
  EXPECT_FALSE(list.scrolling());
  EXPECT_EQ(events, "start complete ");
  const float position = list.scrollPosition();
  finger(Touch::Moved, {200, 300});
  finger(Touch::Ended, {200, 300});
  EXPECT_EQ(list.scrollPosition(), position);
}

TEST_F(Lists, OneInTheOtherEachGoItsOwnWay) {
  ScrollView& outer = layer->add(UITools::createScroll({.w = 900, .h = 420}));
  ScrollScreen& inner = list(10, {.layout = ScrollType::HORIZONTAL}, &outer.content());
  // Makes the outer content higher than its window, so that it has somewhere to scroll.
  outer.content().add(make<Quad>(10.f, 2000.f));
  // The finger goes 200 across and 10 up, so the inner list takes it all; the second drag is
  // mostly upright and goes to the outer one, though it starts at the same point.
  drag({400, 350}, {200, 340});
  finger(Touch::Ended, {200, 340});
  EXPECT_GT(inner.scrollPosition(), 100);
  EXPECT_EQ(outer.scrollPosition(), 0);
  Loop::pass(5);
  const float position = inner.scrollPosition();
  drag({400, 350}, {390, 150});
  EXPECT_EQ(inner.scrollPosition(), position);
  EXPECT_GT(outer.scrollPosition(), 100);
}

TEST_F(Lists, StepByItemsAndRestAtPages) {
  ScrollScreen& list = this->list(20, {.layout = ScrollType::HORIZONTAL, .gap = 5, .pages = true});
  const Ref<Quad> previous = make<Quad>(1.f, 1.f), next = make<Quad>(1.f, 1.f);
  list.setArrows(*previous, *next);
  EXPECT_FALSE(previous->visible());
  list.scrollByItems(3, 0.3);
  Loop::pass(0.4);
  // Three items of 200 and a gap of 5 each.
  EXPECT_EQ(list.scrollPosition(), 615);
  EXPECT_TRUE(previous->visible() && next->visible());
  list.scrollByItems(-99);
  EXPECT_EQ(list.scrollPosition(), 0);
  list.scrollToItem(19);
  EXPECT_FALSE(next->visible());
  list.scrollToItem(0);
  EXPECT_EQ(list.scrollPosition(), 0);
  drag({450, 200}, {300, 200});
  finger(Touch::Ended, {300, 200});
  Loop::pass(1);
  EXPECT_EQ(list.page(), 1);
  // A page is two items with their gaps, 2 * 205. The finger went only 150, less than half of
  // that.
  EXPECT_EQ(list.scrollPosition(), 410);
  drag({300, 200}, {380, 200}, 4);
  finger(Touch::Ended, {380, 200});
  Loop::pass(1);
  EXPECT_EQ(list.scrollPosition(), 0) << "a flick back, however short";
  for (const float position : {410.f, 820.f, 410.f}) {
    screen->stage().wheel({300, 200}, {0, position < list.scrollPosition() ? 60.f : -60.f});
    Loop::pass(1);
    EXPECT_EQ(list.scrollPosition(), position) << "the wheel turns a page, too";
  }
}
