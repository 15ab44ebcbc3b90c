// A story's scene: what comes into the screen, from where, and where it stays.
#include "game/tables/Story.h"
#include "features/story/GameStoryManager.h"
#include "features/story/GameStoryStage.h"
#include "runtime/files/Files.h"
#include "tests/runtime/net/LoopbackServer.h"
#include "tests/support/Client.h"
#include "tests/support/Within.h"

namespace {
struct Story : Client {
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    screen->resize(114, 64);  // nobody looks
    Files::setFolders("assets", testing::TempDir());
  }
  // The scene goes first, while the client it is shown in still stands.
  void TearDown() override { GameStoryManager::clear(), Client::TearDown(); }

  // Each action takes a second, and what it moves arrives in half of one.
  static GameStoryStage& play(std::vector<StoryViewActionRow> actions) {
    std::string list;
    for (StoryViewActionRow& action : actions) {
      // The ids follow the place in the list, from 1, so two actions give the actionList "1,2".
      // With a delay of 1000 the second begins a second after the first.
      action.id = static_cast<int>(&action - actions.data()) + 1, action.delay = 1000;
      list += (list.empty() ? "" : ",") + std::to_string(action.id);
    }
    // Both tables must be filled before play(), which looks up story 1 and, through its list, the
    // actions.
    storyViewAction.fill(actions);
    storyEff.fill({{.id = 1, .type = 1, .actionList = list}});
    GameStoryManager::play(1, {});
    // The scene does not stand at once, so the loop runs until the layer has a child. The
    // reference returned is good just as long as the scene is on the layer.
    EXPECT_TRUE(turnUntil([] { return LayerManager::storyLayer->count() > 0; }));
    return dynamic_cast<GameStoryStage&>(LayerManager::storyLayer->child(0));
  }
  // Goes in frames of 0.05 seconds, so that movements and timers run as in play and not in one
  // leap. The small rest of 0.001 absorbs rounding: 0.9 seconds make 18 frames, not 19.
  static void pass(double seconds) {
    for (; seconds > 0.001; seconds -= 0.05) Loop::pass(0.05);
  }
};
}  // namespace

TEST_F(Story, PortraitsComeFromTheirEdgeAndLeaveByIt) {
  const float width = GameManager::viewRect.w, height = GameManager::viewRect.h;
  enum { LEFT = 1, RIGHT, TOP, BOTTOM };
  for (const int slot : {LEFT, RIGHT, TOP, BOTTOM}) {
    SCOPED_TRACE(slot);
    const std::string code = std::to_string(slot);
    // The same code with a minus sends the portrait off again. The 500 is the half second of its
    // movement.
    const GameStoryStage& stage = play({{.cardAction = "{" + code + ",10002,500}"}, {.cardAction = "{-" + code + ",10002,500}"}});
    const auto& portrait = *within<Image>(stage).at(0);
    const float w = portrait.width(), h = portrait.height();
    ASSERT_GT(w, 100);
    // Portraits from above and below stand in the middle; low is the height at which the feet
    // touch the lower edge.
    const float middle = std::floor((width - w) / 2), low = height - h;
    const Point outside = slot == LEFT    ? Point{-w, low}
                          : slot == RIGHT ? Point{width, low}
                                          : Point{middle, slot == TOP ? -h : height};
    const auto at = [&] { return Point{portrait.x(), portrait.y()}; };
    // Before the first frame of movement the portrait already waits just beyond its edge, or it
    // would flash up somewhere else.
    EXPECT_EQ(at(), outside);
    // At 0.9 seconds the arrival is over and the second action has not begun. The next 0.9 seconds
    // lead to 1.8, after the departure and before the end; the last half second passes the end at
    // 2.0.
    pass(0.9);
    if (slot == LEFT || slot == RIGHT) {  // the nearer half of the screen, and so much aside that the talk has room
      EXPECT_EQ(at().y, low);
      // The centre may be up to a quarter of the portrait's width, and one for rounding, away from
      // where it would be flush with the edge.
      EXPECT_NEAR(at().x + w / 2, slot == LEFT ? w / 2 : width - w / 2, w / 4 + 1);
    } else {
      EXPECT_EQ(at(), (Point{middle, slot == TOP ? 0 : low}));
    }
    pass(0.9);
    EXPECT_EQ(at(), slot == TOP ? Point(middle, low) : outside) << "from above he sinks to the ground";
    pass(0.5);
    // A finished story takes its stage off the layer, so the next round starts with an empty one.
    EXPECT_EQ(LayerManager::storyLayer->count(), 0u);
  }
}

TEST_F(Story, TheScreenDarkensAndShakesAsToldAndIsWholeAgain) {
  const float height = GameManager::viewRect.h;
  // A negative code undoes the positive one and starts from that one's final state, although
  // nothing played before: -1 begins with bands of 200. Code 9 stands for one the stage does not
  // know, and must change nothing.
  const struct {
    const char* what;
    int code;
    float bandsBefore, bandsAfter;  // how much of the screen each covers
    float dimBefore, dimAfter;
  } cases[] = {{"a curtain opens", 1, height / 2, 200, 0, 0},
               {"and closes", -1, 200, height / 2, 0, 0},
               {"bands come", 2, 0, 170, 0, 0},
               {"and go", -2, 170, 0, 0, 0},
               {"it grows dark", 4, 0, 0, 0, 0.8f},
               {"and light", -4, 0, 0, 0.8f, 0},
               {"nothing", 9, 0, 0, 0, 0}};
  for (const auto& is : cases) {
    SCOPED_TRACE(is.what);
    GameStoryStage& stage = play({{.sceneAction = "{" + std::to_string(is.code) + ",500}"}});
    // The upper band covers down to its lower edge, the lower one from its top to the bottom of
    // the screen. A hidden band or shade counts as 0, wherever it stands.
    const auto expectDark = [&](float bands, float dim) {
      const auto &upper = *within<StoryMask>(stage).at(0), &lower = *within<StoryMask>(stage).at(1);
      const auto& dark = *within<Quad>(stage).at(0);
      EXPECT_EQ(upper.visible() ? upper.y() + upper.height() : 0, bands);
      EXPECT_EQ(lower.visible() ? height - lower.y() : 0, bands);
      EXPECT_FLOAT_EQ(dark.visible() ? dark.alpha() : 0, dim);
    };
    expectDark(is.bandsBefore, is.dimBefore);
    pass(0.9);
    expectDark(is.bandsAfter, is.dimAfter);
    // Taps are caught while bands remain, and for both codes of the shade, also for -4, where the
    // screen is light again at the end.
    EXPECT_EQ(stage.hit({5, 5}) != nullptr, is.bandsAfter > 0 || std::abs(is.code) == 4) << "nobody taps through it";
  }

  const GameStoryStage& shaken = play({{.sceneAction = "{3,600}"}});
  float highest = 0;
  // Follows the shaking frame by frame for 0.9 seconds, though it lasts 0.6. Upwards is negative,
  // so the minimum is the highest point; afterwards the stage must be back at exactly 0.
  for (int i = 0; i < 18; ++i) Loop::pass(0.05), highest = std::min(highest, shaken.y());
  EXPECT_LT(highest, -10);
  EXPECT_EQ(shaken.y(), 0);
}

TEST_F(Story, WhoSpeaksStandsOnHisSideAndFallsSilent) {
  storyTalk.fill({{.id = 1, .msg = "来者何人", .roleName = "张飞", .color = "0xFF0000"}});
  for (const auto& [code, isLeft] : {std::pair("1", true), std::pair("2", false)}) {
    // Code 1 speaks on the left and 2 on the right. The second action ends the talk 300
    // milliseconds after its own start, at 1.3 seconds: at 1.2 the words are still there, at 1.5
    // they are gone.
    play({{.chatAction = std::string("{") + code + ",1,0}"}, {.chatAction = std::string("{-") + code + ",1,300}"}});
    const DisplayObject* name = findShown(screen->stage(), "张飞");
    ASSERT_TRUE(name && shows("来者何人"));
    EXPECT_EQ(name->toStage().bounds(name->area()).x < GameManager::viewRect.w / 2, isLeft);
    pass(1.2);
    EXPECT_TRUE(shows("来者何人"));
    pass(0.3);
    EXPECT_FALSE(shows("来者何人"));
  }
}
