/*
 * Plays the server's side of letters, player cards and raid reports and checks what the client
 * makes of them. A test feeds a message in through the scripted server, lets time run with
 * Loop::pass and then reads the data managers or the texts on the stage. The facades are set up
 * once for the suite, while a lord enters before each test and the game data is disposed of after
 * it, before the client itself is torn down.
 */
#include "features/mail/Mail.h"

#include <gmock/gmock.h>

#include "features/battle/BattleFacade.h"
#include "features/battle/reports/BattleReports.h"
#include "features/mail/MailItems.h"
#include "features/messageCard/MessageCard.h"
#include "game/core/GameManager.h"
#include "game/tables/TypeCodes.h"
#include "game/window/Alert.h"
#include "game/window/names/Social.h"
#include "runtime/text/TextInput.h"
#include "tests/support/Client.h"
#include "tests/support/Lord.h"
#include "tests/support/ScriptedServer.h"

using testing::ElementsAre;

namespace {
struct MailTest : Client {
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    MailFacade::init();
    MessageCardFacade::init();
    Alert::init();
    BattleReports::init();
  }
  void SetUp() override { Lord().enter(); }
  void TearDown() override { GameDataManager::disposeGameData(), Client::TearDown(); }

  // The id doubles as the time stamp, so of two letters the one with the higher id is also the
  // later.
  static MailVo gift(uint32_t id, std::vector<RewardTuple> gain) {
    return {.id = id, .type = MailType::SYSTEM, .ts = {id}, .title = "赏", .gain = std::move(gain)};
  }
  static std::vector<uint32_t> shown() {
    std::vector<uint32_t> ids;
    for (const MailVo& mail : MailFacade::dataManager.mails(MailType::SYSTEM)) ids.push_back(mail.id);
    return ids;
  }
  // A button without its picture is too small for a finger.
  static void click(const char* button) { dynamic_cast<SpriteButton&>(*findShown(screen->stage(), button)).click({}); }
  ScriptedServer server;
};
}  // namespace

TEST_F(MailTest, TheStoreIsAskedForAllSilverOfALetterTogether) {
  Lord{.coin = 0, .coinMax = 1000}.enter();
  const auto claims = [this](std::vector<RewardTuple> gain) {
    const auto list = UITools::createList<MailSystemItem>({.w = 920, .h = 240});
    screen->stage().add(list);
    list->setDataSource(std::vector{gift(7, std::move(gain))});
    Loop::pass(0.1);
    // What was heard before is taken out here, so the count returned below is of what the click
    // itself sent.
    server.heard();
    click("mail/btn_get");
    list->removeFromParent();
    return server.heard().size();
  };
  // Either 600 alone would fit under the limit of 1000, but together they make 1200, so a question
  // appears and nothing is sent yet.
  EXPECT_EQ(claims({{GoodsType::COIN, 600}, {GoodsType::COIN, 600}}), 0u) << "first he is asked";
  Loop::pass(0.5);
  EXPECT_TRUE(shows("领取后白银将超出仓库上限"));
  WindowManager::disposeAllWindow();
  // Gold doesn't count against the limit for silver: 600 of 1000 fits, and the request goes out at
  // once.
  EXPECT_EQ(claims({{GoodsType::COIN, 600}, {GoodsType::GOLD, 600}}), 1u);
}

TEST_F(MailTest, ALetterIsReplacedByItsEmptiedSelfAndGoesWhenTheServerSaysSo) {
  server.say(U10900{.mailList = {gift(1, {{GoodsType::GOLD, 5}}), gift(2, {})}});
  U10901 emptied;
  // This letter bears an id the client already holds, so the list must stay at two entries, with
  // the new content in place of the old.
  emptied.mailList = {gift(1, {})};
  server.say(emptied);
  EXPECT_THAT(shown(), ElementsAre(2, 1));
  EXPECT_TRUE(MailFacade::dataManager.mails(MailType::SYSTEM).back().gain.empty());
  MailFacade::remove.send({.id = 1});
  server.say(U10911{.ret = 0, .id = 1});
  EXPECT_THAT(shown(), ElementsAre(2, 1)) << "refused";
  MailFacade::remove.send({.id = 1});
  server.say(U10911{.ret = 1, .id = 1});
  EXPECT_THAT(shown(), ElementsAre(2));
  MailFacade::remove.send({.id = 2});
  // The answer comes eleven seconds after the request and must still take the letter out.
  Loop::pass(11);
  server.say(U10911{.ret = 1, .id = 2});
  EXPECT_THAT(shown(), ElementsAre()) << "too late, but deleted";
}

TEST_F(MailTest, WhatArrivesDoesntPushAwayWhatIsRead) {
  const auto letter = [](uint32_t id) {
    return MailVo{.id = id, .type = MailType::PLAYER, .ts = {id}, .cont = "<b>第 " + std::to_string(id) + " 封"};
  };
  server.say(U10900{.mailList = {letter(1), letter(2), letter(3), letter(4), letter(5), letter(6)}});
  WindowManager::openWindow(WindowName::MAIL_VIEW, MailTabIndex::PLAYER_MESSAGE);
  Loop::pass(1);
  drag({400, 550}, {400, 350});
  Loop::pass(0.5);
  // The finger has been still for half a second before it lifts, so the list doesn't run on with
  // the speed of the drag.
  finger(Touch::Ended, {400, 350});
  Loop::pass(1);
  // Gives 0 when the letter isn't on the stage, which is why the test insists on a place above 0
  // first: two missing letters would otherwise compare as equal.
  const auto place = [] {
    const DisplayObject* read = findShown(screen->stage(), "<b>第 4 封");
    return read ? read->toStage(Point{}).y : 0;
  };
  const float before = place();
  ASSERT_GT(before, 0);
  U10901 news;
  news.mailList = {letter(7), letter(8)};
  server.say(news);
  Loop::pass(1);
  EXPECT_NEAR(place(), before, 1);
}

TEST_F(MailTest, OnlyTheCardThatWasAskedForIsShown) {
  const PlayerId first{3, "dev", 1}, second{3, "dev", 2};
  // The two players differ in their last field alone, and the second request replaces the first
  // before either is answered.
  MessageCardFacade::show(first, "");
  MessageCardFacade::show(second, "");
  server.say(U10020{.player = first, .name = "甲"});
  EXPECT_FALSE(MessageCardFacade::dataManager.targetVo);
  U10020 card{.player = second, .name = "乙"};
  // 10 wins of 20 attacks make 50%, and 10 of 40 defences make 25%.
  card.atkCnt = 20, card.atkWinCnt = 10, card.defCnt = 40, card.defWinCnt = 10;
  server.say(card);
  ASSERT_TRUE(MessageCardFacade::dataManager.targetVo);
  EXPECT_EQ(MessageCardFacade::dataManager.targetVo->name, "乙");
  ASSERT_TRUE(turnUntil([] { return WindowManager::isOpen(WindowName::PLAYER_CARD_PANEL); }));
  for (const char* rate : {"进攻胜率：50%", "防守胜率：25%"}) EXPECT_TRUE(shows(rate)) << rate;
}

TEST_F(MailTest, ALetterIsKeptUntilItHasArrived) {
  WindowManager::openWindow(WindowName::MAILSEND_VIEW, SendMailVo{{3, "dev", 1}});
  Loop::pass(1);
  auto* text = dynamic_cast<TextInput*>(screen->stage().hit({490, 315}));
  ASSERT_TRUE(text);
  text->setText("守城要紧");
  // Here 2 means that no answer comes and eleven seconds pass, 0 is a refusal and 1 a success.
  // Success has to be last, since it closes the window that the other rounds still need.
  for (const uint32_t answer : {2, 0, 1}) {
    click("mailSend/btn_send");
    ASSERT_EQ(text->text(), "守城要紧");
    answer == 2 ? Loop::pass(11) : server.say(U10910{.ret = answer});
    EXPECT_EQ(WindowManager::isOpen(WindowName::MAILSEND_VIEW), answer != 1);
  }
}

TEST_F(MailTest, TheNoticeOfRaidsWaitsForTheEndOfAFightAndTellsOfAllThatCameWhileItStands) {
  U10546 reports{.type = 2, .newCnt = 1};
  // The list is kept between calls, so the second message carries both raids, the newest in front
  // with time stamp 2.
  const auto raided = [&](const char* name) {
    U10546List raid{.ts = {static_cast<uint32_t>(reports.list.size()) + 1}};
    raid.attacker.push_back({.name = name});
    raid.defender.push_back({.player = GameManager::self()});
    reports.list.insert(reports.list.begin(), raid);
    server.say(reports);
    Loop::pass(0.5);
  };
  BattleFacade::dataManager.isBattle = true;
  raided("张飞");
  EXPECT_FALSE(shows("张飞"));
  BattleFacade::dataManager.isBattle = false;
  Loop::pass(1);
  EXPECT_TRUE(shows("张飞"));
  raided("吕布");
  EXPECT_TRUE(shows("张飞") && shows("吕布"));
}
