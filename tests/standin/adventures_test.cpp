/*
 * Plays the side adventures: hidden stages found by exploring, tales that use up hero cards,
 * dungeons that change, and beauties raised by gifts. Console lines first bring the lord to the
 * edge of a rule, such as one attempt left or one level missing, and the requests then step over
 * it. Stages and dungeons are opened by their own request, then fought with fight, which clears
 * what was heard, so the state read afterwards comes from the battle.
 */
#include "game/protocol/Bag.h"
#include "game/protocol/BattleEnd.h"
#include "game/protocol/BattleStart.h"
#include "game/protocol/SideAdventures.h"
#include "tests/standin/TestClient.h"

struct StandinAdventures : NewLord {
  // Asks for the bag anew each time, so cards used up in between are gone from the result. No
  // match gives an empty list.
  std::vector<P12702CardList> cardsOf(uint32_t baseId) {
    std::vector<P12702CardList> cards;
    for (const U10100Items& hero : client.ask<U10100>(P10100()).packages.at(0).items)
      if (hero.baseId == baseId) cards.push_back({hero.id});
    return cards;
  }
};

TEST_F(StandinAdventures, AHiddenStageIsThereUntilItIsWonOrItsTimeIsUp) {
  order("explorations 2");
  server("explore 2 2");
  EXPECT_EQ(client.ask<U10505>(P10505{.levelId = 9001}).msg, "此关卡已经消失");
  EXPECT_EQ(client.ask<U11605>(P11605()).idx, 2u);
  const U11600 found = client.hears<U11600>();
  EXPECT_EQ(found.cnt, 1u);
  ASSERT_EQ(found.list.size(), 1u);

  EXPECT_EQ(client.ask<U10505>(P10505{.levelId = 9001}).ret, 1u);
  const bool won = fight().ret;
  // The battle may go either way: a won stage vanishes, a lost one stays.
  EXPECT_EQ(client.hears<U11600>().list.empty(), won);
  // The second exploration of the day; the third is refused.
  client.ask<U11605>(P11605());
  EXPECT_EQ(client.ask<U11605>(P11605()).msg, "今日探险次数已用完");
  // 7300 seconds are two hours and 100 seconds. The stage is gone by now, whether it was won or
  // has run out.
  server("pass 7300");
  EXPECT_EQ(client.ask<U10505>(P10505{.levelId = 9001}).msg, "此关卡已经消失");
  EXPECT_TRUE(client.ask<U11600>(P11600()).list.empty());
}

TEST_F(StandinAdventures, MoreExplorationsCostMoreEachTime) {
  order("vip 1");
  const uint32_t gold = client.ask<U10000>(P10000()).gold;
  EXPECT_EQ(client.ask<U11606>(P11606()).ret, 1u);
  EXPECT_EQ(client.hears<U11600>().dayBuyNum, 1u);
  EXPECT_EQ(client.ask<U11606>(P11606()).ret, 1u);
  EXPECT_EQ(client.ask<U11606>(P11606()).ret, 0u) << "twice a day with VIP 1";
  // 60 is the price of both purchases together; the refused third costs nothing.
  EXPECT_EQ(client.ask<U10000>(P10000()).gold, gold - 60);
}

TEST_F(StandinAdventures, ATaleTakesExactlyItsHeroesAndTheThirtiethOpensAChapter) {
  constexpr uint32_t peiYuanShao = 10062, zhouCang = 10049;  // of the first tale
  order("tales 0");
  EXPECT_EQ(client.hears<U12700>().level.size(), 1u);
  order("item 10062 2");
  server("item 10049 2");
  auto first = cardsOf(peiYuanShao), second = cardsOf(zhouCang);
  ASSERT_GE(first.size(), 2u);
  ASSERT_GE(second.size(), 2u);
  const auto activate = [&](uint32_t id, std::vector<P12702CardList> cards) {
    return client.ask<U12702>(P12702{.id = id, .CardList = std::move(cards)});
  };
  // One hero too few, then the same card twice, then two cards of the same hero: none of them
  // makes up the pair.
  EXPECT_EQ(activate(1, {first.back()}).ret, 0u);
  EXPECT_EQ(activate(1, {first.back(), first.back()}).ret, 0u);
  EXPECT_EQ(activate(1, {first.back(), first.front()}).ret, 0u);
  EXPECT_EQ(activate(1, {first.back(), {999}}).msg, "您没有这个武将");
  // Refused for its chapter although no cards are given, so that is checked before the cards.
  EXPECT_EQ(activate(31, {}).msg, "该篇章尚未开启");
  const U12702 done = activate(1, {first.back(), second.back()});
  ASSERT_EQ(done.ret, 1u);
  EXPECT_EQ(done.active.at(0).list.size(), 1u);
  // Exactly one card is gone, so the refused attempts took none.
  EXPECT_EQ(cardsOf(peiYuanShao).size(), first.size() - 1);
  // These cards are still owned, so the only reason left to refuse is that the tale is done.
  EXPECT_EQ(activate(1, {first.front(), second.front()}).msg, "该奇谭成就已激活");

  order("tales 30");
  EXPECT_EQ(client.hears<U12700>().level.size(), 2u);
}

TEST_F(StandinAdventures, ADungeonIsFoughtAsItStands) {
  order("challenges 1");
  const U12700Level chapter = client.hears<U12700>().level.at(0);
  EXPECT_EQ(client.ask<U12701>(P12701{.type = 1, .levelId = 99}).msg, "该副本已经刷新");
  EXPECT_EQ(client.ask<U12701>(P12701{.type = 2, .levelId = 7}).ret, 0u);
  EXPECT_EQ(client.ask<U12701>(P12701{.type = 1, .levelId = chapter.levelId}).ret, 1u);
  // The result does not matter: the attempt is used up, won or lost.
  fight();
  const U12700 after = client.hears<U12700>();
  EXPECT_EQ(after.dayCnt, 0u);
  // Uses the level that stands now; an old id would be refused as refreshed, not for the count.
  EXPECT_EQ(client.ask<U12701>(P12701{.type = 1, .levelId = after.level.at(0).levelId}).msg, "今日挑战次数已用完");
  EXPECT_EQ(client.ask<U12704>(P12704()).dayCnt, 10u);
  const uint32_t before = after.level.at(0).levelId;
  EXPECT_NE(client.ask<U12703>(P12703{.type = 1}).level.at(0).levelId, before);
}

TEST_F(StandinAdventures, ABeautyIsWonOverLevelByLevel) {
  EXPECT_EQ(client.ask<U12920>(P12920{.id = 1, .type = 1}).msg, "您还未征服该美女");
  EXPECT_EQ(client.ask<U12910>(P12910{.id = 2}).msg, "还未满足解锁条件");
  order("beauty 1 29");
  EXPECT_EQ(client.ask<U12910>(P12910{.id = 1}).msg, "您已征服过该美女");
  const uint32_t troops = client.ask<U12900>(P12900()).hp;
  EXPECT_GT(troops, 0u);
  server("vip 5");
  server("give 1 90000");
  // Read after the console lines, so that what they give does not count in the comparison.
  const uint32_t gold = client.ask<U10000>(P10000()).gold;
  for (uint32_t gift = 1; gift <= 3; ++gift) {
    EXPECT_EQ(client.ask<U12920>(P12920{.id = 1, .type = 2}).ret, 1u);
    EXPECT_EQ(client.hears<U12900>().freeFavorCnt, gift);
  }
  EXPECT_EQ(client.ask<U10000>(P10000()).gold, gold) << "three are free";
  U12920 reply;
  // Gives until the first refusal, which stays in reply. The 60 only keeps the loop from running
  // on if none comes.
  for (int gift = 0; gift < 60 && (reply = client.ask<U12920>(P12920{.id = 1, .type = 2})).ret;) ++gift;
  EXPECT_EQ(reply.msg, "当前美女已满级");
  EXPECT_LT(client.ask<U10000>(P10000()).gold, gold);
  const U12900 state = client.ask<U12900>(P12900());
  // Level 29 was set, so a single level was missing to the full 30.
  EXPECT_EQ(state.list.at(0).lev, 30u);
  EXPECT_GT(state.hp, troops);
}
