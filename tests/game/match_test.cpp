// The campaign's maps and what is known of its stages.
#include <gmock/gmock.h>

#include "features/battle/BattleFacade.h"
#include "features/match/MatchFacade.h"
#include "features/match/MatchScroll.h"
#include "features/reward/GetReward.h"
#include "game/goods/Army.h"
#include "game/shop/PriceAlerts.h"
#include "game/tables/TypeCodes.h"
#include "game/window/Alert.h"
#include "game/window/names/Common.h"
#include "game/window/names/Match.h"
#include "sample/tables/SampleTables.h"
#include "tests/support/Client.h"
#include "tests/support/Lord.h"
#include "tests/support/ScriptedServer.h"

using testing::ElementsAre;

namespace {
// The manager is static and outlives a case, so whatever one case tells it stays there until
// TearDown disposes of it.
MatchDataManager& data() { return MatchFacade::dataManager; }

struct Match : Client {
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    fillTables();
  }
  void TearDown() override {
    data().dispose();
    MatchFacade::rewardData.dispose();
    Client::TearDown();
  }
  // No stage in focus reads as -1, so that a null can be compared like an id.
  static int stepOf(const Ref<MatchStepVo>& step) { return step ? step->stepId() : -1; }
};
using State = MatchStepVo::State;
}  // namespace

TEST_F(Match, TheStageInFocusIsTheOneThatHasJustOpenedThenTheOneChosen) {
  EXPECT_EQ(stepOf(data().gotoVo()), -1);
  // 9999 is open as well and is told last, yet the focus has to be 102.
  data().setMatchStepList({{102, State::HAS_OPEN, 0, 0}, {101, State::HAS_THROUGH, 2, 1}, {9999, State::HAS_OPEN, 0, 0}});
  EXPECT_EQ(stepOf(data().gotoVo()), 102);
  // Stage 101 is known with two stars already, so the three told here must not replace them. What
  // overwrites is changeMatchStepList, as 102 shows below.
  data().setMatchStepList({{101, State::HAS_THROUGH, 3, 4}});
  EXPECT_EQ(data().getMatchStepVo(101)->star(), 2) << "a whole list only adds";

  data().changeMatchStepList({{103, State::HAS_OPEN, 0, 0}, {102, State::HAS_THROUGH, 3, 1}});
  EXPECT_EQ(data().getMatchStepVo(102)->star(), 3);
  // The choice has to wait: 103 has just opened and keeps the focus however often it is asked for
  // in this frame. A pass of the loop uses that up, and then 101 has its turn.
  data().select(data().getMatchStepVo(101));
  EXPECT_EQ(stepOf(data().gotoVo()), 103);
  EXPECT_EQ(stepOf(data().gotoVo()), 103) << "all who look in the same frame";
  Loop::pass(0.05);
  EXPECT_EQ(stepOf(data().gotoVo()), 101);
}

TEST_F(Match, AChapterShowsItsStagesALockAndTheWayOn) {
  std::vector<U10400LevelList> stages;
  // Nine stages, 101 to 109. Three of them are told at first, so the chapter lists those and one
  // locked stage, four in all.
  for (uint32_t id = 101; id < 110; ++id) stages.push_back({id, State::HAS_THROUGH, 3, 0});
  data().setMatchStepList({stages.begin(), stages.begin() + 3});
  ASSERT_EQ(data().getMatchChapterList(1).size(), 4u);
  EXPECT_EQ(data().getMatchChapterList(1).back()->state(), State::NOT_OPENED);
  EXPECT_TRUE(data().getMatchChapterList(2).empty());

  // With 110 the chapter has its ten stages and no lock is added. Chapter 2 gets one entry
  // although none of its stages has been told.
  stages.push_back({110, State::HAS_OPEN, 0, 0});
  data().setMatchStepList(stages);
  EXPECT_EQ(data().getMatchChapterList(1).size(), 10u);
  EXPECT_EQ(data().getLastChapterId(), 2) << "before the last stage of a chapter the next one can be seen";
  EXPECT_EQ(data().getMatchChapterList(2).size(), 1u);

  // Asking has an effect of its own: a refusal also puts its reason on the screen, which the next
  // line looks for.
  EXPECT_FALSE(data().isOpenElite());
  EXPECT_TRUE(shows("需要通关第1章第10关大贤良师才可开通精英关卡"));
  data().changeMatchStepList({{110, State::HAS_THROUGH, 2, 1}});
  EXPECT_FALSE(data().isNewSuccess);
  // The third star raises the flag that two stars left down. std::exchange lowers it again, so
  // that the same result told once more can show that it stays down.
  data().changeMatchStepList({{110, State::HAS_THROUGH, 3, 2}});
  EXPECT_TRUE(std::exchange(data().isNewSuccess, false));
  data().changeMatchStepList({{110, State::HAS_THROUGH, 3, 3}});
  EXPECT_FALSE(data().isNewSuccess) << "once";
  EXPECT_TRUE(data().isOpenElite());
}

TEST_F(Match, AChestStaysEmptyAndEachSetHasItsOwn) {
  // From 17 stars it is 3 more to the step at 20; from 30 there is no further step, hence 0.
  EXPECT_EQ(MatchRewardDataManager::getNextStarDiff(17), 3);
  EXPECT_EQ(MatchRewardDataManager::getNextStarDiff(30), 0);
  U10401 reply;
  reply.list.push_back({1, 1, {{10}, {20}}});
  MatchFacade::rewardData.setMatchRewardList(reply);
  // The second answer names 30 alone. The boxes for 10 and 20 must still count as taken, so an
  // answer adds to what is known.
  reply.list.front().rewards = {{30}};
  MatchFacade::rewardData.setMatchRewardList(reply);
  for (const MatchBoxVo& box : MatchFacade::rewardData.boxVos(1)) EXPECT_TRUE(box.state) << box.star;
  // The chapter is still 1 and only the kind of stage changes; what was taken in the other set
  // must not show here.
  data().chapterType = MatchStepType::ELITE;
  for (const MatchBoxVo& box : MatchFacade::rewardData.boxVos(1)) EXPECT_FALSE(box.state) << box.star;
}

TEST_F(Match, AFightNeedNotBeWatchedOnceItIsWonNorByTheMighty) {
  MatchFacade::init();
  data().setMatchStepList({{101, State::HAS_THROUGH, 1, 1}, {102, State::HAS_OPEN, 0, 0}});
  constexpr uint32_t won = 101, opened = 102, hidden = 9001;
  // Level 60 or VIP 8 is enough by itself, and 59 with 7 falls just short of both. A stage already
  // won needs neither, and the hidden one keeps the same bounds as the opened one.
  const struct {
    uint32_t level, vip, stage;
    bool can;
  } cases[] = {{1, 0, won, true},    {59, 7, opened, false}, {60, 0, opened, true},
               {1, 8, opened, true}, {59, 7, hidden, false}, {60, 0, hidden, true}};
  for (const auto& [level, vip, stage, can] : cases) {
    Lord{.lev = level, .vipLev = vip}.enter();
    U10510 header;
    header.type = BattleType::PVE, header.levelId = stage;
    // current() is given nothing to go by, so the fight has to be in the battle manager before it
    // is called.
    BattleFacade::dataManager.u10510 = header;
    EXPECT_EQ(BattleKinds::current().canSkip(header), can) << level << " " << vip << " " << stage;
  }
  // The fixture's own teardown empties the match managers, not this one.
  BattleFacade::dataManager.u10510.reset();
}

TEST_F(Match, FurtherAttemptsAreForWhoIsVip) {
  Alert::init(), PriceAlert::init(), MatchFacade::init();
  ScriptedServer server;
  armyStore.u11500 = U11500();
  // As many attempts as the table allows in a day, so that none is left and the attack button has
  // to lead to the offer.
  const auto usedUp = static_cast<uint32_t>(levelData.row(101).dayCnt);
  data().setMatchStepList({{101, State::HAS_OPEN, 0, usedUp}});
  // The price rises with what was bought today: 20 for the first time, 40 for the second. VIP 0 is
  // refused outright, and VIP 3 has reached the limit after two.
  const struct {
    uint32_t vip, bought;
    const char* told;
    bool sells;
  } cases[] = {{0, 0, "VIP1级每日可以购买关卡挑战次数", false},
               {1, 0, "您是否确定花费20钻石补满挑战次数", true},
               {3, 1, "您是否确定花费40钻石补满挑战次数", true},
               {3, 2, "当前已达每日购买次数上限", false}};
  for (const auto& [vip, bought, told, sells] : cases) {
    SCOPED_TRACE(told);
    Lord{.vipLev = vip}.enter();
    server.say(U10402{.list = {{101, bought}}});
    WindowManager::openWindow(WindowName::MATCH_STEP_VIEW);
    ASSERT_TRUE(turnUntil([] { return WindowManager::isOpen(WindowName::MATCH_STEP_VIEW); }));
    // Takes away what opening the window has sent, so that the count below is about the tap alone.
    server.heard();
    dynamic_cast<SpriteButton&>(*findShown(screen->stage(), "matchStep/attack_btn")).click({});
    Loop::pass(0.1);
    EXPECT_TRUE(shows(told));
    if (sells) tap("购买");
    // The flag serves as a number: one request where he can buy, none where he is refused.
    EXPECT_EQ(server.heard().size(), sells);
    server.say(U10411{.ret = 1});
    WindowManager::closeAllWindows();
  }
}

TEST_F(Match, AChestsAnswerClosesItsOwnWindowOnly) {
  GetRewardFacade::init();
  MatchFacade::init();
  ScriptedServer server;
  // A reference, so that show() changes the very box that the facade holds as shown.
  MatchBoxVo& shown = MatchFacade::rewardData.shownBox;
  const auto show = [&](int star) {
    WindowManager::openWindow(WindowName::GETREWARD_VIEW, GetReward{});
    // At most 50 turns, so a window that doesn't open fails the checks below instead of hanging
    // the test.
    for (int i = 0; i < 50 && !WindowManager::isOpen(WindowName::GETREWARD_VIEW); ++i) Loop::pass(0.02), SDL_Delay(1);
    shown = {1, 1, star};
  };
  show(10);
  MatchFacade::openBox(shown), MatchFacade::openBox(shown);
  EXPECT_THAT(server.heard(), ElementsAre("P10410[1,1,10]")) << "an impatient finger";
  WindowManager::closeWindow(WindowName::GETREWARD_VIEW);
  show(20);
  // The answer carries no chest, just its result. It belongs to the request for 10 stars, while
  // the window now shows the chest for 20 and has to stay.
  server.say(U10410{.ret = 1});
  EXPECT_TRUE(WindowManager::isOpen(WindowName::GETREWARD_VIEW)) << "the answer is about the first one";
  MatchFacade::openBox(shown);
  const std::vector<RewardTuple> gains = shown.config()->reward.list();
  server.say(U10410{.ret = 1});
  EXPECT_FALSE(WindowManager::isOpen(WindowName::GETREWARD_VIEW));
  EXPECT_TRUE(shows("+" + std::to_string(gains.front().val1))) << "what he gains flies up";
}

TEST_F(Match, AStageClosesWithItsMap) {
  MatchFacade::init();
  data().setMatchStepList({{101, State::HAS_OPEN, 0, 0}});
  for (const char* window : {WindowName::MATCH_VIEW, WindowName::MATCH_STEP_VIEW}) {
    WindowManager::openWindow(window);
    ASSERT_TRUE(turnUntil([&] { return WindowManager::isOpen(window); }));
  }
  // Only the map is closed here; the stage opened over it has to go along.
  WindowManager::closeWindow(WindowName::MATCH_VIEW);
  EXPECT_FALSE(WindowManager::isOpen(WindowName::MATCH_STEP_VIEW));
}

TEST_F(Match, TheNextReportBeginsAtTheTop) {
  MatchFacade::init();
  U10509 report{.ret = 1};
  report.resultList.resize(3);
  // Empty in the first sweep, where value_or compares the height with itself; the second sweep is
  // measured against the first.
  std::optional<float> top;
  for (int sweep = 0; sweep < 2; ++sweep) {
    WindowManager::openWindow(WindowName::MATCH_WIPE_OUT_VIEW, report);
    ASSERT_TRUE(turnUntil([] { return shows("第一战"); }));
    const DisplayObject* line = findShown(screen->stage(), "第一战");
    const float y = line->parent()->y();
    EXPECT_EQ(top.value_or(y), y);
    top = y;
    // Six seconds in which the report can run on, so that the second one would show a position
    // left over from the first.
    for (int i = 0; i < 60; ++i) Loop::pass(0.1);
    WindowManager::closeWindow(WindowName::MATCH_WIPE_OUT_VIEW);
  }
}

TEST(MatchScroll, PutsTheNeighboursBesideTheChapterInFocus) {
  using List = std::array<int, 5>;
  // Five places with the chapter in focus in the middle. Beside it, -2 means that there is no such
  // chapter: of one chapter both sides lack a neighbour, of two the right side gets 2. The
  // outermost places hold no chapter number, even for 5 of 9.
  EXPECT_EQ(MatchScroll::getChapterList(1, 1), (List{-2, -2, 1, -2, -1}));
  EXPECT_EQ(MatchScroll::getChapterList(1, 2), (List{-2, -2, 1, 2, -1}));
  EXPECT_EQ(MatchScroll::getChapterList(5, 9), (List{-1, 4, 5, 6, -1}));
  EXPECT_EQ(MatchScroll::slotX(2, 1), 0);
  EXPECT_EQ(MatchScroll::slotX(2, 5), 1536);
}

TEST(MatchScroll, ComesToRestAfterEveryDragOnEveryScreen) {
  // Chapters lie 1536 apart, and a screen of 1138 leaves 1536 - 1138 = 398 to move within one. So
  // 300 stays, 600 goes back to 398 and 1200 goes on to 1536. Their middle, (398 + 1536) / 2 =
  // 967, stays where it is. In the next chapter the limit is 1536 + 398 = 1934.
  constexpr struct {
    float x, screen, rest;
  } cases[] = {{300, 1138, 300}, {600, 1138, 398}, {1200, 1138, 1536}, {967, 1138, 967}, {1900, 1138, 1900}, {2400, 1138, 1934}};
  for (const auto& [x, screen, rest] : cases) EXPECT_EQ(MatchScroll::getCurrentChapterX(x, screen), rest) << x;
  // A place of rest must come out unchanged when it is put in again, or the map would move on
  // after stopping. The screens include fractions, one exactly as wide as a chapter and two that
  // are wider.
  for (const float screen : {960.f, 1138.5f, 1137.3f, 1536.f, 1700.f, 3200.f}) {
    for (float x = 0; x < 4000; x += 7) {
      const float rest = MatchScroll::getCurrentChapterX(x, screen);
      EXPECT_EQ(MatchScroll::getCurrentChapterX(rest, screen), rest) << x << " on a screen of " << screen;
    }
  }
}
