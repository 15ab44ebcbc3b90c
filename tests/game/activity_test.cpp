/*
 * Checks how the activity window's data follows the server: which tabs there are and which one
 * opens, the days of signing in, rewards, notices and limited goods. Some tests put messages
 * straight into the shared data manager, others send them through a scripted server and also look
 * at the requests that come back. The fixture enters a lord before a test and disposes of the game
 * data after it, since the data manager is shared by them all.
 */
#include "features/activity/Activity.h"

#include <gmock/gmock.h>

#include "features/activity/pages/ActivityInviteFriendView.h"
#include "features/activity/pages/ActivityStoreViews.h"
#include "game/core/ServerClock.h"
#include "game/tables/TypeCodes.h"
#include "game/window/GotoWindow.h"
#include "game/window/LoadingWindow.h"
#include "game/window/names/Daily.h"
#include "tests/support/Client.h"
#include "tests/support/Lord.h"
#include "tests/support/News.h"
#include "tests/support/ScriptedServer.h"

namespace {
using namespace ActivityType;
using testing::ElementsAre;

// The subId differs from the subType by 100, so the two can't be mixed up unnoticed. The rewards
// get the ids 1 to rows, and by default there is just reward 1.
U12801ActSubList sub(uint32_t type, uint32_t subType, uint32_t rows = 1) {
  U12801ActSubList made{.subId = 100 + subType, .type = type, .subType = subType};
  for (uint32_t id = 1; id <= rows; ++id) made.reward.push_back({.id = id, .maxNum = 3});
  return made;
}

struct ActivityTest : Client {
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    ActivityFacade::init();
    std::vector<ActivitySignConfig> month;
    // Three days are the whole month here, which is why the sign-in test expects three marks.
    for (const int day : {1, 2, 3}) month.push_back({6, day, "{2,500,0,0}", "六月"});
    signData.fill(std::move(month));
  }
  void SetUp() override { Lord().enter(); }
  void TearDown() override {
    // A test may leave a request unanswered, as the one with the impatient fingers does. A request
    // that still waits could hold back the same one in the next test.
    ActivityFacade::buy.end(), ActivityFacade::askInvitation.end();
    GameDataManager::disposeGameData();
    Client::TearDown();
  }
  static ActivityDataManager& data() { return ActivityFacade::dataManager; }
  static std::vector<int> tabs() {
    std::vector<int> ids;
    for (const ActivityTabVo& tab : data().tabList()) ids.push_back(tab.tabId);
    return ids;
  }
  // The month is the 6 of the rows in signData.
  static U11201 signIn(std::vector<U11201SignList> reached) { return {.signList = std::move(reached), .signMonth = 6}; }
};
}  // namespace

TEST_F(ActivityTest, EachIconHasItsTabs) {
  data().setActivityData(
      {.actSubList = {sub(1, UPLEV), sub(2, SHOW), sub(2, CHARGE_RATIO), sub(2, TURNPLATE), sub(1, SLOT), sub(2, 777)}});
  data().showActivityType = OPENTYPE;
  // The tabs don't follow the message: UPLEV was sent before SHOW but stands after it. Nor does
  // the type decide alone, as SHOW came with 2 like the tabs of the other icon. SLOT and 777
  // appear under neither.
  EXPECT_THAT(tabs(), ElementsAre(NOTICE, SIGN, INVITEFRIEND, SPECIALGIFT, VIPGIFT, SHOW, UPLEV));
  // Until a board has come NOTICE has its tab; this one has come and is empty.
  data().noticeViewVo.emplace();
  EXPECT_EQ(tabs().front(), SIGN) << "an empty board has no tab";
  data().showActivityType = NORMALTYPE;
  EXPECT_THAT(tabs(), ElementsAre(CHARGE_RATIO, TURNPLATE));

  U12801ActSubList festive = sub(2, TURNPLATE);
  festive.labelRes = "activitys/tab/festive";
  // The second message names no picture, so a name kept from the first would show up in the last
  // check on labelRes.
  data().setActivityData({.actSubList = {festive}});
  EXPECT_EQ(data().tabList()[0].labelRes, festive.labelRes);
  data().setActivityData({.actSubList = {sub(2, TURNPLATE)}});
  EXPECT_EQ(data().tabList()[0].labelRes, "") << "the next one has its own picture";
  for (const char* named : {"", "activitys/tab/festive"}) EXPECT_EQ(ActivityTabRule::picture(named, "usual"), "usual");
}

TEST_F(ActivityTest, OpensWhereTheLordIsWanted) {
  U9920 board{.boards = {{.nid = "a"}}};
  const struct {
    int type, chosen, level;
    bool hasNotice, canSign;
    // A chosen tab is kept if the icon has it, otherwise the first one is shown. Inviting friends
    // needs level 15: at 14 the choice falls back to SIGN.
    int shown;
  } cases[] = {{OPENTYPE, VIPGIFT, 20, true, true, VIPGIFT},
               {OPENTYPE, TURNPLATE, 20, true, true, NOTICE},
               {OPENTYPE, TURNPLATE, 20, false, true, SIGN},
               {OPENTYPE, INVITEFRIEND, 14, false, true, SIGN},
               {OPENTYPE, INVITEFRIEND, 15, false, true, INVITEFRIEND},
               {NORMALTYPE, SIGN, 20, true, true, TOTAL_CHARGE},
               {NORMALTYPE, TURNPLATE, 20, true, true, TURNPLATE}};
  for (const auto& one : cases) {
    SCOPED_TRACE(std::to_string(one.type) + " " + std::to_string(one.chosen));
    Lord{.lev = static_cast<uint32_t>(one.level)}.enter();
    data().setActivityData({.actSubList = {sub(2, TURNPLATE), sub(2, TOTAL_CHARGE)}});
    // The board has come in each case but stays empty without hasNotice. That takes NOTICE away
    // and makes SIGN the first tab.
    data().noticeViewVo.emplace();
    if (one.hasNotice) data().noticeViewVo->setData(board);
    data().signViewVo.emplace(signIn(one.canSign ? std::vector<U11201SignList>{{1, 0, 0}} : std::vector<U11201SignList>{}));
    data().showActivityType = one.type, data().currentSelectTabId = one.chosen;
    EXPECT_EQ(data().shouldInTab(), one.shown);
  }
}

TEST_F(ActivityTest, TheDaysOfTheMonthArePairedByPlace) {
  const struct {
    std::vector<U11201SignList> reached;
    // The server's list has the latest day first, so places count from its end, and the day must
    // match as well. With 3 and 1 reached, day 1 meets its entry, day 2 meets the entry of day 3
    // and gets nothing, and day 3 has no entry left: "+--". Entries beyond the configured days are
    // ignored.
    std::string days;  // + to be claimed, * claimed, - not reached
  } cases[] = {{{}, "---"},
               {{{3, 0, 0}, {2, 0, 1}, {1, 0, 0}}, "+*+"},
               {{{3, 0, 0}, {1, 0, 0}}, "+--"},
               {{{5, 0, 0}, {4, 0, 0}, {3, 0, 1}, {2, 0, 1}, {1, 0, 1}}, "***"}};
  for (const auto& [reached, days] : cases) {
    const ActivitySignViewVo sign(signIn(reached));
    std::string found;
    for (const ActivitySignRewardVo& day : sign.signList) found += day.canGet() ? '+' : day.isAward ? '*' : '-';
    EXPECT_EQ(found, days);
    EXPECT_EQ(sign.isAllGet(), days == "***");
  }
  // The range comes from the server clock, not from signMonth, which stays 6 for both. The second
  // time lies in a leap year, so February has to end on the 29th.
  for (const auto& [day, month] :
       {std::pair{1'434'500'000u, "2015-06-1 到 2015-06-30"}, {1'456'000'000u, "2016-02-1 到 2016-02-29"}}) {
    ServerClock::now = {day};
    EXPECT_THAT(ActivitySignViewVo(signIn({})).activityTime().markup(), testing::HasSubstr(month));
  }
}

TEST_F(ActivityTest, ProgressIsAllThereIs) {
  using State = ActivitySubItemVo;
  const struct {
    bool isMail;
    uint32_t num, cnt;
    // Mail goes before the numbers, and a num of 0 is unreached whatever cnt says. After that only
    // equal numbers mean claimed: 2 and 1 are claimable, and so are 1 and 2.
    State::State state;
  } cases[] = {{true, 2, 1, State::MAIL},
               {false, 0, 3, State::UNREACHED},
               {false, 2, 2, State::CLAIMED},
               {false, 2, 1, State::CLAIMABLE},
               {false, 1, 2, State::CLAIMABLE}};
  for (const auto& [isMail, num, cnt, state] : cases) {
    U12801ActSubList total = sub(2, TOTAL_CHARGE);
    total.isMail = isMail;
    data().setActivityData({.actSubList = {total}});
    // Reward 7 and the TURNPLATE entry belong to nothing in the list; they must neither fail nor
    // disturb reward 1.
    data().updateActivityInfo({.reward = {{1, TOTAL_CHARGE, num, cnt}, {7, TOTAL_CHARGE, 1, 0}, {1, TURNPLATE, 1, 0}}});
    EXPECT_EQ(data().getActivitySubVo(TOTAL_CHARGE)->items.at(1).state(), state) << num << " " << cnt;
  }
  // The last case left reward 1 claimable. An update that doesn't name it takes its progress away.
  data().updateActivityInfo({.totalCharge = 5});
  EXPECT_FALSE(data().getActivitySubVo(TOTAL_CHARGE)->canGet());
}

TEST_F(ActivityTest, AnOpenPageHearsWhateverTheServerTells) {
  ScriptedServer server;
  // The activity and its shop come first, so that the messages below find something to change.
  server.say(U12801{.actSubList = {sub(2, SHOP_LIMIT_NUM)}}, U12811{.subType = SHOP_LIMIT_NUM});
  News news(ActivityMsg::PANEL_UPDATE);
  const auto isNews = [&](const auto& message) {
    // Set back for each message, so that news of an earlier one can't count for it.
    news.count = 0;
    server.say(message);
    EXPECT_GT(news.count, 0) << message.commandId;
  };
  isNews(U12800()), isNews(U12802()), isNews(U12803()), isNews(U12810{.subType = SHOP_LIMIT_NUM});
  isNews(U12811{.subType = SHOP_LIMIT_NUM}), isNews(signIn({})), isNews(U11210()), isNews(U9920()), isNews(U9923());
  isNews(U12801());
}

TEST_F(ActivityTest, RechargeTiersMayLackFields) {
  U12801ActSubList ratio = sub(1, CHARGE_RATIO);
  ratio.reward[0].contDesc = "充 { 100 , 150 , 50 } 送 {12.7},{x,y,007.5}";
  ActivitySubVo vo;
  vo.setData(ratio);
  std::string tiers;
  for (const auto& [buy, rebate, ratio] : vo.chargeDoubleList())
    tiers += std::to_string(buy) + "/" + std::to_string(rebate) + "/" + ratio + " ";
  // Text outside the braces is skipped and so are spaces. The first two fields are whole numbers,
  // so 12.7 becomes 12, and a missing or unreadable one becomes 0. The third stays text and gets
  // its percent sign, which keeps "007.5".
  EXPECT_EQ(tiers, "100/150/50% 12/0/0% 0/0/007.5% ");
}

TEST_F(ActivityTest, NoticesGatherLatestFirst) {
  ActivityNoticeViewVo board;
  board.setData(
      {.boards = {
           {.nid = "old", .stime = {100}, .attach = {{GoodsType::COIN, 300}, {GoodsType::COIN, 200}, {GoodsType::GOLD, 9}}},
           {.nid = "new", .stime = {600}}}});
  // A second message adds to the board instead of replacing it, and the order follows stime: 700,
  // 600, 100.
  board.setData({.boards = {{.nid = "newest", .stime = {700}}}});
  EXPECT_EQ(board.noticeList[0].data.nid + board.noticeList[2].data.nid, "newestold");
  // The two rewards of COIN stay apart; merged there would be 2.
  EXPECT_EQ(board.noticeList[2].attachReward().size(), 3u);
  U9923 claimed;
  // An unknown nid is passed over. With "old" claimed nothing is left to claim, because the other
  // two have no attachment.
  claimed.nidList = {{"old"}, {"nobody"}};
  board.updateNoticeGetState(claimed);
  EXPECT_EQ(board.hadCanGetReward(), 0);
  board.deleteNotice({.nidList = {{"old"}, {"new"}}});
  EXPECT_EQ(board.noticeList.size(), 1u);

  // The first link counts, with or without a target. Its address must stand in quotes that are
  // closed; otherwise there is none.
  const std::pair<const char*, const char*> links[] = {
      {"无链接", ""},
      {R"(看<a href="http://a.cn/x" target="_blank">这里</a>)", "http://a.cn/x"},
      {R"(<a href="http://a.cn">甲</a><a href="http://b.cn" target="_blank">)", "http://a.cn"},
      {R"(<a href="http://a.cn)", ""},
      {"<a href=http://a.cn/hall>", ""},
      {"<a href=", ""}};
  for (const auto& [content, url] : links) EXPECT_EQ(ActivityNoticeItemVo{{.content = content}}.hyperlinkUrl(), url);
}

TEST_F(ActivityTest, TheSignInOpensByItselfOnceAndForNobodyElse) {
  ScriptedServer server;
  // Windows of an earlier call are closed first, so the result speaks of this entry alone. What
  // happens meanwhile falls half a second after the sign-in message, and the window gets another
  // second to appear.
  const auto opens = [&](uint32_t level, auto meanwhile) {
    WindowManager::disposeAllWindow();
    Lord{.lev = level}.enter();
    server.say(signIn({{1, 0, 0}}));
    Loop::pass(0.5);
    meanwhile();
    Loop::pass(1);
    return WindowManager::isOpen(WindowName::ACTIVITY_PANEL);
  };
  // Another tab and icon are chosen beforehand, to show that the window turns to SIGN by itself.
  data().currentSelectTabId = TURNPLATE, data().showActivityType = NORMALTYPE;
  EXPECT_TRUE(opens(20, [] {}));
  EXPECT_EQ(data().currentSelectTabId, SIGN);
  EXPECT_FALSE(opens(1, [] {}));
  EXPECT_FALSE(opens(20, [] { GameDataManager::disposeGameData(); })) << "the login page is no place for it";

  WindowManager::openWindow(WindowName::ACTIVITY_PANEL, ActivityOpening{NORMALTYPE});
  Loop::pass(0.1);
  EXPECT_EQ(data().showActivityType, NORMALTYPE);
  GotoWindow::openWindow(TaskWindowType::ACTIVE);
  EXPECT_EQ(data().showActivityType, OPENTYPE);
}

TEST_F(ActivityTest, GoodsThatComeLaterAreAskedFor) {
  ScriptedServer server;
  U12803 more;
  more.actSubList = {sub(2, SHOP_LIMIT_NUM), sub(2, TURNPLATE)};
  server.say(more);
  EXPECT_THAT(server.heard(), ElementsAre("P12811[501]", "P12813[504]"));
  U12811 shop{.subType = SHOP_LIMIT_NUM,
              .shopList = {{.id = 4, .price = 30, .svrNum = 10, .roleNum = 3, .buyNum = 9}},
              .shopInfo = {{4, 2}}};
  server.say(shop);
  // This reference is kept across the messages below, so it sees their changes only while the item
  // stays where it is in the map.
  const auto& good = data().stores.at(SHOP_LIMIT_NUM).items.at(4);
  // The lord has bought 2 of his 3. The 9 of 10 sold to everybody don't matter here.
  EXPECT_EQ(good.roleLeft(), 1);
  U12810 changed{.subType = SHOP_LIMIT_NUM, .shopList = shop.shopList};
  changed.shopList[0].buyNum = 10;
  server.say(changed);
  EXPECT_TRUE(good.isSoldOut());
  EXPECT_EQ(good.roleLeft(), 1) << "what others buy";
  server.say(U12812{.ret = 1, .subType = SHOP_LIMIT_NUM, .itemId = 4, .buyNum = 5, .roleBuyNum = 3});
  // His own limit is reached with 3 of 3, while the server has sold only 5 of 10.
  EXPECT_TRUE(good.isSpent() && !good.isSoldOut());
  shop.shopInfo.clear();
  server.say(shop);
  EXPECT_FALSE(good.isSpent()) << "a new day";
}

TEST_F(ActivityTest, ImpatientFingersBuyOnce) {
  ScriptedServer server;
  data().setActivityData({.actSubList = {sub(2, SHOP_LIMIT_NUM)}});
  server.say(U12811{.subType = SHOP_LIMIT_NUM, .shopList = {{.id = 4, .list = {{GoodsType::WILL, 5}}, .price = 30}}});
  const auto view = make<ActivityShopLimitNumView>();
  LayerManager::uiLayer->add(view);
  view->panelRefresh();
  Loop::pass(0.1);
  // No answer comes between the clicks, so the second one finds the purchase still waiting and
  // sends nothing.
  for (int i = 0; i < 2; ++i) dynamic_cast<SpriteButton&>(*findShown(screen->stage(), "activitys/btn/btn_limitBuy1")).click({});
  EXPECT_THAT(server.heard(), ElementsAre("P12812[501,4]"));
  view->removeFromParent();
}

TEST_F(ActivityTest, InvitationsThatNeverComeGiveTheScreenBack) {
  ScriptedServer server;
  const auto view = make<ActivityInviteFriendView>();
  LayerManager::uiLayer->add(view);
  view->panelRefresh(), view->panelRefresh();
  EXPECT_THAT(server.heard(), ElementsAre("P11210[]"));
  EXPECT_TRUE(LoadingWindow::isLoading());
  // The server stays silent, so it must be the wait itself that runs out within 11 seconds.
  Loop::pass(11);
  EXPECT_FALSE(LoadingWindow::isLoading());
  view->removeFromParent();
}
