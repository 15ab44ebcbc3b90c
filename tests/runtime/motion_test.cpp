/*
 * Moves a held clock on by exact amounts and checks, after each, where an object stands and which
 * motions have ended. Most motions act on card, and say makes callbacks that belong to it and add
 * a word to log, so log shows what has ended and in what order. Easings and curves are tested as
 * plain functions, without the loop. The frame clip is judged by the pixels of an offscreen screen
 * that the Pictures fixture shares.
 */
#include <gtest/gtest.h>

#include "runtime/Loop.h"
#include "runtime/Screen.h"
#include "runtime/display/Shapes.h"
#include "runtime/motion/Curve.h"
#include "runtime/motion/FrameClip.h"
#include "runtime/motion/Tween.h"

namespace {
struct Motions : testing::Test {
  void SetUp() override {
    Clock::hold();
    Loop::turn();
  }
  Ref<Quad> card = make<Quad>(10, 10);
  std::string log;
  Callback<> say(const std::string& word) {
    return {card.get(), [this, word] { log += word + " "; }};
  }
};
}  // namespace

TEST(Ease, EveryFormGoesFromStartToEndWithoutAJump) {
  using namespace Ease;
  const Easing all[] = {linear,    inQuad,     outQuad,      inOutQuad,   inCubic,       outCubic,   inOutCubic, inSine,
                        outSine,   inOutSine,  inCircular,   outCircular, inOutCircular, inBack,     outBack,    inOutBack,
                        inElastic, outElastic, inOutElastic, inBounce,    outBounce,     inOutBounce};
  for (size_t i = 0; i < std::size(all); ++i) {
    EXPECT_NEAR(all[i](0), 0, 1e-3) << i;
    EXPECT_NEAR(all[i](1), 1, 1e-3) << i;
    // The bound has to leave room for the steepest form: 1 - sqrt(1 - t * t) climbs by about 0.045
    // in its last step of 0.001.
    for (double t = 0; t < 0.999; t += 0.001) EXPECT_NEAR(all[i](t), all[i](t + 0.001), 0.07) << i << " at " << t;
  }
  EXPECT_GT(outBack(0.7), 1);
  EXPECT_LT(inQuad(0.3), 0.3);
  EXPECT_GT(outQuad(0.3), 0.3);
}

TEST(Curve, PassesItsPointsAtAnEvenPace) {
  // The doubled point makes a stretch without length, which must not upset the pace. The way is
  // about 200 long, so half of it ends at the corner and each step of 0.01 covers about 2.
  const Curve curve({{0, 0}, {100, 0}, {100, 0}, {100, 100}});
  EXPECT_EQ(curve.at(0), (Point{0, 0}));
  EXPECT_EQ(curve.at(1), (Point{100, 100}));
  const Point middle = curve.at(0.5);
  EXPECT_NEAR(middle.x, 100, 1);
  EXPECT_NEAR(middle.y, 0, 1);
  const auto step = [&](double t) {
    const Point d = curve.at(t + 0.01) - curve.at(t);
    return std::hypot(d.x, d.y);
  };
  for (double t = 0; t < 0.99; t += 0.01) EXPECT_NEAR(step(t), step(0), 0.05) << t;
  EXPECT_EQ(Curve({{5, 6}}).at(0.3), (Point{5, 6}));
}

TEST_F(Motions, EndOnceWithTheirEndValuesExact) {
  card->setX(7);
  // The delay of 0.1 and the 0.2 of motion end at 0.3, after the number at 0.1 and the plain call
  // at 0.2.
  Tween::to(*card, 0.2, {.x = 100.1f, .scale = 0.3f, .alpha = 0.7f}).ease(Ease::outElastic).delay(0.1).onComplete(say("done"));
  double level = 0;
  Tween::number(0, 50, 0.1, {card.get(), [&](double value) { level = value; }}).ease(Ease::linear).onComplete(say("counted"));
  after(0.2, say("later"));
  Loop::pass(0.05);
  EXPECT_NEAR(level, 25, 1e-6);
  card->setX(20);  // where it stands when the delay is over counts
  Loop::pass(0.03);
  EXPECT_EQ(card->x(), 20);
  Loop::pass(0.12);
  EXPECT_EQ(log, "counted later ");
  EXPECT_GT(card->x(), 20);
  Loop::pass(0.1);
  // Compared without tolerance: the end value itself has to be set, not a sum that comes close to
  // it.
  EXPECT_EQ(card->x(), 100.1f);
  EXPECT_EQ(card->scaleY(), 0.3f);
  EXPECT_EQ(card->alpha(), 0.7f);
  Loop::pass(1);
  EXPECT_EQ(log, "counted later done ");
}

TEST_F(Motions, LeadThroughPointsFromWhereTheObjectIs) {
  card->moveTo(0, 100);
  // The way starts where the card stands, at (0, 100), and has two stretches of 100, so after half
  // the time the card is at the corner (100, 100).
  Tween::to(*card, 1, {.alpha = 0, .through = {{100, 100}, {100, 0}}}).ease(Ease::linear);
  Loop::pass(0.5);
  EXPECT_NEAR(card->x(), 100, 1);
  EXPECT_NEAR(card->y(), 100, 1);
  Loop::pass(0.5);
  EXPECT_EQ(Point(card->x(), card->y()), Point(100, 0));
}

TEST_F(Motions, RepeatAndRunBack) {
  Tween::to(*card, 0.1, {.x = 10}).ease(Ease::linear).repeat(3).yoyo().onComplete(say("shaken"));
  // Three repeats make four passes of 0.1, each second one backwards: 5 on the way out at 0.05, 5
  // on the way back at 0.15, 10 at 0.3 and 0 at 0.4, where the motion ends.
  const std::pair<double, float> expected[] = {{0.05, 5}, {0.1, 5}, {0.1, 5}, {0.05, 10}, {0.05, 5}, {0.05, 0}};
  for (const auto& [time, x] : expected) {
    EXPECT_EQ(log, "");
    Loop::pass(time);
    EXPECT_NEAR(card->x(), x, 1e-3);
  }
  EXPECT_EQ(log, "shaken ");
  // The card jumps to 50 at once and runs back to the 0 where it stood.
  Tween::from(*card, 0.1, {.y = 50});
  EXPECT_EQ(card->y(), 50);
  Loop::pass(0.1);
  EXPECT_EQ(card->y(), 0);
}

TEST_F(Motions, StopWithTheirObjectAndWhenToldTo) {
  Ref<Quad> other = make<Quad>(10, 10);
  Tween::to(*other, 0.1, {.x = 10}).onComplete(say("dead"));
  Tween::to(*card, 0.1, {.x = 10}).onComplete(say("stopped")).stop();
  Tween endless = Tween::to(*card, 0.1, {.y = 10}).repeat().onComplete(say("completed"));
  // This was the last reference to the quad, so its motion ends with it and "dead" is never
  // logged. Stopping doesn't count as completing either.
  other.reset();
  Loop::pass(0.25);
  EXPECT_TRUE(endless.running());
  endless.complete();
  // The second call finds the motion ended, so "completed" is logged once.
  endless.complete();
  EXPECT_EQ(log, "completed ");
  EXPECT_EQ(card->y(), 10);
  after(0.1, say("gone"));
  Tween::sequence({Tween::to(*card, 0.1, {.x = 1}), after(0, say("gone as well"))});
  // This reaches plain calls and sequences too, as their callbacks and parts belong to the card.
  Tween::stopAll(*card);
  Loop::pass(1);
  EXPECT_EQ(log, "completed ");
  EXPECT_EQ(card->x(), 0);
}

// A window that opens again while it fades out must not be taken away by the fade.
TEST_F(Motions, TheLatestMotionOfAPropertyTakesItOver) {
  Tween::to(*card, 1, {.alpha = 0}).onComplete(say("faded out"));
  // Takes over alpha, the only property of the fade before, which therefore never reports its end.
  // When the third motion takes alpha away at 0.5, this one keeps x and still ends at 1.0, after
  // "faded in" at 0.7.
  Tween::to(*card, 1, {.x = 100, .alpha = 0.5f}).onComplete(say("moved"));
  Loop::pass(0.5);
  Tween::to(*card, 0.2, {.alpha = 1}).onComplete(say("faded in"));
  Loop::pass(1);
  EXPECT_EQ(card->alpha(), 1);
  EXPECT_EQ(card->x(), 100);
  EXPECT_EQ(log, "faded in moved ");
}

TEST_F(Motions, MayBeStartedStoppedAndRestartedFromTheirCalls) {
  int passes = 0;
  // pulse has to exist before it is assigned, because its own callbacks refer to it.
  Tween pulse, other = Tween::to(*card, 0.1, {.y = 9}).delay(0.05);
  pulse = Tween::to(*card, 0.1, {.x = 10})
              .onComplete({card.get(),
                           [&] {
                             log += "pulse ";
                             if (++passes < 3) pulse.restart();
                           }})
              .onUpdate({card.get(), [&] {
                           other.stop();
                           if (passes == 2) pulse.complete();
                         }});
  Loop::pass(1);
  EXPECT_EQ(log, "pulse pulse pulse ");
  EXPECT_EQ(card->x(), 10);
  EXPECT_EQ(card->y(), 0);
}

TEST_F(Motions, GroupsPlayInTurnAndTogetherAndAgain) {
  // The parts take 0.1, 0.2 and 0.1, as playing together lasts as long as the longest, so the
  // group ends at 0.4. It is stopped at once and waits for restart.
  Tween group =
      Tween::sequence(
          {
              Tween::to(*card, 0.1, {.x = 10}).onComplete(say("right")),
              Tween::together({Tween::to(*card, 0.1, {.x = 30}), Tween::to(*card, 0.2, {.y = 5}).onComplete(say("down"))}),
              after(0.1, say("waited")),
          })
          .onComplete(say("end"))
          .stop();
  Loop::pass(1);
  EXPECT_EQ(log, "");
  group.restart();
  Loop::pass(0.2);
  EXPECT_EQ(log, "right ");
  EXPECT_EQ(card->x(), 30);
  Loop::pass(0.2);
  EXPECT_EQ(log, "right down waited end ");

  log.clear(), card->moveTo(0, 0);
  group.repeat(1).restart();
  // 0.4 is the first pass, which leaves 0.05 of the second. Half of its first part, slowing down
  // by 1 - (1 - 0.5)², is 0.75 of the way to 10, hence 7.5.
  Loop::pass(0.45);
  EXPECT_EQ(log, "right down waited ");
  EXPECT_NEAR(card->x(), 7.5, 1e-3);  // the second pass begins where the first did
  EXPECT_EQ(card->y(), 0);
  Loop::pass(0.35);
  EXPECT_EQ(log, "right down waited right down waited end ");

  log.clear();
  group.repeat(2).restart();  // one long frame plays each part it passes
  // 0.5 s in a single turn: a whole pass of 0.4 and the first part of the next, whose calls must
  // come in order and none be left out.
  Clock::pass(500);
  Loop::turn();
  EXPECT_EQ(log, "right down waited right ");
}

// Icons that pulse restart their group from its last part.
TEST_F(Motions, APartMayRestartItsGroup) {
  int pulses = 0;
  Tween group;
  group = Tween::sequence({Tween::to(*card, 0.1, {.scale = 1.3f}), Tween::to(*card, 0.1, {.scale = 1})
                                                                       .onComplete({card.get(),
                                                                                    [&] {
                                                                                      // The restart comes from the last part, just before
                                                                                      // the group would end, so "end" is logged only after
                                                                                      // the second pulse at 0.4.
                                                                                      if (++pulses < 2) group.restart();
                                                                                    }})})
              .onComplete(say("end"));
  Loop::pass(0.25);
  EXPECT_EQ(pulses, 1);
  EXPECT_GT(card->scaleX(), 1);
  Loop::pass(1);
  EXPECT_EQ(pulses, 2);
  EXPECT_EQ(log, "end ");
  EXPECT_EQ(card->scaleX(), 1);
}

namespace {
struct Pictures : testing::Test {
  static void SetUpTestSuite() {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    screen = new Screen("test", 100, 50);
    screen->stage().setSize({100, 50});
    Pixels white(4, 4);
    std::ranges::fill(white.data, 255);
    dot = make<Texture>(make<TexturePage>(white));
  }
  static void TearDownTestSuite() {
    // A static texture would outlive the screen, so it is let go first.
    dot.reset();
    delete screen;
  }
  void TearDown() override { screen->stage().removeAll(); }
  uint32_t at(int x, int y) const {
    const Pixels shot = screen->capture();
    const uint8_t* p = &shot.data[(y * shot.width + x) * 4];
    return p[0] << 16 | p[1] << 8 | p[2];
  }
  static inline Screen* screen = nullptr;
  static inline Ref<Texture> dot;  // white, 4 × 4
};
}  // namespace

TEST_F(Pictures, AFrameClipShowsEachFrameAtItsPlace) {
  // The same 4 × 4 dot, placed 16 from the left in a frame of 20 × 20. With the clip at (10, 10)
  // it covers 26 to 30, and the width counts the whole frame.
  const Ref<Texture> right = make<Texture>(Ref<TexturePage>(&dot->page()), Rect{0, 0, 4, 4}, Rect{16, 0, 4, 4}, Point{20, 20});
  FrameClip& clip = screen->stage().add(make<FrameClip>(std::vector{dot, right}));
  clip.moveTo(10, 10);
  // A new clip shows nothing until the first nextFrame, which brings up frame 0 and not frame 1.
  EXPECT_EQ(at(12, 12), 0u);
  clip.nextFrame();
  EXPECT_EQ(at(12, 12), 0xFFFFFFu);
  clip.nextFrame();
  EXPECT_EQ(at(12, 12), 0u);
  EXPECT_EQ(at(28, 12), 0xFFFFFFu);
  EXPECT_EQ(clip.width(), 20);
  // Beyond the end the last frame is taken, here 1, and the next one after it is 0 again.
  clip.goToFrame(5);
  EXPECT_EQ(clip.frame(), 1u);
  clip.nextFrame();
  EXPECT_EQ(clip.frame(), 0u);
}
