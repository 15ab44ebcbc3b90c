#include "sample/Catalogue.h"
#include "sample/art/Frames.h"
#include "sample/art/Gear.h"
#include "sample/art/Noise.h"

// Who speaks, and who shows the way.
namespace {
// A bar across the foot of the screen: dark lacquer under a rail of gold.
void speechBar(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(0, 10, w, h - 10).fill(down(Colour(0x3A1C14, 0.97), Colour(0x1C0F0B, 0.97), Colour(0x120907, 0.97)));
  c.box(0, 20, w, 1.5).fill(Colour(0xC89A50, 0.5));
  emboss(c, goldMetal, 1.6, [&](Canvas& rim) { rim.box(0, 10, w, 5).fill(ink::black); });
}

void namePlate(Canvas& c) {
  const float w = c.width(), h = c.height();
  const std::initializer_list<Point> plate{{20, 3}, {w - 20, 3}, {w - 4, h / 2}, {w - 20, h - 3}, {20, h - 3}, {4, h / 2}};
  c.lines(plate).fill(down(0xA8341E, 0x6A1A10));
  emboss(c, goldMetal, 1.6, [&](Canvas& rim) { rim.lines(plate).stroke(ink::black, 4); });
}

Draw scroll(bool right) {
  return [right](Canvas& c) {
    const float w = c.width(), h = c.height();
    c.place({.x = right ? w : 0.0, .mirror = right}, [&] {
      c.brush(
          {{2, h - 4}, {w / 2, h - 4}, {w - 12, h - 7}, {w - 4, h * 0.45f}, {w - 12, 3}, {w - 19, h * 0.4f}, {w - 12, h * 0.55f}},
          3, 0xFFFFFF, 0.5, 0.4);
    });
  };
}

// A hand that presses, and the ring that spreads from its finger.
void pressingHand(Canvas& c) {
  for (const double r : {30.0, 19.0}) c.oval(30, 24, r * 0.9, r * 0.7).stroke(Colour(0xFFE9A0, r > 20 ? 0.55 : 0.95), 3.4);
  c.place({.x = 30, .y = 20, .scale = 0.84, .turn = -24}, [&] {
    const auto hand = [&]() -> Canvas& {
      return c.curve({{-7, 6},
                      {-1, 0},
                      {7, 5},
                      {9, 34},
                      {20, 34},
                      {32, 40},
                      {42, 48},
                      {44, 66},
                      {38, 88},
                      {8, 90},
                      {-8, 74},
                      {-20, 58},
                      {-16, 50},
                      {-6, 56}});
    };
    hand().stroke(gear::outline, 7);
    hand().fill(slanted(0xFFE8C8, 0xE0A878));
    for (const float x : {19.f, 31.f}) c.lines({{x, 38}, {x + 1, 54}}, false).stroke(Colour(0x8A5030, 0.8), 2.6);
    c.box(2, 84, 42, 18, 5).fill(down(0xB8341E, 0x6A1A10)).stroke(gear::outline, 4.5);
  });
}
}  // namespace

UiPictures dialoguePictures() {
  return {{"common/task/task_bg", 59, 77, speechBar},
          {"common/task/icon_TalkName", 230, 44, namePlate},
          {"common/task/flower1", 58, 22, scroll(false)},
          {"common/task/flower2", 58, 22, scroll(true)},
          {"common/task/freeSkill", 104, 128, pressingHand}};
}
