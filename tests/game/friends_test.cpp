/*
 * Drives the friends feature from both ends: the ScriptedServer's replies change the friends,
 * requests and logs in FriendFacade's shared data, and the tests compare that data, the texts on
 * screen and the requests sent. Each test starts with two friends who differ just in the last part
 * of their PlayerId, so anything keyed by number or name alone would mix them up. Reading
 * server.heard() also empties it, and some tests call it merely for that.
 */
#include "features/friends/Friends.h"

#include <gmock/gmock.h>

#include "features/friends/FriendSearchPanel.h"
#include "features/hud/MainFacade.h"
#include "game/core/GameEvent.h"
#include "game/core/ServerClock.h"
#include "game/protocol/Friend.h"
#include "game/ui/Menu.h"
#include "game/window/Alert.h"
#include "game/window/names/Social.h"
#include "tests/support/Client.h"
#include "tests/support/Lord.h"
#include "tests/support/ScriptedServer.h"

using testing::ElementsAre;

namespace {
// After a merger two lords may have the same number.
const PlayerId zhao{5, "dev", 1}, otherZhao{5, "dev", 2}, stranger{9, "dev", 1};

struct FriendsTest : Client {
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    FriendFacade::init(), Alert::init();
    // Follows the icon through the two bus messages, so "marked" is what was last published. It is
    // static because the listeners are registered once for the suite.
    App::gameBus.registerMsg(MainIconMsg::ADD_MESSAGE_IMAGE, [](int icon) {
      if (icon == MainIconId::FRIENDS) marked = true;
    });
    App::gameBus.registerMsg(MainIconMsg::REMOVE_MESSAGE_IMAGE, [](int icon) {
      if (icon == MainIconId::FRIENDS) marked = false;
    });
  }
  void SetUp() override {
    Lord().enter();
    server.say(listOf<U11000>({{zhao, "赵云"}, {otherZhao, "赵云"}}));
  }
  void TearDown() override { GameDataManager::disposeGameData(), Client::TearDown(); }

  // The parameter's type is taken from the message, so a braced list can be passed as long as the
  // message type is named.
  template <class Message>
  static Message listOf(decltype(Message::friendList) list) {
    Message message;
    message.friendList = std::move(list);
    return message;
  }
  static std::vector<std::string> logOf(const PlayerId& player) {
    std::vector<std::string> lines;
    for (const FriendChatVo& line : FriendFacade::dataManager.friendChatDic[player]) lines.push_back(line.msg);
    return lines;
  }
  static const std::vector<FriendVo>& requests() { return FriendFacade::dataManager.friendAddData; }

  ScriptedServer server;
  static inline bool marked = false;
};
}  // namespace

TEST_F(FriendsTest, TwoOfOneNumberStayApart) {
  server.say(U11022{.player = otherZhao, .msg = "我是二服的"});
  FriendFacade::say("你好", zhao);
  EXPECT_THAT(logOf(zhao), ElementsAre("你好"));
  EXPECT_THAT(logOf(otherZhao), ElementsAre("我是二服的"));

  // Reading one lord's lines must leave the other's notice, and with it the mark.
  FriendFacade::friendNoticeDataManager.delNotice(zhao);
  EXPECT_TRUE(marked) << "the other's line hasn't been read";
  server.say(U11013{.ret = 1, .msg = "删除好友成功", .player = zhao});
  ASSERT_EQ(FriendFacade::dataManager.friendMyData.size(), 1u);
  EXPECT_TRUE(FriendFacade::dataManager.find(otherZhao));
  FriendFacade::friendNoticeDataManager.delNotice(otherZhao);
  EXPECT_FALSE(marked);
}

TEST_F(FriendsTest, TheIconIsMarkedAsLongAsARowHasSomethingNew) {
  // The line is kept although its sender is no friend yet; it marks the icon once he gets a row.
  server.say(U11022{.player = stranger, .msg = "在吗"});
  EXPECT_FALSE(marked) << "he has no row";
  server.say(listOf<U11001>({{stranger, "生人"}}));
  EXPECT_TRUE(marked) << "now he has";
  EXPECT_TRUE(shows("您成功与生人成为好友"));
  server.say(U11013{.ret = 1, .player = stranger});
  EXPECT_FALSE(marked);

  // Eleven requests for a list that keeps ten: 101 drops out and 102 is now the first.
  for (uint32_t id = 101; id <= 111; ++id) server.say(U11011{.player = {id, "dev", 1}, .name = "客"});
  ASSERT_EQ(requests().size(), 10u);
  EXPECT_EQ(requests().front().player.id, 102u) << "the eleventh pushes out the first";
  server.heard();
  FriendFacade::answer(requests().front().player, true);
  FriendFacade::answer({102, "dev", 1}, true);
  EXPECT_THAT(server.heard(), ElementsAre("P11012[1,102,\"dev\",1]")) << "once";
  // The second answer is held back while the first is waiting. After eleven seconds without a
  // reply he is told so and may answer again.
  FriendFacade::answer({103, "dev", 1}, true), FriendFacade::answer({103, "dev", 1}, false);
  Loop::pass(11);
  EXPECT_TRUE(shows("对方可能没有收到您的答复"));
  App::gameBus.sendMsg(GameEvent::GAME_START);
  EXPECT_EQ(requests().size(), 10u) << "no login tells of them again";
  server.say(listOf<U11001>({{{111, "dev", 1}, "客"}}));
  EXPECT_EQ(requests().size(), 9u) << "he is a friend now";
  while (!requests().empty()) FriendFacade::answer(requests().front().player, false), server.say(U11012{.ret = 1});
  // The refusal that was held back before goes out now, as the time of the first answer has run
  // out.
  EXPECT_THAT(server.heard(), testing::Contains("P11012[0,103,\"dev\",1]"));
  EXPECT_FALSE(marked);
}

TEST_F(FriendsTest, NobodyIsAskedAboutAFriendWhoHasGone) {
  Menu::show("删除好友", {.player = zhao}, {10, 10});
  tap("删除好友");
  Loop::pass(1.5);
  ASSERT_TRUE(shows("确认要删除您的好友赵云 么？"));
  // He is removed while the question is still open, so it must close without a tap.
  server.say(U11013{.ret = 1, .player = zhao});
  Loop::pass(1.5);
  EXPECT_FALSE(shows("确认要删除"));
}

TEST_F(FriendsTest, OnlyThePartnersOwnLeavingIsSaidInHisLog) {
  // A plain window under the panel's name is enough for it to count as open.
  WindowManager::bind<BaseWindow>(WindowName::FRIEND_PANEL);
  WindowManager::openWindow(WindowName::FRIEND_PANEL);
  Loop::pass(0.1);
  ASSERT_TRUE(WindowManager::isOpen(WindowName::FRIEND_PANEL));
  FriendFacade::dataManager.targetFriendVo = *FriendFacade::dataManager.find(zhao);
  server.say(listOf<U11031>({{zhao, 1}, {otherZhao, 1}}));
  server.say(listOf<U11032>({{otherZhao, 0}}));
  EXPECT_TRUE(logOf(zhao).empty());
  // Told twice, but the log gets one line.
  server.say(listOf<U11032>({{zhao, 0}}), listOf<U11032>({{zhao, 0}}));
  EXPECT_THAT(logOf(zhao), ElementsAre("（主公，该好友已下线无法收到您的消息。）"));
}

TEST_F(FriendsTest, ALogKeepsItsLastLinesAndTellsTheirAge) {
  // Ten seconds before a day of 86400 seconds ends, so the ages below cross midnight and have to
  // come from the difference, not the time of day.
  ServerClock::now = {86390};
  for (int i = 1; i <= 16; ++i) FriendFacade::say(std::to_string(i), zhao);
  const auto& log = FriendFacade::dataManager.friendChatDic[zhao];
  // Sixteen lines were said and fifteen are kept, so "1" is gone.
  ASSERT_EQ(log.size(), 15u);
  EXPECT_EQ(log.front().msg, "2");
  // Parts are cut, not rounded: 3599 seconds are 59 minutes. Hours don't turn into days: 90060 =
  // 25 * 3600 + 60.
  const std::pair<uint32_t, const char*> ages[] = {
      {59, "几秒钟"}, {60, "1分钟"}, {3599, "59分钟"}, {3600, "1时0分钟"}, {90060, "25时1分钟"}};
  for (const auto& [age, words] : ages) {
    ServerClock::now = {86390 + age};
    EXPECT_EQ(FriendRule::passTime(log.back()), words);
  }
}

TEST_F(FriendsTest, PlayersAreLookedForOnceInTwoSeconds) {
  const auto panel = make<FriendSearchPanel>();
  auto& recommend = *dynamic_cast<SpriteButton*>(findShown(*panel, "friend/btn_random"));
  server.heard();
  recommend.click({});
  // Even with the reply there, the second click sends nothing: the time decides, not the open
  // request.
  server.say(U11030());
  recommend.click({});
  EXPECT_THAT(server.heard(), ElementsAre("P11030[]"));
  Loop::pass(2.1);
  recommend.click({});
  EXPECT_THAT(server.heard(), ElementsAre("P11030[]"));
}

TEST_F(FriendsTest, ASearchWithoutAnybodyLeavesWhatWasFound) {
  FriendFacade::search.send({.frename = "赵"});
  FriendFacade::search.send({.frename = "赵"});
  EXPECT_THAT(server.heard(), ElementsAre("P11020[\"赵\"]")) << "one at a time";
  U11020 found;
  found.names = {{zhao, "赵云", 20}};
  // The empty result that follows brings the message but must not clear the one player found
  // before.
  server.say(found, U11020());
  EXPECT_TRUE(shows("没有此玩家"));
  EXPECT_EQ(FriendFacade::dataManager.friendSearchData.size(), 1u);
}
