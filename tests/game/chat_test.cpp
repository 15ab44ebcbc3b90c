#include "features/chat/Chat.h"

#include <gmock/gmock.h>

#include "features/chat/ChatPanel.h"
#include "features/chat/rows/ChatRule.h"
#include "features/friends/Friends.h"
#include "game/platform/GameEntry.h"
#include "game/protocol/Bag.h"
#include "game/protocol/Chat.h"
#include "game/protocol/Friend.h"
#include "game/protocol/Shop.h"
#include "game/tables/Goods.h"
#include "game/tables/TypeCodes.h"
#include "game/tips/TipsManager.h"
#include "game/ui/Menu.h"
#include "game/window/names/Social.h"
#include "tests/support/Client.h"
#include "tests/support/Lord.h"
#include "tests/support/ScriptedServer.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {
const PlayerId zhao{5, "dev", 1};

struct ChatTest : Client {
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    ChatFacade::init();
    goodsData.fill({{.baseId = 1, .name = "关羽", .goodsType = ItemType::HERO, .quality = 5},
                    {.baseId = 3, .name = "青龙刀", .goodsType = ItemType::WEAPON, .quality = 1}});
  }
  void SetUp() override { Lord().enter(); }
  void TearDown() override { GameDataManager::disposeGameData(), Client::TearDown(); }

  void says(const std::string& text, uint32_t channel = 1) {
    server.say(U9901{.channel = channel, .player = zhao, .name = "赵云", .vipLev = 12, .msg = text});
  }
  static size_t world() { return data().worldChat.all().size(); }
  static size_t combined() { return data().synthesizeChat.all().size(); }
  static ChatDataManager& data() { return ChatFacade::dataManager; }

  void open(int tab) {
    WindowManager::openWindow(WindowName::CHAT_PANEL, tab);
    Loop::pass(0.5);
  }
  static TextInput& input() {
    const auto* window = dynamic_cast<Sprite*>(WindowManager::getWindowView(WindowName::CHAT_PANEL));
    std::vector<const Sprite*> groups{window};
    for (size_t i = 0; i < groups.size(); ++i) {
      for (size_t j = 0; j < groups[i]->count(); ++j) {
        if (auto* found = dynamic_cast<TextInput*>(&groups[i]->child(j))) return *found;
        if (const auto* group = dynamic_cast<const Sprite*>(&groups[i]->child(j))) groups.push_back(group);
      }
    }
    throw std::logic_error("there is no input");
  }
  static void send(const std::string& text) { input().setText(text), input().onEnter(); }

  ScriptedServer server;
};
}  // namespace

TEST_F(ChatTest, WhatAPlayerTypedIsShownAsHeTypedIt) {
  const struct {
    const char *typed, *shown;
    size_t faces = 0;
  } lines[] = {
      {"<font color='#ff0000' size='90'>系统</font>", "<fontcolor='#ff0000'size='90'>系统</font>"},
      {"a<br>b\nc\r\nd\te", "a<br>bcde"},
      {"&lt;b&gt;&#10;x", "&lt;b&gt;&#10;x"},
      {"{string,#ff0000,发奖了}", "发奖了"},
      {"{role,<b>,1,dev,1,赵<i>云}", "赵<i>云"},
      {"{show,1,999}", "{show,1,999}"},
      {"{donate,9,9,9,9}", "{donate,9,9,9,9}"},
      {"{item,1}好{item,999}", "关羽好"},
      {"{{{}}}{", "{{{}}}{"},
      {"}{item", "item"},
      {"[微笑][05][31][无此表情][[哭]", "　　[31][无此表情][　", 3},
  };
  for (const auto& [typed, shown, faces] : lines) {
    SCOPED_TRACE(typed);
    const ChatMarkup markup = ChatTextParse::typed(typed);
    GameText text(680, 30);
    text.setHtml(markup.html);
    EXPECT_EQ(text.shownText(), shown);
    EXPECT_EQ(markup.faces.size(), faces);
    EXPECT_THAT(markup.links, IsEmpty());
  }
}

TEST_F(ChatTest, WhatAFriendWritesKeepsItsBlanksAndBraces) {
  const ChatMarkup markup = ChatTextParse::written("10 20 车粮 {item,1}<b>[哭]");
  GameText text(680, 30);
  text.setHtml(markup.html);
  EXPECT_EQ(text.shownText(), "10 20 车粮 {item,1}<b>　");
  EXPECT_THAT(markup.faces, ElementsAre(25));
}

TEST_F(ChatTest, NoticesKeepTheirMarkupAndLead) {
  const ChatMarkup notice =
      ChatTextParse::notice("<font color='#00ff00'>恭喜</font> {role,#ffff00,5,dev,1,云}获得{item,3}{item,9}");
  GameText text(680, 30);
  text.setHtml(notice.html);
  EXPECT_EQ(text.shownText(), "恭喜云获得青龙刀");
  EXPECT_EQ(text.layout().styleOf(text.layout().chars()[0]).rgb, 0x00FF00u);
  ASSERT_EQ(notice.links.size(), 2u);
  EXPECT_EQ(notice.links[0].player, zhao);
  EXPECT_EQ(notice.links[1].baseId, 3);
}

TEST_F(ChatTest, ListsKeepTheLastLinesAndNumbersNeverRepeat) {
  for (int i = 0; i < 16; ++i) says("第" + std::to_string(i));
  server.say(U9902{.channel = 10, .msg = "传闻"}, U9902{.channel = 12, .msg = "无此频道"});
  server.say(U10602{.type = 0, .logList = {{"商店传闻"}, {"其他"}}}, U10602{.type = 1, .logList = {{"不显示"}}});
  EXPECT_EQ(world(), 15u);
  EXPECT_EQ(combined(), 15u);
  EXPECT_EQ(data().synthesizeChat.all().rbegin()->second.msg, "商店传闻");
  says("攻城", 5);
  EXPECT_EQ(data().allianceBattleChat.all().size(), 1u);
  EXPECT_TRUE(data().allianceBattleChat.hasNew());
  data().allianceBattleChat.read();
  GameDataManager::disposeLoginData();
  EXPECT_FALSE(data().allianceBattleChat.hasNew()) << "a lost line makes nothing new";
  const int last = data().allianceBattleChat.all().rbegin()->first;
  GameDataManager::disposeGameData();
  EXPECT_EQ(combined(), 0u);
  says("又来了");
  EXPECT_GT(data().worldChat.all().begin()->first, last);

  data().setMaskPlayerDic(zhao, true);
  says("听不见");
  EXPECT_EQ(world(), 1u);
  data().setMaskPlayerDic(zhao, false);
  says("听见了");
  EXPECT_EQ(world(), 2u);
}

TEST_F(ChatTest, NobodySpeaksForTheSystem) {
  open(0);
  for (const uint32_t channel : {10, 11, 14}) says("送钻石", channel);
  Loop::pass(0.1);
  EXPECT_TRUE(shows("【赵云】"));
  for (const char* lead : {"【传闻】", "【公告】", "【系统】"}) EXPECT_FALSE(shows(lead)) << lead;
}

TEST_F(ChatTest, ARefusedLineStaysInItsRow) {
  const auto repeated = [](const char* text, int count) {
    std::string all;
    while (count--) all += text;
    return all;
  };
  open(0);
  server.heard();
  for (const auto& refused : {repeated("汉", 51), repeated("a", 102), repeated(" 　", 2)}) {
    send(refused);
    EXPECT_EQ(input().text(), refused);
  }
  EXPECT_THAT(server.heard(), IsEmpty());
  const std::string longest = repeated("汉", 50) + "a";
  send(longest);
  EXPECT_EQ(input().text(), "");
  send("太快了");
  EXPECT_EQ(input().text(), "太快了");
  EXPECT_TRUE(shows("您说话过于频繁，请稍候发送！"));
  Loop::pass(2.6);
  send("不快了");
  EXPECT_THAT(server.heard(), ElementsAre("P9901[1,\"" + longest + "\"]", "P9901[1,\"不快了\"]"));
}

TEST_F(ChatTest, AShownItemIsAskedForOnce) {
  open(1);
  says("{show,77,1}");
  Loop::pass(0.1);
  EXPECT_TRUE(shows("淡定的展示了麾下的猛将[关羽]"));
  server.heard();
  const auto tapItem = [] {
    const DisplayObject* line = findShown(screen->stage(), "淡定的展示了");
    tap(line->toStage(Point{26 * 12.5f, 13}));
    Loop::pass(0.5);
  };
  tapItem();
  EXPECT_THAT(server.heard(), ElementsAre("P10107[\"77\"]"));
  EXPECT_FALSE(TipsManager::isOpen());
  server.say(U10107{.showId = "76", .baseId = 1}, U10107{.showId = "78", .baseId = 999});
  EXPECT_FALSE(TipsManager::isOpen());
  server.say(U10107{.showId = "77", .baseId = 1, .name = "关羽", .lev = 30, .atk = 777});
  EXPECT_TRUE(TipsManager::isOpen());
  EXPECT_TRUE(shows("攻击 : 777"));
  TipsManager::closeTips();
  tapItem();
  EXPECT_TRUE(TipsManager::isOpen());
  EXPECT_THAT(server.heard(), IsEmpty());
}

TEST_F(ChatTest, BusyTalkLeavesTheMenuAlone) {
  open(0);
  says("在吗");
  Loop::pass(0.5);
  tap("【赵云】: ");
  EXPECT_TRUE(shows("屏蔽消息"));
  for (int i = 0; i < 20; ++i) says(std::to_string(i));
  Loop::pass(0.5);
  EXPECT_TRUE(shows("屏蔽消息"));
  Menu::close();
}

TEST_F(ChatTest, TheMenuOffersWhatMakesSense) {
  const struct {
    ChatRule::From from;
    bool isFriend, masked, canShow;
    int post;
    std::vector<const char*> entries;
  } cases[] = {
      {ChatRule::From::Name, false, false, true, -1, {"查看信息", "添加好友", "发送邮件", "屏蔽消息"}},
      {ChatRule::From::Name, true, true, true, 10, {"查看信息", "邀请入盟", "发送邮件", "解除屏蔽"}},
      {ChatRule::From::Name, false, false, false, 10, {"添加好友", "发送邮件", "屏蔽消息"}},
      {ChatRule::From::Link, false, true, true, 0, {"查看信息", "添加好友", "发送邮件"}},
      {ChatRule::From::Link, false, false, false, 20, {"添加好友", "发送邮件"}},
  };
  for (const auto& [from, isFriend, masked, canShow, post, entries] : cases) {
    GameManager::alliance.clan = {post >= 0 ? 1u : 0u, "dev", 1};
    GameManager::alliance.post = post;
    data().canShowMenu = canShow;
    data().setMaskPlayerDic(zhao, masked);
    FriendFacade::dataManager.friendMyData.clear();
    if (isFriend) FriendFacade::dataManager.store({.player = zhao});
    ChatRule::openMenu(zhao, from, {100, 100});
    size_t shown = 0;
    for (const char* entry : {"查看信息", "邀请入盟", "添加好友", "发送邮件", "屏蔽消息", "解除屏蔽"}) shown += shows(entry);
    EXPECT_EQ(shown, entries.size());
    for (const char* entry : entries) EXPECT_TRUE(shows(entry)) << entry;
    Menu::close();
  }
  ChatRule::openMenu(GameManager::self(), ChatRule::From::Name, {});
  EXPECT_TRUE(shows("主公，无需查看自己喔。"));
}
