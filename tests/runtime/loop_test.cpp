/*
 * Runs the main loop on a held clock and checks what a turn does when callbacks throw, and when
 * the window is out of sight. Callbacks write into a string, which shows who was called and in
 * which order, and the change mark of DisplayObject tells whether a picture was drawn.
 */
#include <gtest/gtest.h>

#include "runtime/Loop.h"
#include "runtime/Screen.h"
#include "runtime/display/Shapes.h"
#include "runtime/motion/Tween.h"

namespace {
struct Faulty : Object {
  [[noreturn]] void fail() { throw std::runtime_error("broken"); }
};
}  // namespace

TEST(Loop, AFaultCostsItsCallbackTheTurnAndNobodyElse) {
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  Screen screen("test", 100, 100);
  Clock::hold();
  Faulty faulty;
  std::string heard;
  const auto say = [&](const char* word) { return [&heard, word] { heard += word; }; };
  int reports = 0;
  Faults::heard = {&faulty, [&](const std::string& fault) { reports += fault == "broken"; }};

  // At each place the throwing callback is added first, so the one behind it is only heard if the
  // fault stops there.
  Loop::arrivals().add({&faulty, &Faulty::fail});
  Loop::frames().add({&faulty, &Faulty::fail});
  Loop::steps().add({&faulty, &Faulty::fail});
  Loop::later({&faulty, &Faulty::fail});
  Tween::number(0, 1, 10, {&faulty, &Faulty::fail});
  Loop::arrivals().add({&faulty, say("a")});
  Loop::frames().add({&faulty, say("f")});
  Loop::steps().add({&faulty, say("s")});
  Loop::later({&faulty, say("l")});
  Tween::number(0, 1, 10, {&faulty, say("t")});
  screen.stage().add(make<Quad>(10, 10, 0xFF0000));

  Loop::pass(1 / 60.);
  EXPECT_EQ(heard, "altfs");
  EXPECT_EQ(screen.painter().stats().quads, 1) << "the picture comes all the same";
  // 10 s at 60 turns a second with four faults each make some 2400. The "l" is missing from these
  // turns because later calls just once.
  Loop::pass(10);
  EXPECT_EQ(heard.substr(5, 8), "atfsatfs");
  EXPECT_LT(reports, 16) << "of some 2400";

  // The quit event is queued beforehand, otherwise run would not come back.
  SDL_Event end{.type = SDL_QUIT};
  SDL_PushEvent(&end);
  Loop::run();  // returns
  EXPECT_EQ(Faults::take(), "broken");
}

TEST(Loop, AWindowThatNobodySeesRestsUntilItIsBack) {
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  Screen screen("test", 100, 100);
  Clock::hold();
  std::string heard;
  Loop::activity().add({&screen, [&](bool active) { heard += active ? "back " : "away "; }});
  Quad& quad = screen.stage().add(make<Quad>(10, 10));
  const auto happens = [](SDL_Event event) { SDL_PushEvent(&event), Loop::turn(); };
  const auto window = [](Uint8 what) { return SDL_Event{.window = {.type = SDL_WINDOWEVENT, .event = what}}; };
  const SDL_Event ways[][2] = {{window(SDL_WINDOWEVENT_MINIMIZED), window(SDL_WINDOWEVENT_RESTORED)},
                               {{.type = SDL_APP_WILLENTERBACKGROUND}, {.type = SDL_APP_DIDENTERFOREGROUND}}};
  for (const auto& [leave, comeBack] : ways) {
    heard.clear();
    // Leaving twice is told once.
    happens(leave), happens(leave);
    EXPECT_EQ(heard, "away ");
    quad.setX(quad.x() + 1);
    Loop::turn();
    EXPECT_TRUE(DisplayObject::takeChange()) << "nothing was drawn";
    // The question above has cleared the mark, so it is set again to give the return something to
    // draw.
    DisplayObject::markChanged();
    happens(comeBack);
    EXPECT_EQ(heard, "away back ");
    EXPECT_FALSE(DisplayObject::takeChange()) << "the picture is there again";
  }
  SDL_Event uncovered = window(SDL_WINDOWEVENT_EXPOSED);
  SDL_PushEvent(&uncovered);
  // Takes the events without a whole turn, which would draw and clear the mark.
  screen.takeEvents();
  EXPECT_TRUE(DisplayObject::takeChange());
}
