/*
 * Follows a lord who is raised star by star to a higher quality: what the next star costs, how the
 * row of stars moves, what the button orders and when success is celebrated. SetUp gives the
 * player coins and a green lord; the tests then play the server, with U12000 as the state and
 * U12001 as the answer to an order. Presses go through the button on the screen, so heard() shows
 * whether the client let an order out. The managers are shared, which is why TearDown clears the
 * game data.
 */
#include <gmock/gmock.h>

#include "features/growth/upQuality/UpQuality.h"
#include "features/growth/upQuality/UpQualityPointsItem.h"
#include "features/heroes/military/Military.h"
#include "game/goods/BagController.h"
#include "game/goods/BagManager.h"
#include "game/protocol/Growth.h"
#include "game/tables/Goods.h"
#include "game/window/names/Growth.h"
#include "tests/support/Client.h"
#include "tests/support/ScriptedServer.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {
constexpr uint32_t green = 19100, blue = 19101;

// Quality counts up from green: 19100 gives 2 and 19101 gives 3, as in goodsData. The id stays 1,
// so a blue card sent later takes the place of the green one.
U10100Items card(uint32_t baseId) { return {.id = 1, .baseId = baseId, .name = "刘备", .lev = 1, .quality = baseId - green + 2}; }

struct UpQuality : Client {
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    goodsData.fill({{.baseId = green, .name = "主公", .quality = 2}, {.baseId = blue, .name = "主公", .quality = 3}});
    // The steps cost 3, 5 and 4 stars and 100, 200 and 300 coins. Only the second names the blue
    // hero, so it is the one that raises the quality.
    starData.fill({{1, "", 3, 100, "1", 60}, {2, "", 5, 200, "2", 0, blue, blue}, {3, "", 4, 300, "4", 5}});
    UpQualityFacade::init();
    WindowManager::bind<BaseWindow>(WindowName::HERO_UP_QUALITY_SUCCESS_VIEW);
  }
  void SetUp() override {
    GameManager::playerVo.concat(U10000{.coin = 5000, .coinMax = 9000});
    BagController::onBag({.packages = {{1, {card(green)}}}});
  }
  void TearDown() override {
    Client::TearDown();
    GameDataManager::disposeGameData();
  }
  void open() {
    WindowManager::openWindow(WindowName::HERO_UP_QUALITY_VIEW, bagManager.playerItemVo);
    ASSERT_TRUE(turnUntil([] { return WindowManager::isOpen(WindowName::HERO_UP_QUALITY_VIEW); }));
  }
  static void press() {
    dynamic_cast<SpriteButton&>(*findShown(screen->stage(), "heroUpQuality/start_btn")).click({});
    Loop::pass(0.1);
  }
  ScriptedServer server;
};
}  // namespace

TEST_F(UpQuality, OnlyTheStarThatRaisesTheQualityCostsTheExtra) {
  const struct {
    int lit, stars, coin, tokens, nextStep;
  } cases[] = {{0, 3, 100, 0, 2}, {1, 5, 1200, 7, 2}, {2, 4, 300, 0, 0}, {3, 0, 0, 0, 0}};
  // With one star lit the next is the second, and what the server sent comes on top: 200 + 1000 =
  // 1200 coins and 7 tokens. With two lit the third costs its plain 300, though the same extra was
  // sent.
  for (const auto& c : cases) {
    server.say(U12000{.curStar = static_cast<uint32_t>(c.lit), .silverLoss = 1000, .tokenLoss = 7});
    const auto [stars, coin, tokens] = UpQualityFacade::dataManager.nextCost();
    EXPECT_EQ((std::array{stars, coin, tokens}), (std::array{c.stars, c.coin, c.tokens})) << c.lit;
    EXPECT_EQ(UpQualityFacade::dataManager.nextQualityStep(), c.nextStep) << c.lit;
  }
}

TEST_F(UpQuality, TheRowMovesOnToTheNextStarWhileThereIsOne) {
  const Point left{0, 0}, middle{95, 30};
  // After the last star the row has nowhere to go: it stays in the middle and calls back at once.
  // Otherwise it is at the left within 1.1 seconds and calls back by then. The second round shows
  // that each update starts from the middle again.
  for (const auto& [lit, place] : {std::pair{1, left}, {2, left}, {3, middle}}) {
    UpQualityFacade::dataManager.upQualityLevel = lit;
    UpQualityPointsItem& row = LayerManager::windowLayer->add(make<UpQualityPointsItem>());
    for (int again = 0; again < 2; ++again) {  // the stars have changed their places by then
      bool arrived = false;
      row.updateDisplayWidthId(lit, {&row, [&] { arrived = true; }});
      EXPECT_EQ(row.getCurrentItemPosition(), middle) << lit;
      EXPECT_EQ(arrived, lit == 3) << lit;
      Loop::pass(1.1);
      EXPECT_EQ(row.getCurrentItemPosition(), place) << lit;
      EXPECT_TRUE(arrived) << lit;
    }
    row.removeFromParent();
  }
}

TEST_F(UpQuality, AStarIsAskedForOnceAndOnlyWhenItCanBePaid) {
  open();
  press();
  EXPECT_THAT(server.heard(), ElementsAre("P12000[]")) << "nothing is known yet";
  server.say(U12000{.copyAllStar = 3});  // just enough
  press(), press();
  EXPECT_THAT(server.heard(), ElementsAre("P12001[]"));
  server.say(U12001{.msg = "稍后再试"});
  EXPECT_TRUE(shows("稍后再试"));
  press();
  EXPECT_THAT(server.heard(), ElementsAre("P12001[]"));

  // The second star needs 5 stars, 1200 coins and 7 tokens. The player has 6 stars and 5000 coins
  // but no token, so that is what the later tap complains of.
  server.say(U12001{.upStar = 1, .copyAllStar = 6, .curStar = 1, .silverLoss = 1000, .tokenLoss = 7});
  press();
  EXPECT_FALSE(shows("进阶令不足")) << "while the stars fly no tap counts";
  Loop::pass(3);
  press();
  EXPECT_TRUE(shows("进阶令不足"));
  GameManager::playerVo.concat(U10000{.coin = 5000, .jToken = 7, .coinMax = 9000});
  server.say(U12000{.copyAllStar = 4, .curStar = 1});
  press();
  EXPECT_TRUE(shows("关卡星星不足"));
  server.say(U12000{.copyAllStar = 4, .curStar = 3});
  press();
  EXPECT_TRUE(shows("已经达到最高等级"));
  EXPECT_THAT(server.heard(), IsEmpty());
}

TEST_F(UpQuality, WithoutAnAnswerTheStateTellsWhatHappened) {
  open();
  Loop::pass(11);
  EXPECT_THAT(server.heard(), ElementsAre("P12000[]", "P12000[]"));
  server.say(U12000{.copyAllStar = 9});
  press();
  Loop::pass(11);
  EXPECT_TRUE(shows("服务器没有回应"));
  // The order isn't repeated, as the first may have gone through; the state is asked for instead.
  // curStar 1 and 9 - 3 = 6 stars left then tell that it did.
  EXPECT_THAT(server.heard(), ElementsAre("P12001[]", "P12000[]"));
  server.say(U12000{.copyAllStar = 6, .curStar = 1});
  EXPECT_TRUE(shows("x 6"));
  press();
  Loop::pass(1);
  EXPECT_THAT(server.heard(), ElementsAre("P12001[]")) << "the button works again";
}

TEST_F(UpQuality, AHigherQualityIsCelebratedOnce) {
  open();
  server.say(U12000{.copyAllStar = 9, .curStar = 1});
  press();
  server.say(U12001{.upQuality = 1, .copyAllStar = 4, .curStar = 2});
  BagController::onUpdate({.upList = {{1, {card(blue)}}}});
  for (int i = 0; i < 2; ++i) App::gameBus.sendMsg(MilitaryMsg::MILITARY_UPDATE);
  const auto celebrates = [] { return WindowManager::isOpen(WindowName::HERO_UP_QUALITY_SUCCESS_VIEW); };
  ASSERT_TRUE(turnUntil([&] { return Loop::pass(0.1), celebrates(); }));
  // The window gets the lord before and after, so the green one must be held from before the bag
  // update.
  const Value heroes = WindowManager::getWindowView(WindowName::HERO_UP_QUALITY_SUCCESS_VIEW)->openData();
  EXPECT_EQ(heroes.at(0).to<Ref<GoodsItemVo>>()->baseId, static_cast<int>(green));
  EXPECT_EQ(heroes.at(1).to<Ref<GoodsItemVo>>()->baseId, static_cast<int>(blue));

  WindowManager::openBackWindow(WindowName::HERO_UP_QUALITY_VIEW);
  App::gameBus.sendMsg(MilitaryMsg::MILITARY_UPDATE);
  Loop::pass(3);
  EXPECT_FALSE(celebrates());
}

TEST_F(UpQuality, TheNextAccountHasALordOfItsOwn) {
  server.say(U12000{.copyAllStar = 9, .curStar = 2});
  // Holding the old lord keeps his address in use, so the new one can't be given the same and look
  // equal to him.
  const Ref<GoodsItemVo> first = UpQualityFacade::dataManager.targetHero();
  GameDataManager::disposeGameData();
  BagController::onBag({.packages = {{1, {card(blue)}}}});
  EXPECT_EQ(UpQualityFacade::dataManager.targetHero(), bagManager.playerItemVo);
  EXPECT_NE(UpQualityFacade::dataManager.targetHero(), first);
  EXPECT_EQ(UpQualityFacade::dataManager.upQualityLevel, 0);
}
