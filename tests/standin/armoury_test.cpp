/*
 * Follows pieces of equipment through smelting, rebirth, the card book and combining. Prices and
 * results are read from the game's tables, so that the tests keep up with changed data, while the
 * item numbers in the orders have to fit the rows looked up. The helpers ask the server anew at
 * each call; a state from before a step must therefore be copied first.
 */
#include <gtest/gtest.h>

#include "game/protocol/Army.h"
#include "game/protocol/Bag.h"
#include "game/protocol/Growth.h"
#include "game/tables/Growth.h"
#include "game/tables/Reborn.h"
#include "game/tables/TypeCodes.h"
#include "tests/standin/TestClient.h"

namespace {
// The order that hands out chips below spells this number out again, so both have to change
// together.
constexpr int32_t chip = 41050;

struct StandinArmoury : NewLord {
  // A new piece is expected at the end of this list, which is why the tests take back() after a
  // gift.
  std::vector<U10100Items> equipment() { return client.ask<U10100>(P10100()).packages.at(2).items; }
  uint32_t worn() { return client.ask<U11500>(P11500()).army.at(0).equip.at(0).id; }
  U10000 purse() { return client.ask<U10000>(P10000()); }
};
}  // namespace

TEST_F(StandinArmoury, WhatIsWornIsNeitherSmeltedNorReborn) {
  server("item 31120");
  const std::vector<U10100Items> before = equipment();
  const U10100Items free = before.back();
  // One worn piece spoils the whole request: the free one next to it must survive too.
  EXPECT_EQ(client.ask<U10117>(P10117{.EqmList1 = {{free.id}, {worn()}}}).ret, 0u);
  EXPECT_EQ(client.ask<U10142>(P10142{.eqmId = worn()}).ret, 0u);
  EXPECT_EQ(equipment().size(), before.size()) << "all or none";
  // The same id twice is accepted but counts once, so one piece goes and one price is paid.
  EXPECT_EQ(client.ask<U10117>(P10117{.EqmList1 = {{free.id}, {free.id}}}).ret, 1u);
  EXPECT_EQ(equipment().size(), before.size() - 1);
  const EquipSaleRow& worth = equipSale.row(ItemType::WEAPON, 5, 1);
  EXPECT_EQ(purse().coin, lord.coin + worth.saleCoin) << "paid once";
  EXPECT_EQ(purse().pStone, lord.pStone + worth.salePstone);
}

TEST_F(StandinArmoury, APieceThatWasStrengthenedBeginsAnew) {
  server("item 31120"), server("buildings 30"), server("give 2 50000");
  const uint32_t id = equipment().back().id;
  ASSERT_EQ(client.ask<U10113>(P10113{.eqmId = id}).ret, 1u);
  const U10100Items strong = equipment().back();
  // Taken after the strengthening, so its cost stays out of the sums below.
  const U10000 rich = purse();
  ASSERT_GT(strong.lev, 1u);
  EXPECT_EQ(client.ask<U10142>(P10142{.eqmId = id}).ret, 1u);
  EXPECT_EQ(equipment().back().lev, 1u);
  EXPECT_EQ(purse().gold, rich.gold - 450);
  EXPECT_EQ(purse().coin, rich.coin + rebornStrength.row(5, static_cast<int>(strong.lev)).coin);
}

TEST_F(StandinArmoury, TheCardBookHearsOfEachNewKind) {
  const std::pair<const char*, uint32_t> cases[] = {{"item 10001", 0}, {"item 31120", 1}};
  for (const auto& [gift, part] : cases) {
    order(gift);
    // Skips the five characters of "item ", leaving "10001" or "31120" as the number to expect.
    EXPECT_EQ(client.hears<U10114>().list.at(part).cardbookList.back().id, std::stoul(gift + 5));
    order(gift);
    // A round trip to the server, which gives an unwanted U10114 time to arrive before its absence
    // is checked.
    purse();
    EXPECT_FALSE(client.heard.contains(U10114::commandId)) << gift << " again";
  }
}

TEST_F(StandinArmoury, ChipsMakeAPiece) {
  const EquipCombineRow& recipe = equipCombine.row(chip);
  const P10122 ask{.index = static_cast<uint32_t>(recipe.index)};
  EXPECT_EQ(client.ask<U10122>(ask).ret, 0u) << "a new lord has too few";
  server("item 41050 20");
  const U10122 made = client.ask<U10122>(ask);
  EXPECT_EQ(made.ret, 1u);
  EXPECT_EQ(static_cast<int32_t>(made.baseId), recipe.eqm_id);
  EXPECT_EQ(equipment().back().baseId, made.baseId);
  // Twenty chips were enough for one piece, and what is left isn't enough for another.
  EXPECT_EQ(client.ask<U10122>(ask).ret, 0u);
}
