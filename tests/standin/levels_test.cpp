/*
 * Tests how heroes gain levels by devouring other cards, and stars by using up copies of
 * themselves and souls. Orders hand out the cards, silver and buildings; the helpers then find the
 * ids that the requests need. The refusals come first, so that the cards are still there when a
 * request finally succeeds.
 */
#include <gmock/gmock.h>

#include "game/protocol/Bag.h"
#include "game/protocol/Growth.h"
#include "tests/standin/TestClient.h"

namespace {
struct StandinLevels : NewLord {
  const std::vector<U10100Items>& heroes() { return client.ask<U10100>(P10100()).packages.at(0).items; }
  // The card must be in the package, as the result of the search is read at once; the same holds
  // for own.
  U10100Items hero(uint32_t id) { return *std::ranges::find(heroes(), id, &U10100Items::id); }
  uint32_t own(uint32_t baseId) { return std::ranges::find(heroes(), baseId, &U10100Items::baseId)->id; }
};
}  // namespace

TEST_F(StandinLevels, HeroesDevourWhoIsFree) {
  server("buildings 10");
  server("item 15703 2");
  server("give 2 3000");
  const uint32_t serving = heroes()[1].id, food = own(15703), itself = own(15703) + 1;
  const struct {
    uint32_t hero;
    std::vector<P10110UseCard> eaten;
    uint32_t done;
  } cases[] = {{999, {{food}}, 0},       {serving, {}, 0},      {serving, {{serving}}, 0},
               {itself, {{serving}}, 0}, {serving, {{999}}, 0}, {serving, {{food}, {food}}, 1},
               {serving, {{food}}, 0}};
  for (const auto& [id, eaten, done] : cases)
    EXPECT_EQ(client.ask<U10110>(P10110{.id = id, .UseCard = eaten}).ret, done) << id << " " << eaten.size();
  EXPECT_GT(hero(serving).lev, 1u);
  EXPECT_LE(hero(serving).lev, 10u) << "the mansion's level";
  // With the mansion lowered to 1, the hero already stands above what it allows, so even good food
  // is refused.
  server("buildings 1");
  EXPECT_EQ(client.ask<U10110>(P10110{.id = serving, .UseCard = {{itself}}}).ret, 0u);
}

TEST_F(StandinLevels, AStarTakesCopiesAndSouls) {
  server("buildings 60");
  // Four copies are needed for one star: one rises and three are used up. The hero in service is
  // left out should he be a copy too.
  server("item 10013 4");
  server("item 15703 8");
  server("give 2 100000");
  const uint32_t id = own(10013), serving = heroes()[1].id;
  P10140 ask{.cardId = id};
  std::vector<P10110UseCard> food;
  for (const U10100Items& card : heroes()) {
    if (card.baseId == 15703) food.push_back({card.id});
    const bool copy = card.baseId == 10013 && card.id != id && card.id != serving;
    if (copy && ask.UseGem.size() < 3) ask.UseGem.push_back({card.id});
  }
  const auto rises = [&] { return client.ask<U10140>(ask).ret; };
  EXPECT_EQ(rises(), 0u) << "his level is too low";
  EXPECT_EQ(client.ask<U10110>(P10110{.id = id, .UseCard = food}).ret, 1u);
  EXPECT_EQ(rises(), 0u) << "no souls";
  server("give 16 50");
  // Two different cards remain in a list of three, so this fails although level and souls now
  // suffice.
  P10140 few = ask;
  few.UseGem.back() = few.UseGem.front();
  EXPECT_EQ(client.ask<U10140>(few).ret, 0u) << "one of them twice";
  EXPECT_EQ(rises(), 1u);
  EXPECT_EQ(hero(id).starLev, 1u);
}
