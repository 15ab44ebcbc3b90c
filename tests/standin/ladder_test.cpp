/*
 * Tests the ladder's own line-up and its sweeps. The line-up is saved as a whole and read back to
 * see who stands where, also after a hero has left the lord. The second test compares the ladder's
 * record before and after a sweep of gates already climbed.
 */
#include "game/protocol/Bag.h"
#include "game/protocol/GateLadder.h"
#include "tests/standin/TestClient.h"

// An exchange keeps everybody in one place, and in place of one who is given away comes the next from home.
TEST_F(NewLord, TheLaddersLineUpKeepsItsNumber) {
  constexpr uint32_t stranger = 10008;
  order("item 10008");
  client.ask<U12204>(P12204());
  const std::vector<U12202Army> army = client.hears<U12202>().army;
  ASSERT_GE(army.size(), 2u);
  const auto cards = [this] {
    std::vector<uint32_t> cards;
    for (const U12202Army& hero : client.ask<U12202>(P12202()).army) cards.push_back(hero.cardId);
    return cards;
  };
  // Names all places as they were at the start and changes only the cards of the first two, so
  // each call is independent of the one before.
  const auto save = [&](uint32_t first, uint32_t second) {
    P12205 ask;
    for (const U12202Army& hero : army) ask.ArmyList.push_back({hero.idx, hero.cardId, static_cast<uint32_t>(hero.atkPos)});
    ask.ArmyList[0].cardId = first, ask.ArmyList[1].cardId = second;
    return client.ask<U12205>(ask).ret;
  };
  std::vector<uint32_t> wanted = cards();
  EXPECT_TRUE(save(army[1].cardId, army[0].cardId));
  std::swap(wanted[0], wanted[1]);
  EXPECT_EQ(cards(), wanted);

  const auto heroes = client.ask<U10100>(P10100()).packages.at(0).items;
  const auto card = std::ranges::find(heroes, stranger, &U10100Items::baseId);
  ASSERT_NE(card, heroes.end());
  // One card in two places is refused, and the line-up stays as it was.
  EXPECT_FALSE(save(card->id, card->id));
  EXPECT_TRUE(save(army[0].cardId, card->id));
  // The stranger holds the second place when he is taken away. The hero whom he had replaced is at
  // home and comes back into it, so the number stays the same.
  order("item 10008 -1");
  EXPECT_EQ(cards().size(), army.size());
  EXPECT_EQ(cards()[1], army[1].cardId);
}

TEST_F(NewLord, ASweepSetsNoRecord) {
  order("climb gates 3 0");
  const U12200 record = client.ask<U12200>(P12200());
  for (uint32_t gate = 1; gate <= 3; ++gate) EXPECT_EQ(client.ask<U12207>(P12207{.type = 2, .id = gate}).ret, 1u);
  const U12200 swept = client.ask<U12200>(P12200());
  EXPECT_EQ(std::tuple(swept.maxLevel, swept.minRound, swept.minTroops), std::tuple(3u, record.minRound, record.minTroops));
  // The sweep repeats the rounds and troops of the record instead of fighting for new ones.
  EXPECT_EQ(std::tuple(swept.lastLevel, swept.nowRound, swept.nowUseTroops), std::tuple(3u, record.minRound, record.minTroops));
}
