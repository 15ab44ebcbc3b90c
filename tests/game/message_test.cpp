/*
 * Checks the short toasts and the running notice by letting the loop's time pass and reading what
 * is on the stage. Toasts are read as heights, the oldest first, so one string tells how many are
 * left and how far each was pushed. A notice is followed by its horizontal position until it
 * leaves the stage.
 */
#include "game/ui/Message.h"
#include "game/ui/ColorUtils.h"
#include "game/ui/GameText.h"
#include "tests/support/Client.h"

namespace {
struct Notices : Client {
  // How high each toast stands, the oldest first.
  static std::string toasts() {
    std::string heights;
    for (size_t i = 0; i < LayerManager::messageLayer->count(); ++i) {
      const DisplayObject& shown = LayerManager::messageLayer->child(i);
      if (std::string_view(shown.kind()) == "Toast") heights += std::to_string(static_cast<int>(shown.y())) + " ";
    }
    return heights;
  }
};
}  // namespace

TEST_F(Notices, ToastsPushEachOtherUpAndLeaveAfterTwoSeconds) {
  const std::pair<int, uint32_t> colours[] = {{0, ColorUtils::RED}, {1, ColorUtils::BLUE}, {2, ColorUtils::BLACK}};
  for (const auto& [ret, colour] : colours) {
    Message::show("购买成功" + std::to_string(ret), ret);
    const auto* text = dynamic_cast<GameText*>(findShown(screen->stage(), "购买成功" + std::to_string(ret)));
    ASSERT_TRUE(text);
    EXPECT_EQ(text->format().rgb, colour);
    Loop::pass(0.5);
  }
  Message::show("");
  // Each newer toast lifts the older ones by 37, from 126 to 89 to 52, and the empty message adds
  // none. The ages are now 1.5, 1 and 0.5 seconds, so 0.6 more takes the first past two seconds.
  EXPECT_EQ(toasts(), "52 89 126 ");
  Loop::pass(0.6);
  EXPECT_EQ(toasts(), "89 126 ");
  Loop::pass(1);
  EXPECT_EQ(toasts(), "");
}

TEST_F(Notices, ALongToastWrapsAndPushesTheOthersFurther) {
  Message::show("购买成功");
  std::string words;
  for (int i = 0; i < 60; ++i) words += "长";
  Message::show(words);
  const DisplayObject& toast = LayerManager::messageLayer->child(LayerManager::messageLayer->count() - 1);
  const Rect box = toast.toStage().bounds(toast.area());
  EXPECT_TRUE((Rect{0, 0, 1138, 640}).contains(box));
  EXPECT_NEAR(box.x + box.w / 2, 569, 1);
  const auto* text = dynamic_cast<GameText*>(findShown(screen->stage(), words));
  ASSERT_TRUE(text);
  EXPECT_EQ(text->lineCount(), 2u);
  Message::show("出售成功");
  // The two-line toast is lifted by 67 instead of 37, from 126 to 59.
  EXPECT_EQ(toasts(), "22 59 126 ");
  Loop::pass(2.1);
}

TEST_F(Notices, ANoticeRunsThreeTimesUnlessAnotherTakesItsPlace) {
  const auto passes = [](const char* notice) {
    Loop::pass(0.1);  // it begins beside its window
    const Ref<DisplayObject> text(findShown(screen->stage(), notice));
    int count = 0;
    float before = 0;
    while (text && text->parent()) {
      // The text runs to the left, so its position grows only where a run begins; starting from 0
      // counts the first one too.
      if (text->x() > before) ++count;
      before = text->x();
      Loop::pass(0.1);
    }
    return count;
  };
  Message::showSystem("{string,#ffff00,系统维护}");
  Loop::pass(12);
  Message::showSystem("");
  EXPECT_TRUE(shows("系统维护"));
  Message::showSystem("恭喜主公");
  EXPECT_FALSE(shows("系统维护"));
  EXPECT_EQ(passes("恭喜主公"), 3);
}
