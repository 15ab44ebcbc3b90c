/*
 * Checks which touches count as a tap, and for whom. Buttons and list rows add their names to one
 * shared text, and a test plays touches on the stage and compares that text. HastyTaps is put on
 * the stage once for all the tests, so the time between two taps matters: the pauses with
 * Loop::pass() separate taps that are to be judged on their own.
 */
#include "game/ui/ScrollScreen.h"
#include "game/window/HastyTaps.h"
#include "tests/support/Finger.h"

namespace {
// Holds the names in the order of the clicks. Checks in a loop take it with std::exchange, which
// empties it for the next case.
std::string heard;

struct Asking : ListRender {
  static constexpr Point size{200, 60};
  GameText& name = add(UITools::createTxt("", {.w = 100, .h = 60}));
  Quad& mark = add(make<Quad>(200.f, 60.f));
  Asking() { mark.setAlpha(0.5f), mark.setVisible(false); }
  void update() override { name.setText(data<std::string>()); }
  void select(bool selected) override { mark.setVisible(selected); }
  // The name is noted before the list hears of the click, because a handler such as onTap may fill
  // this row anew.
  void clicked(const ButtonEvent& event) override {
    heard += name.text();
    ListRender::clicked(event);
  }
};

struct Taps : Finger {
  static void SetUpTestSuite() {
    Finger::SetUpTestSuite();
    HastyTaps::swallow(screen->stage());
  }
  void SetUp() override {
    Finger::SetUp();
    heard.clear();
    // Keeps the first tap of a test apart from the last one of the test before it.
    Loop::pass(1);
  }
  // Makes a button of 100 by 60 at height 100. It notes its name, with a ~ behind it when the
  // click reports a drag. The pointer is kept by the handler, so the name has to be a literal or
  // live as long.
  BitmapButton& button(const char* name, float x) {
    BitmapButton& made = layer->add(UITools::createBitmapButton(make<Quad>(100.f, 60.f), {.x = x, .y = 100}));
    made.onClick = [name](const ButtonEvent& event) { heard += name + std::string(event.hasDrag ? "~" : ""); };
    return made;
  }
};
}  // namespace

TEST_F(Taps, AClickIsAPressThatEndsWhereItBegan) {
  button("a", 100), button("b", 200);
  const struct {
    Point from, to;
    int frames;
    // Button a reaches from 100 to 200 and b from there to 300. A way of 20 is still a plain click
    // and one of 40 a click with a drag, while one of 90 is none, even inside the button. Nor does
    // it count to begin or end outside, or on the neighbour.
    const char* clicked;
  } cases[] = {
      {{150, 130}, {150, 130}, 60, "a"}, {{101, 101}, {101, 101}, 30, "a"},  // it has shrunk away from the finger
      {{150, 130}, {170, 130}, 10, "a"}, {{150, 130}, {190, 130}, 4, "a~"}, {{105, 130}, {195, 130}, 15, ""},
      {{150, 130}, {150, 200}, 70, ""},  {{150, 130}, {150, 200}, 2, ""},   {{150, 130}, {250, 130}, 90, ""},
      {{50, 130}, {150, 130}, 90, ""},
  };
  for (const auto& c : cases) {
    drag(c.from, c.to, c.frames);
    finger(Touch::Ended, c.to);
    Loop::pass(0.5);
    EXPECT_EQ(std::exchange(heard, ""), c.clicked) << &c - cases;
  }
}

// A fingertip is broader than it.
TEST_F(Taps, ASmallButtonIsAlsoTouchedBesideItsPicture) {
  Sprite& window = LayerManager::windowLayer->add(make<Sprite>());
  Sprite& half = window.add(make<Sprite>());
  // At half size the button at 600, 200 lies at 300, 100 on the screen and is 30 wide, small
  // enough to need the margin.
  half.setScale(0.5f);
  const auto add = [](Sprite& at, const char* name, const Box& box) {
    at.add(UITools::createBitmapButton(make<Quad>(box.w, box.h), {.x = box.x, .y = box.y})).onClick = [name] { heard += name; };
  };
  // A plain picture without a click, from 440 to 490. It covers the margin of the button below, so
  // a touch at 488 reaches nobody, while 526 on the free side still counts.
  window.add(make<Quad>(50.f, 60.f)).moveTo(440, 100);
  add(window, "a", {.x = 100, .y = 100, .w = 100, .h = 30}), add(window, "b", {.x = 100, .y = 150, .w = 100, .h = 30});
  add(window, "large", {.x = 100, .y = 186, .w = 100, .h = 60}), add(half, "half", {.x = 600, .y = 200, .w = 60, .h = 60});
  add(*LayerManager::mainUILayer, "below", {.x = 492, .y = 110, .w = 30, .h = 30});
  const struct {
    Point at;
    const char* clicked;
  } cases[] = {{{150, 93}, "a"},     {{150, 88}, ""},       {{150, 138}, "a"}, {{150, 142}, "b"},
               {{150, 182}, "b"},    {{150, 184}, "large"}, {{205, 115}, ""},  {{294, 115}, "half"},
               {{337, 137}, "half"}, {{345, 115}, ""},      {{488, 125}, ""},  {{526, 125}, "below"}};
  for (const auto& c : cases) {
    tap(c.at);
    Loop::pass(1);
    EXPECT_EQ(std::exchange(heard, ""), c.clicked) << c.at.x << "," << c.at.y;
  }
  window.removeFromParent();
  // The layer outlives the test, and its button would lie in the way of later ones.
  LayerManager::mainUILayer->removeAll();
}

TEST_F(Taps, WhatComesToLieUnderTheFingerIsNotTapped) {
  BitmapButton& below = button("below", 100);
  finger(Touch::Began, {150, 130});
  // Laid over the pressed button while the finger is down. Neither may answer: the lower is
  // covered, and the upper was never pressed.
  BitmapButton& above = button("above", 100);
  finger(Touch::Moved, {151, 130}), finger(Touch::Ended, {151, 130});
  EXPECT_EQ(heard, "");
  Loop::pass(1);
  finger(Touch::Began, {150, 130});
  // The reverse case: the pressed button goes and uncovers another one, which must not take the
  // click.
  above.removeFromParent();
  finger(Touch::Moved, {151, 130}), finger(Touch::Ended, {151, 130});
  EXPECT_EQ(heard, "");

  Loop::pass(1);
  below.setWaiting(true);
  finger(Touch::Began, {150, 130});
  below.setWaiting(false);
  finger(Touch::Moved, {151, 130}), finger(Touch::Ended, {151, 130});
  EXPECT_EQ(heard, "") << "it waited when the finger came";
  Loop::pass(1);
  // A whole tap afterwards proves that the button works again and was not left dead.
  tap({150, 130});
  EXPECT_EQ(heard, "below");
}

TEST_F(Taps, ASecondTapCountsFromWhenTheFingerCame) {
  button("first", 100);
  tap({150, 130});
  button("second", 100);
  // The finger comes 100 milliseconds after the first tap, but is handled a second later. Judged
  // by when it came, it is too hasty for the new button on top, and nobody hears it.
  const Milliseconds came = Clock::now() + 100;
  Loop::pass(1);  // a busy frame
  for (const auto phase : {Touch::Began, Touch::Ended}) screen->stage().finger(0, phase, {150, 130}, came);
  EXPECT_EQ(heard, "first");
}

// Its mark is new under the finger, and so may be the whole element.
TEST_F(Taps, ASecondTapOnARowIsForTheSameElementOrNobody) {
  ScrollScreen& list = layer->add(UITools::createList<Asking>({.x = 100, .y = 100, .w = 200, .h = 300}));
  list.setDataSource(std::vector<std::string>{"赵", "曹", "孙"});
  Loop::pass(1);
  // Two quick taps on one row both count, since the same element lies under the finger.
  tap({150, 130}), tap({150, 130});
  EXPECT_EQ(std::exchange(heard, ""), "赵赵");
  Loop::pass(1);
  tap({150, 130});
  list.setDataSource(std::vector<std::string>{"赵", "孙"});
  tap({150, 130});
  EXPECT_EQ(std::exchange(heard, ""), "赵赵") << "filled anew with the same";
  Loop::pass(1);
  // From here on a click fills the list anew, which puts another element under the finger.
  list.onTap = [&list] { list.setDataSource(std::vector<std::string>{"孙"}); };
  finger(Touch::Began, {150, 130});
  // The press was on the first row, which now holds another element. Nothing is clicked, so onTap
  // does not run either.
  list.setDataSource(std::vector<std::string>{"曹", "赵"});
  finger(Touch::Ended, {150, 130});
  EXPECT_EQ(heard, "") << "what was pressed has moved on";
  list.setDataSource(std::vector<std::string>{"赵", "孙"});
  Loop::pass(1);
  // The first tap replaces the row's element, and the second comes too soon to be meant for it.
  tap({150, 130}), tap({150, 130});
  EXPECT_EQ(std::exchange(heard, ""), "赵");
  // After this pause the new element can be tapped like any other.
  Loop::pass(0.6);
  tap({150, 130});
  EXPECT_EQ(heard, "孙");
}
