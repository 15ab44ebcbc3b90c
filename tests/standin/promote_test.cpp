/*
 * Improves equipment and treasures through the client and checks what each step takes and gives:
 * strengthening, refining with copies, feeding treasures and polishing. Most checks ask for the
 * bag again after a request, so they see what the server really holds and not only its answer.
 * Pieces are told apart by their position among those of the same baseId, with the worn one first.
 */
#include <gmock/gmock.h>

#include "game/goods/Polish.h"
#include "game/goods/TreasureGrowth.h"
#include "game/protocol/Army.h"
#include "game/protocol/Bag.h"
#include "game/protocol/Growth.h"
#include "game/tables/Growth.h"
#include "tests/standin/TestClient.h"

namespace {
constexpr uint32_t axe = 31050, lamp = 35020;

struct StandinPromote : NewLord {
  void SetUp() override {
    NewLord::SetUp();
    // The 5 is a ceiling that later checks rely on: strengthening and treasures both stop at level
    // 5.
    for (const char* line : {"level 60", "buildings 5", "give 2 100000", "give 15 200"}) server(line);
  }
  // Asks anew at each call and keeps the order of the bag. A vector stored earlier still shows the
  // old state, which is why ids are taken from it but levels are read again.
  std::vector<U10100Items> all(uint32_t baseId) {
    std::vector<U10100Items> found = client.ask<U10100>(P10100()).packages.at(2).items;
    std::erase_if(found, [baseId](const U10100Items& item) { return item.baseId != baseId; });
    return found;
  }
  uint32_t worn() { return client.ask<U11500>(P11500()).army.at(0).equip.at(0).id; }
};
}  // namespace

TEST_F(StandinPromote, StrengtheningEndsAfterSomeBlowsAndAtTheForge) {
  server("item 31120"), server("buildings 60");
  EXPECT_EQ(client.ask<U10113>(P10113{.eqmId = all(31120).at(0).id}).ratioList.size(), 5u) << "a tap doesn't take all his silver";
  server("buildings 5");
  const uint32_t id = worn();
  const U10113 full = client.ask<U10113>(P10113{.eqmId = id});
  EXPECT_EQ(full.newLev, 5u);
  // A blow may bring more than one level. Starting from 1, blows of 1, 2 and 1 would end at 5.
  uint32_t level = 1;
  for (const U10113RatioList& hit : full.ratioList) level += hit.ratio;
  EXPECT_EQ(level, 5u);
  EXPECT_EQ(client.ask<U10112>(P10112{.eqmId = id}).ret, 0u);
  // With room for one more level, only the missing silver can be the reason for the next refusal.
  server("buildings 6");
  server("give 2 -999999");
  EXPECT_EQ(client.ask<U10112>(P10112{.eqmId = id}).ret, 0u) << "without silver";
}

TEST_F(StandinPromote, RefiningTakesCopiesThatNobodyNeeds) {
  server("item 31050 3");
  // Three new axes join the worn one: 0 is worn, 1 is the target, 2 the copy, 3 a spare.
  const std::vector<U10100Items> axes = all(axe);
  const uint32_t dressed = worn(), target = axes[1].id, copy = axes[2].id;
  ASSERT_EQ(axes[0].id, dressed);
  // In order: no copy, the target itself, the worn axe, one copy named twice, and more copies than
  // needed. A failure prints the index of its case.
  const std::vector<P10120List1> refused[] = {{}, {{target}}, {{dressed}}, {{copy}, {copy}}, {{copy}, {axes[3].id}}};
  for (const auto& copies : refused)
    EXPECT_EQ(client.ask<U10120>(P10120{.eqmId = target, .List1 = copies}).ret, 0u) << &copies - refused;
  EXPECT_EQ(all(axe).size(), axes.size());
  EXPECT_EQ(client.ask<U10120>(P10120{.eqmId = target, .List1 = {{copy}}}).ret, 1u);
  EXPECT_EQ(all(axe).size(), axes.size() - 1);
  EXPECT_EQ(all(axe)[1].extLev, 1u);
}

TEST_F(StandinPromote, TreasuresRiseAsTheyPromise) {
  server("item 35020 12");
  const std::vector<U10100Items> lamps = all(lamp);
  const GoodsItemVo treasure(goodsData.row(static_cast<int>(lamp)));
  const int worth = TreasureGrowth::expOf(treasure);
  // The game's own growth rule gives the expected result: level 1 fed with the worth of two lamps.
  TreasureGrowth expected = TreasureGrowth{1}.after(treasure, 2 * worth);
  EXPECT_EQ(client.ask<U10124>(P10124{.id = lamps[0].id, .UseGem = {{lamps[1].id}, {lamps[2].id}}}).ret, 1u);
  EXPECT_EQ(all(lamp)[0].lev, static_cast<uint32_t>(expected.level));
  EXPECT_EQ(all(lamp)[0].hasSoul, static_cast<uint32_t>(expected.exp));

  P10124 rest{.id = lamps[0].id};
  // Lamps 3 to 11 are left. All nine are used up, although the level stops at 5.
  for (size_t i = 3; i < lamps.size(); ++i) rest.UseGem.push_back({lamps[i].id});
  EXPECT_EQ(client.ask<U10124>(rest).ret, 1u);
  ASSERT_EQ(all(lamp).size(), 1u);
  EXPECT_EQ(all(lamp)[0].lev, 5u) << "the forge's level";
}

TEST_F(StandinPromote, PolishWaitsAndMayMove) {
  server("item 31050");
  const uint32_t from = all(axe)[0].id, to = all(axe)[1].id;
  const auto score = [&](size_t piece) { return PolishUtils::getPolishScore(all(axe)[piece].polishAttr); };
  EXPECT_EQ(client.ask<U10132>(P10132{.sEqmId = from, .tEqmId = to}).ret, 0u);
  EXPECT_EQ(client.ask<U10131>(P10131{.eqmId = from}).ret, 0u);
  EXPECT_EQ(client.ask<U10130>(P10130{.eqmId = from, .polishType = 2}).ret, 1u);
  // A roll only waits at first; the piece changes when P10131 accepts it. Without a waiting roll,
  // that request was refused above.
  EXPECT_EQ(score(0), 0);
  EXPECT_EQ(client.ask<U10131>(P10131{.eqmId = from}).ret, 1u);
  const int rolled = score(0);
  EXPECT_GT(rolled, 0);
  EXPECT_LE(rolled, polishStars.row(3, 1).max_point);
  EXPECT_EQ(client.ask<U10132>(P10132{.sEqmId = from, .tEqmId = to}).ret, 1u);
  EXPECT_EQ(score(0), 0);
  EXPECT_EQ(score(1), rolled);
}
