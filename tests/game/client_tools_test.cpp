#include <gmock/gmock.h>

#include "game/core/DateUtil.h"
#include "game/core/ServerClock.h"
#include "game/core/StringTool.h"
#include "game/goods/ClientTools.h"
#include "game/shop/Cooldown.h"
#include "game/shop/PriceAlerts.h"
#include "game/tables/TypeCodes.h"
#include "game/tables/Vip.h"
#include "game/window/AlertWindows.h"
#include "tests/support/Client.h"
#include "tests/support/ScriptedServer.h"

namespace {
struct ClientToolsTest : Client {
  void SetUp() override {
    Alert::init();
    PriceAlert::init();
    struct {
      PlayerId player{7};
      uint32_t gold = 10, coin = 100, coinMax = 1000, food = 5, foodMax = 2000, will = 2, feat = 3, vipLev = 4;
    } figures;
    GameManager::playerVo.concat(figures);
    vipData.fill({{VipFunctionType::FOOD_BUY_CNT, 4, "3"}});
  }
  void TearDown() override {
    GameDataManager::disposeGameData();
    Client::TearDown();
  }

  static AlertData asked() {
    const BaseWindow* alert = WindowManager::getWindowView(WindowManager::targetWindow());
    return alert ? alert->openData().to<AlertData>() : AlertData();
  }
  static std::string shownBy(auto action) {
    Alert::closeAlert();
    LayerManager::messageLayer->removeAll();
    action();
    const Sprite& toasts = *LayerManager::messageLayer;
    return toasts.count() ? "! " + dynamic_cast<Sprite&>(toasts.child(0)).child(1).shownText() : asked().msg.markup();
  }
};
}  // namespace

TEST_F(ClientToolsTest, WhoIsShortIsToldOrOfferedMore) {
  using namespace GoodsType;
  const struct {
    int amount, type;
    bool needTip;
    std::string shown;
  } cases[] = {
      {10, GOLD, false, ""},
      {0, FOOD, false, ""},
      {11, GOLD, true, "! 您的钻石不足"},
      {11, GOLD, false, "钻石不足，您想获得更多钻石吗？"},
      {1001, COIN, true, "! 您的白银不足"},
      {1001, COIN, false, "主公，当前需要白银已超过当前仓库上限，是否前往升级仓库？"},
      {1000, COIN, false, "要购买所缺的900白银吗？"},
      {6, FOOD, true, "! 您的粮草不足"},
      {6, FOOD, false, "粮草不足，当前已达每日购买次数上限,是否升级VIP等级提高购买次数上限"},
      {3, WILL, false, "! 您的点将令不足"},
      {4, FEAT, false, "! 您的功勋不足"},
      {1, MATERIALS, false, "! 您的联盟物资不足"},
      {1000000, RMB, false, ""},
      {1000000, 99, false, ""},
  };
  for (const auto& c : cases) {
    EXPECT_EQ(shownBy([&] { EXPECT_EQ(ClientTools::canBuy(c.amount, c.type, c.needTip), c.shown.empty()); }), c.shown)
        << c.amount << " of " << c.type;
  }
}

TEST_F(ClientToolsTest, PricesFollowTheAmountAndTheDay) {
  const std::pair<int, int> silver[] = {{101, 1}, {600, 1}, {601, 2}};
  for (const auto& [needed, price] : silver) {
    shownBy([&] { ClientTools::canBuy(needed, GoodsType::COIN); });
    EXPECT_EQ(asked().price, price) << needed;
    EXPECT_EQ(asked().refillPrice, 2) << "900 fill the store";
  }
  ScriptedServer server;
  tap("购买");
  EXPECT_THAT(server.heard(), testing::ElementsAre("P10635[2,501]")) << "what is missing";
  Loop::pass(11);
  shownBy([] { ClientTools::canBuy(601, GoodsType::COIN); });
  asked().refill();
  EXPECT_THAT(server.heard(), testing::ElementsAre("P10635[2,900]")) << "what the store has room for";

  ClientTools::stock.foodPurchases = 1;
  EXPECT_EQ(shownBy([] { ClientTools::needBuyFood(false); }),
            "确定花费1500钻石立即购买12500粮草吗？这是今日第3次购买，当前VIP每日可购买次数为3次。");
  EXPECT_EQ(asked().price, 1500);
}

TEST_F(ClientToolsTest, RewardsThatOverfillAStoreAreAskedAbout) {
  using namespace GoodsType;
  static int taken;
  const std::pair<std::vector<RewardTuple>, std::string> cases[] = {
      {{{COIN, 900}, {FOOD, 1995}, {GOLD, 5000}}, ""},
      {{{COIN, 500}, {COIN, 401}}, "领取后白银将超出仓库上限，超出部分将无法获取，是否确定领取？"},
      {{{GOLD, 1}, {FOOD, 1996}}, "领取后粮草将超出仓库上限，超出部分将无法获取，是否确定领取？"},
  };
  for (const auto& [rewards, question] : cases) {
    taken = 0;
    EXPECT_EQ(shownBy([&] { ClientTools::receive(rewards, [] { ++taken; }); }), question);
    EXPECT_EQ(taken, question.empty());
  }
}

TEST_F(ClientToolsTest, AQuestionClosesWithThePriceThatItNames) {
  ScriptedServer server;
  GameManager::playerVo.concat(U10000{.gold = 5000});
  for (const bool taps : {false, true}) {
    ClientTools::stock.foodPurchases = 1;
    shownBy([] { ClientTools::needBuyFood(); });
    Loop::pass(1.1);
    EXPECT_EQ(asked().price, 1500);
    ClientTools::stock.foodPurchases = 3;  // midnight
    taps ? tap("购买") : Loop::pass(1.1);
    EXPECT_EQ(WindowManager::targetWindow(), "");
  }
  EXPECT_THAT(server.heard(), testing::IsEmpty());
}

TEST_F(ClientToolsTest, ACooldownIsOfferedAsLongAsItLasts) {
  static ServerTime until;
  ServerClock::now = {1000}, until = {1201};
  shownBy([] { Cooldown::offerToEnd([] { return until; }, [] {}); });
  EXPECT_EQ(asked().price, 2);
  ServerClock::now = {1200}, Loop::pass(1.1);
  EXPECT_EQ(asked().price, 2) << "it only gets cheaper";
  ServerClock::now = {1201}, Loop::pass(1.1);
  EXPECT_EQ(WindowManager::targetWindow(), "");
}

TEST_F(ClientToolsTest, KnowsThePlayerByAllThreeIds) {
  GameManager::systemVo.setPlatform("dev");
  GameManager::systemVo.zoneId = 2;
  EXPECT_TRUE(GameManager::isSelf({7, "dev", 2}));
  EXPECT_FALSE(GameManager::isSelf({7, "Dev", 2}));
  EXPECT_FALSE(GameManager::isSelf({7, "dev", 1}));
  GameManager::playerVo.dispose();
  EXPECT_FALSE(GameManager::isSelf({0, "dev", 2}));
}

TEST(StringTool, PutsValuesIntoTheirPlaces) {
  using StringTool::changeTxt;
  EXPECT_EQ(changeTxt("{0}/{1}", 7, 10), "7/10");
  EXPECT_EQ(changeTxt("{1}{1}{0}{2}", "a", "{0}"), "{0}{0}a{2}");
  EXPECT_EQ(changeTxt("{2,{0},0}{", 5), "{2,5,0}{");
}

TEST(DateUtil, WritesSpansInTheirLargestUnits) {
  EXPECT_EQ(DateUtil::daysAndTime(86399), "23:59:59");
  EXPECT_EQ(DateUtil::daysAndTime(190061), "2天04:47:41");
  const std::tuple<int64_t, const char*, const char*, const char*> spans[] = {
      // at most 3, 2 and all units
      {0, "00:00秒", "00:00秒", "00:00秒"},
      {59, "59秒", "59秒", "59秒"},
      {60, "1分钟", "1分钟", "1分钟"},
      {61, "1分1秒", "1分1秒", "1分1秒"},
      {3600, "1小时", "1小时", "1小时"},
      {3660, "1时1分", "1时1分", "1时1分"},
      {3605, "1时0分5秒", "1时0分", "0天1时0分5秒"},
      {86405, "1天", "1天", "1天"},
      {90005, "1天1时", "1天1时", "1天1时"},
      {90061, "1天1时1分", "1天1时", "1天1时1分1秒"},
  };
  for (const auto& [seconds, three, two, all] : spans) {
    EXPECT_EQ(DateUtil::secondToNewStr(seconds), three);
    EXPECT_EQ(DateUtil::secondToNewStr(seconds, 2), two);
    EXPECT_EQ(DateUtil::secondToNewStr(seconds, 1), all);
  }
  EXPECT_EQ(DateUtil::clockString(360000), "100:00:00");
  ServerClock::now = {1000};
  EXPECT_EQ(DateUtil::timeSpan4({1000 + 3661}), "01:01");
  EXPECT_EQ(DateUtil::timeSpan4({5}), "00:00");
}
