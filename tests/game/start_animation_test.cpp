#include "features/startAnimation/StartAnimationFacade.h"

#include "game/window/names/Common.h"
#include "game/window/names/Match.h"
#include "tests/support/Client.h"

namespace {
struct Naming : BaseWindow {
  static inline int opened = 0;
  void open() override { ++opened; }
};

struct StartAnimation : Client {
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    StartAnimationFacade::init();
    WindowManager::regist({.windowName = WindowName::CREATION_ROLE_VIEW}, [] { return Ref<BaseWindow>(make<Naming>()); });
  }
  void SetUp() override {
    Naming::opened = 0;
    App::gameBus.sendMsg(StartAnimationMsg::START_PLAY_CARTOON);
    Loop::pass(0.1);
  }
  static void tapScreen(int times) {
    for (; times > 0; --times) {
      for (const auto phase : {Touch::Began, Touch::Ended}) screen->stage().finger(0, phase, {300, 300});
      Loop::pass(0.05);
    }
  }
  static void pass(double seconds) {
    for (; seconds > 0; seconds -= 0.1) Loop::pass(0.1);
  }
  static bool plays() { return WindowManager::isOpen(WindowName::START_ANIMATION_PANEL); }
};
}  // namespace

TEST_F(StartAnimation, PlaysByItselfThenTheLordIsNamed) {
  pass(12);
  EXPECT_TRUE(plays());
  pass(2);
  EXPECT_FALSE(plays());
  EXPECT_EQ(Naming::opened, 1);
}

TEST_F(StartAnimation, ATapBringsTheNextWord) {
  tapScreen(7);  // three more on the first page, three on the second, then the game's name
  EXPECT_TRUE(plays());
  pass(2.2);
  EXPECT_FALSE(plays());
  pass(10);
  EXPECT_EQ(Naming::opened, 1) << "nothing goes on behind it";
}
