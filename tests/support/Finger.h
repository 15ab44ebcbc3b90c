#pragma once
#include "tests/support/Client.h"

// A client with a layer of the test's own for the finger to touch.
struct Finger : Client {
  static constexpr double frame = 1 / 60.0;
  void SetUp() override { layer = &screen->stage().add(make<Sprite>()); }
  void TearDown() override { layer->removeFromParent(); }
  Sprite* layer = nullptr;
};
