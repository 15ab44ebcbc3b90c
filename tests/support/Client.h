#pragma once
#include <gtest/gtest.h>

#include "game/assets/HeadAssetManager.h"
#include "game/assets/ModuleAssetManager.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/platform/pilot/FindShown.h"
#include "game/ui/ButtonBus.h"
#include "game/ui/LayerManager.h"
#include "game/window/WindowManager.h"
#include "runtime/Loop.h"
#include "runtime/Screen.h"

// A client off screen with its layers up and the clock in the test's hand; without pictures.
struct Client : testing::Test {
  static void SetUpTestSuite() {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    Clock::hold();
    screen = new Screen("test", 1138, 640);
    screen->setWatched(false);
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
  void TearDown() override {
    WindowManager::disposeAllWindow();
    App::gameBus.sendMsg(GameEvent::CONNECTION_LOST);  // no request waits longer than its test
  }

  static bool shows(const std::string& text) { return findShown(screen->stage(), text); }

  static void finger(Touch::Phase phase, Point at, int id = 0) {
    screen->stage().finger(id, phase, at);
    Loop::pass(1 / 60.0);
  }
  static void tap(Point at) { finger(Touch::Began, at), finger(Touch::Ended, at); }
  static void tap(std::string_view what) {
    const DisplayObject* object = findShown(screen->stage(), std::string(what));
    ASSERT_TRUE(object) << what;
    const Rect box = object->toStage().bounds(object->area());
    tap(Point{box.x + box.w / 2, box.y + box.h / 2});
    Loop::pass(1 / 60.0);
  }
  // The finger stays down at `to`, having gone there in steps of one frame.
  static void drag(Point from, Point to, int steps = 10) {
    finger(Touch::Began, from);
    for (int i = 1; i <= steps; ++i)
      finger(Touch::Moved, from + (to - from) * (static_cast<float>(i) / static_cast<float>(steps)));
  }

  // What stays the same where nothing is left behind.
  static std::string living() {
    return std::to_string(Object::live()) + " objects, " + std::to_string(App::gameBus.count()) + " listeners, " +
           std::to_string(App::timer.count()) + " timers";
  }

  static inline Screen* screen = nullptr;
};
