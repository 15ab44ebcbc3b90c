#pragma once
#include <gtest/gtest.h>

#include "game/assets/HeadAssetManager.h"
#include "game/assets/ModuleAssetManager.h"
#include "game/core/GameManager.h"
#include "game/ui/ButtonBus.h"
#include "game/ui/LayerManager.h"
#include "game/window/WindowManager.h"
#include "pilot/FindShown.h"
#include "runtime/Loop.h"
#include "runtime/Screen.h"

// A client off screen with its layers up and the clock in the test's hand; without pictures.
struct Client : testing::Test {
  static void SetUpTestSuite() {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    Clock::hold();
    screen = new Screen("test", 1138, 640);
    screen->stage().setSize({1138, 640});
    LayerManager::build(screen->stage());
    App::timer.start();
    ButtonBus::start();
  }
  static void TearDownTestSuite() {
    WindowManager::disposeAllWindow();
    HeadAssetManager::instance().purge();
    ModuleAssetManager::instance().purge();
    delete screen;
  }
  void TearDown() override { WindowManager::disposeAllWindow(); }

  static bool shows(const std::string& text) { return findShown(screen->stage(), text); }
  static void tap(const std::string& what) {
    const DisplayObject* object = findShown(screen->stage(), what);
    ASSERT_TRUE(object) << what;
    const Rect box = object->toStage().bounds(object->area());
    for (const auto phase : {Touch::Began, Touch::Ended})
      screen->stage().finger(0, phase, {box.x + box.w / 2, box.y + box.h / 2});
    Loop::pass(0.05);
  }
  static inline Screen* screen = nullptr;
};
