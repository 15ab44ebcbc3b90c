#pragma once
#include "tests/support/Client.h"

// A client with a finger, and a layer of the test's own for it to touch.
struct Finger : Client {
  static constexpr double frame = 1 / 60.0;
  void SetUp() override { layer = &screen->stage().add(make<Sprite>()); }
  void TearDown() override { layer->removeFromParent(); }

  void finger(Touch::Phase phase, Point at) {
    screen->stage().finger(0, phase, at);
    Loop::pass(frame);
  }
  void tap(Point at) {
    finger(Touch::Began, at);
    finger(Touch::Ended, at);
  }
  // The finger stays down at `to`, having gone there in steps of one frame.
  void drag(Point from, Point to, int steps = 10) {
    finger(Touch::Began, from);
    for (int i = 1; i <= steps; ++i)
      finger(Touch::Moved, from + (to - from) * (static_cast<float>(i) / static_cast<float>(steps)));
  }

  Sprite* layer = nullptr;
};
