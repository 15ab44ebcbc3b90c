#include "features/alliance/Alliance.h"

#include <gmock/gmock.h>

#include "features/alliance/AllianceRule.h"
#include "features/alliance/board/AllianceChatItem.h"
#include "features/alliance/discuss/Discuss.h"
#include "features/alliance/furnace/Furnace.h"
#include "features/alliance/join/AllianceLists.h"
#include "features/heroes/military/Military.h"
#include "game/core/ServerClock.h"
#include "game/core/StringTool.h"
#include "game/goods/BagManager.h"
#include "game/socket/GameSocketManager.h"
#include "game/tables/BattleCodes.h"
#include "game/tables/Goods.h"
#include "game/ui/Menu.h"
#include "game/window/Alert.h"
#include "game/window/BaseWindow.h"
#include "game/window/names/Alliance.h"
#include "tests/support/Client.h"
#include "tests/support/News.h"
#include "tests/support/ScriptedServer.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {
const ClanId own{7, "dev", 4}, twin{7, "dev", 14};
const PlayerId self{1, "dev", 23}, sameNumber{1, "dev", 4}, other{2, "dev", 23};

struct AllianceTest : Client {
  AllianceDataManager& data = AllianceFacade::dataManager;
  AllianceVo& mine = GameManager::alliance;

  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    AllianceFacade::init(), FurnaceFacade::init(), Alert::init();
  }
  void SetUp() override {
    struct Named {
      PlayerId player = self;
    };
    GameManager::systemVo.setPlatform("dev"), GameManager::systemVo.zoneId = 23;
    GameManager::playerVo.concat(Named());
  }
  void TearDown() override {
    GameDataManager::disposeGameData();
    Client::TearDown();
  }
  static void tell(auto fields) {
    MessageOf<decltype(fields)> message;
    message.message = std::move(fields);
    App::socket.dispatch(message);
  }
  static U10801Members member(const PlayerId& id, uint32_t post, uint32_t honor) {
    return {.player = id, .name = "某人", .post = post, .lev = 20, .honor = honor};
  }
  // The player belongs to `own`, with somebody of the same number and one more.
  void join(uint32_t post = AlliancePost::LEADER) {
    U10800 summary;
    summary.clan = own, summary.name = "桃园义盟", summary.post = post;
    tell(summary);
    U10830 details;
    details.clan = own, details.name = "桃园义盟", details.coin = 900;
    for (const auto& is : {member(self, post, 100), member(sameNumber, 0, 300), member(other, 10, 201)})
      details.members.push_back({is.player, is.name, is.post, is.lev, is.honor, 0, 0, 50});
    tell(details);
  }
  std::vector<PlayerId> order() const {
    std::vector<PlayerId> ids;
    for (const AllianceMemberVo& is : data.members()) ids.push_back(is.player);
    return ids;
  }
};
}  // namespace

TEST_F(AllianceTest, KeepsItsOwnMembersApartFromThoseOfOthers) {
  join();
  EXPECT_THAT(order(), ElementsAre(sameNumber, other, self));
  EXPECT_EQ(mine.honor, 300);
  EXPECT_EQ(mine.contribute, 50);

  U10830 looked;
  looked.clan = twin, looked.coin = 5;
  looked.members = {{.player = other, .post = 20, .honor = 9}};
  AllianceFacade::look(twin);
  tell(looked);
  EXPECT_EQ(AllianceFacade::listDataManager.checkAllianceVo.clan, twin);
  EXPECT_EQ(mine.coin, 900) << "a look at another one changes nothing";
  EXPECT_EQ(data.members().size(), 3u);

  tell(U10801{.members = {member(self, 10, 400), member(other, 20, 201)}});
  EXPECT_THAT(order(), ElementsAre(self, sameNumber, other));
  EXPECT_EQ(mine.post, AlliancePost::DEPUTY);
  tell(U10802{.player = other});
  EXPECT_EQ(data.members().size(), 2u);
  EXPECT_EQ(mine.honor, 350);
}

TEST_F(AllianceTest, WhoLooksAtItSeesItChange) {
  join();
  News news(AllianceMsg::ALLIANCE_MYALLIANCE_UPDATE);
  tell(U10801{.members = {member(other, 20, 201)}});
  EXPECT_EQ(news.count, 1);
  tell(U10802{.player = other});
  EXPECT_EQ(news.count, 2);
  tell(U10813{.applyType = 1});
  EXPECT_EQ(news.count, 3);
  News stores(AllianceMsg::ALLIANCE_ASSETS_UPDATE), halls(DiscussMsg::BUILD_UPDATE), queues(DiscussMsg::QUEUE_UPDATE);
  tell(U10861()), tell(U10351()), tell(U10352());
  EXPECT_EQ(stores.count, 1) << "a forged piece has taken steel";
  EXPECT_EQ(halls.count, 1);
  EXPECT_EQ(queues.count, 1);
}

TEST_F(AllianceTest, AnAllysHelpIsToldWithAllNames) {
  goodsData.fill({{.baseId = 10001, .name = "关羽", .baseArmyType = 1}});
  tell(U10838{.player = other, .name = "刘备", .itemList = {{10001}, {10002}}});
  EXPECT_TRUE(shows(StringTool::changeTxt("盟友【刘备】派遣【关羽】携带【{0}】对您进行支援", ArmyType::getByArmyName(1))));
}

TEST_F(AllianceTest, NothingStaysHoweverItEnds) {
  U10803 dissolved;
  dissolved.clan = own;
  U10812 quit;
  quit.ret = 1;
  const std::function<void()> ends[] = {[&] { tell(U10802{.player = self}); }, [&] { tell(dissolved); }, [&] { tell(quit); }};
  for (const auto& end : ends) {
    join();
    tell(U10805{.mq = {{.id = 1, .player = other, .msg = "我需要支援{donate,2,900,0,0}"}}});
    U10350 hall;
    hall.buildList = {{.id = 100, .baseId = 100, .lev = 3}};
    tell(hall);
    tell(U10835{.nextDonated = {99}, .nowNum = 1});
    ASSERT_TRUE(mine && DiscussFacade::dataManager.getBuildVo(100) && mine.nowHeroNum);
    end();
    EXPECT_FALSE(mine);
    EXPECT_EQ(mine.coin + mine.contribute + mine.nowHeroNum, 0);
    EXPECT_TRUE(data.members().empty());
    EXPECT_EQ(data.tabIndex, AllianceTabType::NONE);
    EXPECT_TRUE(AllianceFacade::allianceChatDataManager.messages().empty());
    EXPECT_FALSE(DiscussFacade::dataManager.getBuildVo(100));
    EXPECT_EQ(MilitaryFacade::dataManager.nextDonate.seconds, 0u);
  }
  join();
  dissolved.clan = twin;
  tell(dissolved);
  EXPECT_TRUE(mine) << "another one, with the same number";
}

TEST_F(AllianceTest, ThePostDecidesWhatCanBeDoneWithAMember) {
  constexpr int leader = AlliancePost::LEADER, deputy = AlliancePost::DEPUTY, plain = AlliancePost::MEMBER;
  const struct {
    int own, other;
    const char* menu;
  } cases[] = {{leader, deputy, "查看信息,任命,踢出"}, {leader, plain, "查看信息,任命,踢出"}, {deputy, plain, "查看信息,踢出"},
               {deputy, deputy, "查看信息"},           {deputy, leader, "查看信息"},          {plain, plain, "查看信息"}};
  for (const auto& [post, others, menu] : cases) EXPECT_EQ(AllianceRule::memberMenu(post, others), menu) << post << " " << others;
}

TEST_F(AllianceTest, APostThatHasChangedMeanwhileIsNotChangedBack) {
  ScriptedServer server;
  join();
  server.heard();
  const auto choose = [](const char* entry, const AllianceMemberVo& member) {
    Menu::show(entry, {.player = member.player, .data = member}, {10, 10});
    tap(entry);
  };
  const AllianceMemberVo before = *data.find(sameNumber);
  choose("副盟主", before);
  ASSERT_TRUE(shows("是否设置[某人]为副盟主职位"));
  tell(U10801{.members = {member(sameNumber, AlliancePost::DEPUTY, 300)}});
  Loop::pass(1.5);
  EXPECT_FALSE(shows("确 定"));
  choose("副盟主", before);
  EXPECT_FALSE(shows("确 定")) << "the menu was older than his post";
  choose("解除职位", *data.find(sameNumber));
  tap("确 定");
  EXPECT_THAT(server.heard(), ElementsAre("P10821[1,\"dev\",4]"));
}

TEST_F(AllianceTest, AWindowEndsWithWhatItNeeds) {
  join();
  for (const char* window : {WindowName::ALLIANCESETTING_VIEW, WindowName::ALLIANCEASK_SUPPORT_VIEW}) {
    WindowManager::openWindow(window);
    Loop::pass(0.5);
    ASSERT_TRUE(WindowManager::isOpen(window));
    tell(U10801{.members = {member(other, AlliancePost::MEMBER, 1)}});
    EXPECT_TRUE(WindowManager::isOpen(window));
    tell(U10801{.members = {member(self, AlliancePost::MEMBER, 1)}});
    EXPECT_EQ(WindowManager::isOpen(window), window == WindowName::ALLIANCEASK_SUPPORT_VIEW) << "he may set no terms any more";
  }
  tell(U10802{.player = self});
  EXPECT_FALSE(WindowManager::isOpen(WindowName::ALLIANCEASK_SUPPORT_VIEW)) << "no ally would hear him";
}

TEST_F(AllianceTest, AnImpatientPlayerAsksAndAnswersOnce) {
  ScriptedServer server;
  for (const char* when : {"at first", "after a new login"}) {
    AllianceFacade::askList(), AllianceFacade::askList();
    EXPECT_THAT(server.heard(), ElementsAre("P10832[0]")) << when;
    GameDataManager::disposeLoginData();
  }
  AllianceFacade::askList();
  Loop::pass(3.1);
  AllianceFacade::askList();
  EXPECT_THAT(server.heard(), ElementsAre("P10832[0]", "P10832[0]"));

  const auto request = make<AllianceChatItem>(AllianceMsgVo{{.id = 9, .player = other, .type = 1, .msg = "求入盟"}});
  screen->stage().add(request);
  request->moveTo(100, 100);
  for (const char* answer : {"接受", "拒绝", "接受"}) tap(answer);
  server.say(U10809{.ret = 1});
  request->removeFromParent();
  EXPECT_THAT(server.heard(), ElementsAre("P10809[1,9,1]"));
}

TEST_F(AllianceTest, AnotherAlliancesHonourIsHalfOfItsOwn) {
  AllianceJoinPanel& panel = screen->stage().add(make<AllianceJoinPanel>());
  AllianceFacade::look(twin);
  U10830 looked;
  looked.clan = twin, looked.honor = 1001, looked.members = {{.player = other, .post = 20, .honor = 9}};
  tell(looked);
  EXPECT_TRUE(shows("500"));
  looked.honor = 65535, looked.members.assign(2, {.player = other, .honor = 60000});
  AllianceFacade::look(twin);
  tell(looked);
  EXPECT_TRUE(shows("60000")) << "more than its field holds";
  panel.removeFromParent();
}

TEST_F(AllianceTest, TheTermsAreSavedAsTheyWereWritten) {
  ScriptedServer server;
  join();
  server.heard();
  std::string words;
  for (int i = 0; i < 60; ++i) words += "义";
  data.terms = {1, 300, words};
  WindowManager::openWindow(WindowName::ALLIANCESETTING_VIEW);
  Loop::pass(0.5);
  auto& window = *WindowManager::view<BaseWindow>(WindowName::ALLIANCESETTING_VIEW);
  auto& save = *dynamic_cast<SpriteButton*>(findShown(window, "allianceMySetting/btn_saveSetting"));
  TextInput& honour = *dynamic_cast<TextInput*>(findShown(window, "300"));
  honour.setText("");
  save.click({});
  EXPECT_TRUE(window.isOpen());
  EXPECT_THAT(server.heard(), IsEmpty());
  honour.setText("500");
  save.click({});
  EXPECT_THAT(server.heard(), ElementsAre("P10813[1,\"" + words + "\",500]"));
}

TEST_F(AllianceTest, TheBoardKeepsTheNewestAndShowsAnEntryAsItIsNow) {
  AllianceChatDataManager& board = AllianceFacade::allianceChatDataManager;
  join();
  std::vector<U10805Mq> entries;
  for (uint32_t id = 1; id <= 20; ++id) entries.push_back({.id = id, .msg = "好", .ts = {1000 - id}});
  tell(U10805{.mq = entries});
  ASSERT_EQ(board.messages().size(), AllianceChatDataManager::most);
  EXPECT_EQ(board.messages().back().id, 1u);
  EXPECT_FALSE(board.hasNotice);
  const int before = board.find(3)->version;
  tell(U10805{.mq = {{.id = 3, .player = other, .msg = "求援{donate,5,3000,1,800}", .ts = {997}}}});
  EXPECT_NE(board.find(3)->version, before) << "its row is to be drawn anew";
  EXPECT_EQ(board.messages()[12].id, 3u) << "in its old place";
  EXPECT_TRUE(board.hasNotice);
  const auto support = AllianceRule::supportOf(board.find(3)->msg);
  ASSERT_TRUE(support);
  EXPECT_EQ(support->maxSupportNum - support->nowSupportNum, 2200);
  EXPECT_FALSE(AllianceRule::supportOf("好"));
  EXPECT_EQ(AllianceRule::wordsOf("求援{donate,5,3000,1,800}，急！"), "求援，急！");
  tell(U10806{.delList = {{3}, {77}}});
  EXPECT_FALSE(board.find(3));
}

TEST_F(AllianceTest, ACallIsKnownAlsoOffTheBoard) {
  AllianceChatDataManager& board = AllianceFacade::allianceChatDataManager;
  join();
  tell(U10805{.mq = {{.id = 42, .player = other, .msg = "求援{donate,5,3000,1,800}", .ts = {1}}}});
  for (uint32_t id = 50; id < 65; ++id) tell(U10805{.mq = {{.id = id, .player = other, .msg = "好", .ts = {id}}}});
  ASSERT_FALSE(board.find(42));
  ASSERT_TRUE(board.support(42));
  EXPECT_EQ(board.support(42)->nowSupportNum, 800);
  EXPECT_FALSE(board.support(50));
}

TEST_F(AllianceTest, ALentHeroCountsOnce) {
  ScriptedServer server;
  const AllianceChatDataManager& board = AllianceFacade::allianceChatDataManager;
  const auto call = [](const char* support) {
    return U10805{.mq = {{.id = 42, .player = other, .msg = "求援" + std::string(support), .ts = {1}}}};
  };
  join();
  const auto hero = make<GoodsItemVo>();
  hero->stored.attr.hpMax = 600;
  bagManager.heroDic[5] = hero;
  server.say(call("{donate,5,3000,1,800}"));
  const int drawn = board.find(42)->version;
  AllianceFacade::lend(42, 5, nullptr);
  server.say(U10837{.ret = 1});
  EXPECT_EQ(*board.support(42), (SupportVo{5, 3000, 2, 1400}));
  EXPECT_NE(board.find(42)->version, drawn);
  Loop::pass(1);
  AllianceFacade::lend(42, 5, nullptr);
  server.say(call("{donate,5,3000,3,2000}"), U10837{.ret = 1});
  EXPECT_EQ(*board.support(42), (SupportVo{5, 3000, 3, 2000})) << "the server has counted him";
}

TEST_F(AllianceTest, HonourIsClampedToWhatItsFieldHolds) {
  EXPECT_EQ(AllianceRule::asHonor(65536), 65535u);
  EXPECT_EQ(AllianceRule::asHonor(-1), 0u);
  EXPECT_EQ(AllianceRule::countHonor(int64_t{7}), 3);
}

TEST_F(AllianceTest, TheCouncilHallSaysWhyNothingIsRaised) {
  const auto row = [](int id, int lev, int relyLev, int openLev) {
    return DiscussBuildConfigs{.baseId = id,
                               .name = id == 100 ? "议事厅" : "国库",
                               .lev = lev,
                               .maxLev = 5,
                               .upAssets = 800,
                               .relyBuild = 100,
                               .relyLev = relyLev,
                               .openLev = openLev};
  };
  leagueBuild.fill({row(100, 2, 9, 0), row(101, 2, 3, 1), row(101, 1, 3, 3), row(101, 5, 2, 1)});
  const auto hall = [&](uint32_t treasury, std::vector<WorkQueue> queues) {
    U10350 told;
    told.buildList = {{.id = 100, .baseId = 100, .lev = 2}, {.id = 101, .baseId = 101, .lev = treasury}};
    told.queueList = std::move(queues);
    tell(told);
  };
  const struct {
    uint32_t post, treasury;
    std::vector<WorkQueue> queues;
    const char* says;
  } cases[] = {{0, 2, {{.idx = 1, .ts = {87000}}}, "升级队列已满"},
               {20, 2, {{.idx = 1, .ts = {87000}}, {.idx = 2, .ts = {10}}}, "升级队列已满"},  // a passed one hides nothing
               {0, 2, {}, "只有副盟主或盟主才能升级"},
               {10, 5, {}, "已经升到最高等级"},
               {10, 2, {}, "您联盟的议事厅等级不够3级"},
               {10, 1, {}, "议事厅3级开启"}};
  for (const auto& is : cases) {
    ServerClock::now = {1000};
    join(is.post);
    hall(is.treasury, is.queues);
    const DiscussBuildVo& treasury = *DiscussFacade::dataManager.getBuildVo(101);
    EXPECT_EQ(treasury.isOpen(), is.treasury != 1);
    DiscussFacade::upLev(treasury, nullptr);
    EXPECT_TRUE(shows(is.says)) << is.says;
    tell(U10802{.player = self});
    Loop::pass(3);  // the toast has gone
  }
  EXPECT_TRUE(DiscussBuildVo{.id = 100}.isReleased()) << "what no row tells of is neutral";
  EXPECT_FALSE(DiscussBuildVo{.id = 100}.isOpen());
}
