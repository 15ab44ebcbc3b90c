/*
 * Runs the store, card draw, mystery shop and VIP features against a scripted server and checks
 * what the player sees and what goes out to the server. A test puts player data and the clock in
 * place, calls a facade or presses a button, and hands over the answers with say(). The requests
 * come back from heard(), which also empties its list, so each check sees what was sent since the
 * one before. The facades keep their data in shared managers, which the fixture clears after each
 * test. Time has two sides: tests set ServerClock::now by hand and let the screen's loop run with
 * Loop::pass().
 */
#include <gmock/gmock.h>

#include "features/store/ExtractCard.h"
#include "features/store/MysteryShop.h"
#include "features/store/Store.h"
#include "features/store/StoreItems.h"
#include "features/vip/Vip.h"
#include "game/card/CardCommon.h"
#include "game/core/ServerClock.h"
#include "game/protocol/Login.h"
#include "game/protocol/Vip.h"
#include "game/protocol/Welfare.h"
#include "game/shop/PriceAlerts.h"
#include "game/tables/Goods.h"
#include "game/tables/TypeCodes.h"
#include "game/window/LoadingWindow.h"
#include "game/window/names/Common.h"
#include "game/window/names/Store.h"
#include "tests/support/Client.h"
#include "tests/support/News.h"
#include "tests/support/ScriptedServer.h"

namespace {
// The first two have rows in goodsData. The third has none, so that a draw can bring a card the
// tables do not know.
constexpr uint32_t plain = 1, rare = 2, unknown = 3;

struct StoreTest : Client {
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    StoreFacade::init();
    VipFacade::init();
    // The quality is what tells the two apart: with quality 5 a card in a draw of ten sets off the
    // orange announcement, with quality 3 it does not.
    goodsData.fill({{.baseId = plain, .name = "廖化", .goodsType = ItemType::HERO, .quality = 3},
                    {.baseId = rare, .name = "关羽", .goodsType = ItemType::HERO, .quality = 5}});
  }
  // Each test starts from the same moment, and free draws and restocks are given relative to it.
  // It is far enough from zero for a time five seconds past to stay a proper one.
  void SetUp() override { ServerClock::now = {1000000}; }
  // The managers outlive a single test, so a free draw or a VIP level left in them would change
  // the next one.
  void TearDown() override {
    GameDataManager::disposeGameData();
    Client::TearDown();
  }

  // The button has to be on the screen, because the pointer found is used unchecked; an object of
  // another type throws std::bad_cast. The click goes directly to the button, with no finger and
  // no position, and the loop then gets a tenth of a second to act on it.
  static void press(const char* button) {
    dynamic_cast<SpriteButton&>(*findShown(screen->stage(), button)).click({});
    Loop::pass(0.1);
  }
  // Counts the object itself, then walks down through its children. Visibility is not looked at,
  // so a card that is attached but hidden counts too.
  static int cardsIn(const DisplayObject& object) {
    int count = object.kind() == std::string_view("CardCommon");
    if (const auto* group = dynamic_cast<const Sprite*>(&object)) {
      for (size_t i = 0; i < group->count(); ++i) count += cardsIn(group->child(i));
    }
    return count;
  }
};
}  // namespace

TEST_F(StoreTest, TheLargestNumbersDoNoHarm) {
  // The largest 32-bit value would overflow at the first addition in signed arithmetic. Nothing is
  // compared here: the test passes if both steps get through.
  GameManager::playerVo.concat(U10000{.will = std::numeric_limits<int32_t>::max()});
  StoreFacade::dataManager.nextFree = ServerTime{};
  StoreFacade::dataManager.detection();
}

TEST_F(StoreTest, EveryDrawEndsWithItsCardsAndAWayOn) {
  // A draw of ten with two orange cards shows 12, the ten and those two again; one orange card
  // makes 11. Twelve drawn cards still give 10. The waiting time grows with the number of cards: 1
  // second for one, 1.6 for five, 3 for ten.
  const struct {
    int kind;
    std::vector<uint32_t> drawn;
    int cards;     // on the screen at the end, the orange ones once more
    double until;  // when the buttons come
    // An orange card is announced in the draws of ten, not when it is drawn alone. The button for
    // ten more belongs to COMMON_CARD and gives way to the announcement.
    bool hasRare, hasTen;
  } draws[] = {
      {COMMON_CARD, {}, 0, 0, false, false},
      {COMMON_CARD, {plain}, 1, 1, false, true},
      {PICKED_CARD, {rare}, 1, 1, false, false},
      {PICKED_CARD, {unknown}, 1, 1, false, false},
      {GOD_CARD, {plain, plain, unknown, plain, plain}, 5, 1.6, false, false},
      {COMMON_CARD, std::vector<uint32_t>(10, plain), 10, 3, false, true},
      {GOD_CARD, {plain, plain, rare, plain, unknown, plain, rare, plain, plain, plain}, 12, 3, true, false},
      {COMMON_CARD, {plain, plain, plain, plain, plain, plain, plain, plain, plain, rare}, 11, 3, true, false},
      {COMMON_CARD, std::vector<uint32_t>(12, plain), 10, 3, false, true},
  };
  for (const auto& draw : draws) {
    SCOPED_TRACE(std::to_string(draw.kind) + ": " + std::to_string(draw.drawn.size()) + " cards");
    U10611 result{.ret = 1};
    for (const uint32_t card : draw.drawn) result.items.push_back({card, 1, 1});
    // The window to return to and the kind of draw have to be known before the result is shown;
    // the last check of the loop relies on the first, the choice of buttons on the second.
    ExtractCard::expect(WindowName::STORE_VIEW, draw.kind);
    ExtractCard::show(result);
    Loop::pass(0.2);
    // A result without cards opens no window, so there is nothing more to check for it.
    ASSERT_EQ(WindowManager::isOpen(WindowName::EXTRACTCARDVIEW), !draw.drawn.empty());
    if (draw.drawn.empty()) continue;
    // After 0.2 seconds the cards are still coming, and the buttons must not be there yet.
    EXPECT_FALSE(shows("extractCard/confirmBtn"));
    Loop::pass(draw.until);
    // A GOD_CARD draw without an orange card can just be closed. With one, the confirm button
    // shows in that kind too.
    const bool hasConfirm = draw.hasRare || draw.kind != GOD_CARD;
    EXPECT_EQ(shows("extractCard/confirmBtn"), hasConfirm);
    EXPECT_EQ(shows("extractCard/tenBtn"), draw.hasTen);
    EXPECT_EQ(shows("恭喜获得珍稀橙卡"), draw.hasRare);
    EXPECT_EQ(cardsIn(screen->stage()), draw.cards);
    // This first press puts away the announcement, not the window. The second press below then
    // leaves the window, through confirm where no orange card came and the button exists,
    // otherwise through close.
    if (draw.hasRare) press(draw.kind == GOD_CARD ? "close" : "extractCard/confirmBtn");
    EXPECT_FALSE(shows("恭喜获得珍稀橙卡"));
    if (draw.hasRare) EXPECT_FALSE(shows("extractCard/aginTaskBtn")) << "a tap too many would order again";
    press(hasConfirm && !draw.hasRare ? "extractCard/confirmBtn" : "close");
    EXPECT_EQ(WindowManager::targetWindow(), WindowName::STORE_VIEW);
  }
}

TEST_F(StoreTest, ADrawNamesItsPriceAlsoWhenItIsOfferedAgain) {
  ScriptedServer server;
  const struct {
    int kind;
    const char* price;
  } draws[] = {{COMMON_CARD, "10"}, {PICKED_CARD, "0"}, {GOD_CARD, "3000"}};
  // A wide and low screen leaves the least height between card and button. The usual size is put
  // back at the end, since the value is shared.
  GameManager::viewRect = {0, 0, 1138, 525};  // a long phone's
  for (const auto& [kind, price] : draws) {
    // A time of zero has long passed, so the picked card is free and its price reads 0.
    server.say(U10610{.nextFree2 = {}});
    ExtractCard::expect(WindowName::STORE_VIEW, kind);
    ExtractCard::show({.ret = 1, .items = {{rare, 1, 1}}});
    Loop::pass(3);
    // The name on a card is written downwards, one character to a line, hence the line break in
    // the text searched for. From that text the loop below climbs to the card that holds it.
    const DisplayObject *tag = findShown(screen->stage(), price), *card = findShown(screen->stage(), "关\n羽");
    ASSERT_TRUE(tag && card) << kind;
    while (card->kind() != std::string_view("CardCommon")) card = card->parent();
    constexpr float higher = 29;  // half of the button, which has no picture here
    // Both points are brought to stage coordinates, where y grows downwards. The lower edge of the
    // card must end at least 29 above the price, or it would cover the button.
    EXPECT_LE((card->toStage() * Point{0, CardCommonUi::height}).y, (tag->toStage() * Point{}).y - higher) << kind;
    // With the free draw two hours away, the open window has to change its price from 0 to 388 by
    // itself. The other two kinds do not depend on this time.
    server.say(U10610{.nextFree2 = {ServerClock::now.seconds + 7200}});
    EXPECT_EQ(shows("388"), kind == PICKED_CARD);
    press("extractCard/confirmBtn");
  }
  GameManager::viewRect = {0, 0, 1138, 640};
}

TEST_F(StoreTest, AFreeDrawIsCountedWhenItFallsDue) {
  ScriptedServer server;
  // The second message answers no request, yet its text must reach the player.
  server.say(U10610{.nextFree2 = {ServerClock::now.seconds + 7200}}, U10611{.msg = "未能抽取"});
  EXPECT_TRUE(shows("未能抽取")) << "also when nobody has asked";
  Loop::pass(1.1);
  EXPECT_EQ(StoreFacade::dataManager.freeNum(), 0);
  // Nothing new comes from the server here. The count goes from 0 to 1 because the clock has
  // reached the time told earlier.
  ServerClock::now.seconds += 7200, Loop::pass(1.1);
  EXPECT_EQ(StoreFacade::dataManager.freeNum(), 1);
}

TEST_F(StoreTest, NothingIsBoughtTwiceByADoubleTap) {
  ScriptedServer server;
  server.say(U10610{.nextFree2 = {ServerClock::now.seconds - 5}});
  EXPECT_EQ(StoreFacade::dataManager.freeNum(), 1) << "due since five seconds";
  // The second call finds the first still without an answer and must send nothing.
  for (int i = 0; i < 2; ++i) StoreGoods::buyCard(PICKED_CARD);
  EXPECT_THAT(server.heard(), testing::ElementsAre("P10611[1]"));
  // A refusal is an answer too: it ends the waiting, and the next purchase goes out.
  server.say(U10611{.ret = 0, .msg = "稍后再试"});
  StoreGoods::buyCard(PICKED_CARD);
  EXPECT_THAT(server.heard(), testing::ElementsAre("P10611[1]"));
  // The request before this stays unanswered. After 11 seconds its waiting must have run out, or
  // the player could never buy again.
  Loop::pass(11);
  StoreGoods::buyCard(PICKED_CARD);
  EXPECT_THAT(server.heard(), testing::ElementsAre("P10611[1]")) << "a missing answer ends no trade";
}

TEST_F(StoreTest, TheStallIsRefilledOnceForATokenAndWhenItIsDue) {
  MysteryShopFacade::init();
  GameManager::playerVo.concat(U10000{.fToken = 2});
  ScriptedServer server;
  WindowManager::openWindow(WindowName::SHOP_VIEW);
  ASSERT_TRUE(turnUntil([] { return WindowManager::isOpen(WindowName::SHOP_VIEW); }));
  server.say(U10601{.nextTime = {ServerClock::now.seconds + 3}});
  // Throws away what the opening of the window asked for, so that the next check sees the presses
  // alone.
  server.heard();
  // Two presses without an answer between them make one request.
  press("mysteryShop/btn_fresh"), press("mysteryShop/btn_fresh");
  EXPECT_THAT(server.heard(), testing::ElementsAre("P10603[1]"));
  server.say(U10603{.ret = 1});
  // No button is pressed any more: the clock reaches nextTime and the shop asks by itself, with 0
  // in place of the 1 sent for a token. Three seconds of the loop must still bring a single
  // request.
  ServerClock::now.seconds += 3;
  Loop::pass(3);
  EXPECT_THAT(server.heard(), testing::ElementsAre("P10603[0]"));
}

TEST_F(StoreTest, WhatIsBoughtInTheMysteryShopIsNoLongerOffered) {
  MysteryShopFacade::init();
  GameManager::playerVo.concat(U10000{.gold = 100});
  ScriptedServer server;
  WindowManager::openWindow(WindowName::SHOP_VIEW);
  ASSERT_TRUE(turnUntil([] { return WindowManager::isOpen(WindowName::SHOP_VIEW); }));
  const auto offer = [](uint32_t slot) {
    return U10601Items{
        .index = slot, .type = GoodsType::ITEM, .baseId = plain, .num = 1, .priceType = GoodsType::GOLD, .price = 9};
  };
  // The offers come with slot 4 before slot 2, but the first button found belongs to slot 2, so
  // the window shows them ordered by slot.
  server.say(U10601{.items = {offer(4), offer(2)}});
  server.heard();
  // The refusal leaves slot 2 on offer, so the second press asks for it again. Its success takes
  // it away, and the third press meets slot 4. After that no button is left.
  for (const U10604& answer : {U10604{.ret = 0, .msg = "银两不足"}, U10604{.ret = 1}, U10604{.ret = 1}}) {
    press("mysteryShop/btn_buy");
    server.say(answer);
  }
  EXPECT_THAT(server.heard(), testing::ElementsAre("P10604[2]", "P10604[2]", "P10604[4]"));
  EXPECT_FALSE(shows("mysteryShop/btn_buy"));
}

TEST_F(StoreTest, TheStallIsNotFilledBetweenAPurchaseAndItsGoods) {
  MysteryShopFacade::init();
  GameManager::playerVo.concat(U10000{.gold = 100});
  ScriptedServer server;
  BitmapButton button(make<Sprite>());
  const auto buy = [&](uint32_t slot) {
    MysteryShopFacade::buy({.index = slot, .priceType = GoodsType::GOLD, .price = 9}, button);
  };
  // Purchases do not block each other: both go out although neither is answered.
  buy(1), buy(2);
  // A refresh that comes by itself is held back in silence; one the player asks for tells him that
  // the shop is busy.
  MysteryShopFacade::refresh(MysteryShopFacade::WHEN_DUE);
  EXPECT_FALSE(shows("店家正忙"));
  MysteryShopFacade::refresh(MysteryShopFacade::FOR_TOKEN);
  EXPECT_TRUE(shows("店家正忙"));
  server.say(U10604{.ret = 1}), server.say(U10604{.ret = 1});
  MysteryShopFacade::refresh(MysteryShopFacade::FOR_TOKEN);
  // The lock works the other way round as well. While the refresh is open this purchase is
  // dropped, and slot 3 is missing from the requests; slot 4 goes out after the answer.
  buy(3);
  server.say(U10603{.ret = 1});
  buy(4);
  server.say(U10604{.ret = 1});
  EXPECT_THAT(server.heard(), testing::ElementsAre("P10604[1]", "P10604[2]", "P10603[1]", "P10604[4]"));
}

TEST_F(StoreTest, ATapTooManyDoesNotReachTheGoodsBehindTheQuestion) {
  PriceAlert::init();
  GameManager::playerVo.concat(U10000{.gold = 5000});
  ScriptedServer server;
  for (const StoreAvoidWar& shield : {avoidWars()[0], avoidWars()[1], avoidWars()[2]}) {
    StoreGoods::buyShield(shield);
    Loop::pass(0.6);
    if (shows("购买")) tap("购买");
    // The second shield is ordered while the first still has no answer, so no request goes out for
    // it. The answer given in its turn belongs to the first and clears the way for the third.
    if (shield.id == 2) server.say(U10631{.ret = 1}), Loop::pass(1);
  }
  EXPECT_THAT(server.heard(), testing::ElementsAre("P10631[1]", "P10631[3]"));
}

TEST_F(StoreTest, AnOrderWithoutAnAnswerGivesTheScreenBack) {
  ScriptedServer server;
  StoreFacade::recharge.send({.idx = 10001});
  EXPECT_TRUE(LoadingWindow::isLoading());
  // Longer than an order waits for its answer. The loading window has to go away, or the screen
  // would stay blocked.
  Loop::pass(11);
  EXPECT_FALSE(LoadingWindow::isLoading());
  EXPECT_TRUE(shows("获取商品订单失败，请稍后再试！"));

  StoreFacade::recharge.send({.idx = 10001});
  // The order itself succeeds, but its address does not lead to a web page. It must not be opened,
  // and the player is told so.
  server.say(U10620{.ret = 1, .notifyUrl = "file:///etc/passwd"});
  Loop::pass(1);
  EXPECT_TRUE(shows("支付页面无法打开，请稍后再试！"));
  EXPECT_FALSE(WindowManager::isOpen(WindowName::TEST_WINDOW));
}

TEST_F(StoreTest, EachGoodCountsItsOwnPurchases) {
  ScriptedServer server;
  // The purchases are matched by id: good 2 was bought 4 times, goods 1 and 3 have no entry and
  // stay at 0. Id 9 belongs to no good and must not add one.
  server.say(U10618{.itemList = {{.id = 1}, {.id = 2}, {.id = 3}}}, U10617{.limitBuyList = {{2, 4}, {9, 7}}});
  std::vector<uint32_t> bought;
  for (const auto& [id, good] : StoreFacade::dataManager.resources) bought.push_back(good.buyNum);
  EXPECT_THAT(bought, testing::ElementsAre(0, 4, 0));
}

TEST_F(StoreTest, WindowsHearOfAGiftWhateverTheAnswer) {
  ScriptedServer server;
  const News news(VipMsg::VIP_GIFT_UPDATE);
  for (const uint32_t ret : {0, 1}) {
    VipFacade::claim.send({.lev = 2});
    server.say(U11402{.ret = ret});
    // One message for each answer: the count is 1 after the refusal and 2 after the success.
    EXPECT_EQ(news.count, ret + 1);
  }
}

TEST_F(StoreTest, TheNextAccountBeginsWithItsOwnRecharges) {
  ScriptedServer server;
  server.say(U11220{.first = 1, .isGetFirstReward = 1, .rewards = "{8,10,0,0}"}, U11400{.lev = 4, .gold = 2000, .reward = {{1}}});
  const VipDataManager& vip = VipFacade::dataManager;
  // At level 4, with gift 1 already taken, gift 2 can be claimed. Gift 1 is gone, 5 lies above the
  // level, and level 0 has no gift.
  EXPECT_TRUE(vip.canClaim(2) && !vip.canClaim(1) && !vip.canClaim(5) && !vip.canClaim(0));
  GameDataManager::disposeGameData();
  EXPECT_FALSE(StoreFacade::dataManager.isGetFirstReward);
  EXPECT_EQ(vip.getVipLev, 0);
}
