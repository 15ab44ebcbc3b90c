/*
 * Turns the activity's prize wheel through its own buttons while a scripted server plays the other
 * side. A test presses, reads with heard() which orders went out, answers with say(), lets time
 * pass and looks at the pointer and the prize text. heard() hands over what has come since it was
 * last called, so where it is called decides what the next check counts. The turn itself lives in
 * ActivityFacade, beyond view and test.
 */
#include <gmock/gmock.h>

#include "features/activity/pages/ActivityTurnplateView.h"
#include "game/tables/TypeCodes.h"
#include "tests/support/Client.h"
#include "tests/support/Lord.h"
#include "tests/support/ScriptedServer.h"

namespace {
using ActivityType::TURNPLATE;
using testing::ElementsAre;

struct TurnplateTest : Client {
  ScriptedServer server;
  Ref<ActivityTurnplateView> view = make<ActivityTurnplateView>();

  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    ActivityFacade::init();
  }
  void SetUp() override {
    Lord().enter();
    data().setActivityData({.actSubList = {{.subId = 1, .type = 2, .subType = TURNPLATE}}});
    server.say(wheel(1));
    LayerManager::uiLayer->add(view);
    view->panelRefresh();
  }
  void TearDown() override {
    view->removeFromParent();
    // spin outlives the fixture, so a turn still under way would lock the wheel of the next test.
    ActivityFacade::spin.end();
    GameDataManager::disposeGameData();
    Client::TearDown();
  }
  static ActivityDataManager& data() { return ActivityFacade::dataManager; }
  // With hasOpen 0 the free turn is still to be had and has its own button. Prize id is worth 10 *
  // id gold, so "+30" on the screen tells that prize 3 was won.
  static U12813 wheel(uint32_t hasOpen) {
    U12813 state{.subType = TURNPLATE, .hasOpen = hasOpen, .price = 50, .priceTen = 450};
    for (uint32_t id = 1; id <= 8; ++id) state.shopList.push_back({id, {{GoodsType::GOLD, 10 * id}}});
    return state;
  }
  static U12814 won(std::vector<uint32_t> ids) {
    U12814 result{.ret = 1};
    for (const uint32_t id : ids) result.gainList.push_back({id, {{GoodsType::GOLD, 10 * id}}});
    return result;
  }
  static void press(const char* button) { dynamic_cast<SpriteButton&>(*findShown(screen->stage(), button)).click({}); }
  // The rotation is in radians and may be negative: -22.5 degrees becomes 337.5.
  static double pointsTo() { return std::fmod(findShown(screen->stage(), "pointer")->rotation() * 57.29578 + 360, 360); }
};
constexpr const char *once = "activitys/turnplate/agin", *ten = "activitys/turnplate/ten", *take = "activitys/turnplate/take";
}  // namespace

TEST_F(TurnplateTest, StopsInTheMiddleOfWhatIsWon) {
  const struct {
    uint32_t id;
    double degrees;
  } sectors[] = {{1, 22.5}, {3, 112.5}, {8, 337.5}};
  // Eight prizes share the circle, 45 degrees each, so the middle of one is (id - 0.5) * 45: prize
  // 3 lies at 112.5.
  for (const auto& [id, degrees] : sectors) {
    press(once);
    server.say(won({id}));
    Loop::pass(1.5);
    EXPECT_FALSE(shows("+" + std::to_string(10 * id)));
    Loop::pass(3);
    EXPECT_NEAR(pointsTo(), degrees, 0.1) << id;
    EXPECT_TRUE(shows("+" + std::to_string(10 * id)));
  }
  EXPECT_EQ(server.heard().size(), 3u);
}

TEST_F(TurnplateTest, TurnsOnceAtATime) {
  press(once), press(once), press(ten);
  EXPECT_THAT(server.heard(), ElementsAre("P12814[504,1]"));
  server.say(won({5}));
  Loop::pass(1);
  const double on = pointsTo();
  server.say(U12802());
  view->panelRefresh();
  EXPECT_NEAR(pointsTo(), on, 1) << "news don't turn it back";
  press(once), press(ten);
  EXPECT_THAT(server.heard(), ElementsAre());
  Loop::pass(4);
  press(ten);
  EXPECT_THAT(server.heard(), ElementsAre("P12814[504,10]"));
  server.say(won(std::vector<uint32_t>(10, 4)));
  Loop::pass(2);
  EXPECT_TRUE(shows("common/btn/confirmBtn"));
  press("common/btn/confirmBtn");
  EXPECT_FALSE(shows("common/btn/confirmBtn"));
  press(once);
  EXPECT_EQ(server.heard().size(), 1u);
}

TEST_F(TurnplateTest, NothingLocksItForGood) {
  press(once);
  view->removeFromParent();
  server.say(won({5}));
  EXPECT_TRUE(shows("+50")) << "whoever looks at something else by then learns of it, too";
  LayerManager::uiLayer->add(view);
  press(once);
  // The order of the first press is counted here too, as nothing has called heard() since.
  EXPECT_EQ(server.heard().size(), 2u);
  Loop::pass(11);
  press(once);
  EXPECT_EQ(server.heard().size(), 1u) << "no result at all";
  server.say(won({9}));
  EXPECT_TRUE(shows("+90")) << "the wheel has no ninth prize";
  press(once);
  server.say(won({1, 2}));
  press(once);
  EXPECT_EQ(server.heard().size(), 2u);
}

TEST_F(TurnplateTest, TheFreeTurnGoesAtOnceAndALogOffEndsAll) {
  server.say(wheel(0));
  view->panelRefresh();
  press(take);
  // Drops the order of the free turn, so that the check below sees only the request for the new
  // state.
  server.heard();
  server.say(won({5}));
  view->panelRefresh();
  EXPECT_FALSE(shows(take));
  EXPECT_THAT(server.heard(), ElementsAre("P12813[504]"));
  Loop::pass(1);
  view->removeFromParent();
  GameDataManager::disposeGameData();
  Loop::pass(5);
  EXPECT_FALSE(shows("+50"));
  EXPECT_THAT(server.heard(), ElementsAre());
}
