/*
 * Checks who may take a place in the army, wear equipment, be smelted or be made from souls. The
 * tests look up cards in the lord's packages, send requests with their ids and compare the replies
 * and the packages afterwards. What they share is the rule that a card in service is not free for
 * other uses, and that one hero does not serve twice, even as two cards.
 */
#include <gmock/gmock.h>

#include "game/protocol/Army.h"
#include "game/protocol/Bag.h"
#include "game/protocol/Growth.h"
#include "game/tables/Growth.h"
#include "game/tables/TypeCodes.h"
#include "tests/standin/TestClient.h"

namespace {
struct StandinHeroes : NewLord {
  // Packages are counted from 1 in the protocol, hence the step down to the index. Each call asks
  // again and returns a copy.
  std::vector<U10100Items> items(size_t package) { return client.ask<U10100>(P10100()).packages.at(package - 1).items; }
  // Of several cards with the same base the first is returned, and 0 if there is none.
  uint32_t own(uint32_t baseId, size_t package = 1) {
    for (const U10100Items& item : items(package)) {
      if (item.baseId == baseId) return item.id;
    }
    return 0;
  }
};
}  // namespace

TEST_F(StandinHeroes, PlacesTakeWhoIsFree) {
  server("item 10001 2");
  const std::vector<U10100Items> cards = items(1);
  // The two cards given together have ids that follow one another, so the twin's is one higher.
  const uint32_t lordCard = cards[0].id, serving = cards[1].id, first = own(10001), twin = first + 1;
  const struct {
    uint32_t idx, card, done;
  } cases[] = {{1, first, 0},    {4, first, 0}, {2, 999, 0},  {3, serving, 0},
               {2, lordCard, 0}, {2, first, 1}, {3, twin, 0}, {2, twin, 1}};
  for (const auto& [idx, card, done] : cases)
    EXPECT_EQ(client.ask<U11502>(P11502{.idx = idx, .cardId = card}).ret, done) << idx << " " << card;
  EXPECT_EQ(client.ask<U11500>(P11500()).army.at(1).cardId, twin);
  EXPECT_EQ(client.ask<U12301>(P12301{.idx = 1, .cardId = serving}).ret, 0u) << "at level 1";
  server("level 60");
  EXPECT_EQ(client.ask<U12301>(P12301{.idx = 1, .cardId = first}).ret, 0u) << "his twin fights";
  // This hero was refused place 3 above because he held place 2; the new cards have pushed him
  // out, so he is free to help now.
  EXPECT_EQ(client.ask<U12301>(P12301{.idx = 1, .cardId = serving}).ret, 1u);
  EXPECT_EQ(client.hears<U12300>().formation.at(0).cardId, serving);
}

TEST_F(StandinHeroes, EquipmentChangesItsOwner) {
  const U11500Equip worn = client.ask<U11500>(P11500()).army.at(0).equip.at(0);
  client.heard.clear();
  EXPECT_EQ(client.ask<U11503>(P11503{.idx = 2, .type = worn.type, .eqmId = worn.id}).ret, 1u);
  const std::vector<U11500Army> army = client.hears<U11500>().army;
  // The place counts from 0 here, while the requests count from 1.
  const auto wears = [&](size_t place) {
    return std::ranges::find(army[place].equip, worn.id, &U11500Equip::id) != army[place].equip.end();
  };
  EXPECT_FALSE(wears(0));
  EXPECT_TRUE(wears(1));
  // The item is the same as before; only the type named with it does not fit.
  EXPECT_EQ(client.ask<U11503>(P11503{.idx = 2, .type = ItemType::ARMOR, .eqmId = worn.id}).ret, 0u);
}

TEST_F(StandinHeroes, WhoServesIsNeitherSmeltedNorReborn) {
  const std::vector<U10100Items> cards = items(1);
  const U10100Items free = cards.back(), serving = cards[1];
  // The free card is acceptable by itself; the one in service spoils the whole request.
  EXPECT_EQ(client.ask<U10115>(P10115{.CardList = {{free.id}, {serving.id}}}).ret, 0u);
  EXPECT_EQ(items(1).size(), cards.size()) << "all or none";
  // One card named twice is smelted once: the package shrinks by one and the coin of one card is
  // paid.
  EXPECT_EQ(client.ask<U10115>(P10115{.CardList = {{free.id}, {free.id}}}).ret, 1u);
  EXPECT_EQ(items(1).size(), cards.size() - 1);
  EXPECT_EQ(client.ask<U10000>(P10000()).coin, lord.coin + cardSale.row(static_cast<int>(free.quality), 1).coin) << "paid once";
  EXPECT_EQ(client.ask<U10141>(P10141{.cardId = serving.id}).ret, 0u);
}

TEST_F(StandinHeroes, SoulsMakeAHero) {
  std::map<bool, int> made;
  // The souls are a copy taken before the loop, so the heroes made on the way do not disturb it.
  for (const U10100Items& soul : items(2)) {
    const CardCombineRow& recipe = cardCombine.row(static_cast<int>(soul.baseId));
    const bool enough = static_cast<int>(soul.num) >= recipe.num;
    EXPECT_EQ(client.ask<U10111>(P10111{.index = static_cast<uint32_t>(recipe.index)}).ret, enough);
    ++made[enough];
  }
  // The product is zero if either kind was missing, in which case the loop would have proved only
  // half of the rule.
  EXPECT_GT(made[true] * made[false], 0) << "a new lord has souls of both kinds";
}
