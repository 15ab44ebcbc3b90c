/*
 * Tests the many lords whom the server plays itself, directly on a Realm and without a client.
 * They must look like ordinary players, and be the same again after a restart although the file
 * holds only what has changed. To compare them, their records and armies are encoded into strings
 * and kept by player id. The last test concerns the clock that a Realm takes up from its file.
 */
#include "standin/Lords.h"

#include <set>

#include "game/protocol/CommandCollector.h"
#include "game/tables/City.h"
#include "game/tables/TypeCodes.h"
#include "standin/Feature.h"
#include "standin/features/Army.h"
#include "standin/features/City.h"
#include "tests/support/TestFiles.h"
#include "tests/support/TestServer.h"

using namespace standin;

namespace {
struct StandinLords : testing::Test {
  TestServer features;  // enlisted with the first server
  TestFiles files;
  std::string file = files.folder / "city";

  // Two lords count as equal if both encodings match byte for byte, so a change in any encoded
  // field shows.
  static std::string known(standin::Player& lord) {
    return *CommandCollector::encode(lord.record) + *CommandCollector::encode(armyOf(lord));
  }
  static std::map<PlayerId, std::string> all(Realm& realm) {
    std::map<PlayerId, std::string> all;
    for (auto* lord : realm.everybody()) all[lord->record.player] = known(*lord);
    return all;
  }
};
}  // namespace

TEST_F(StandinLords, AreOrdinaryPlayersOfAllLevelsOnMergedServers) {
  Realm realm(Settings{});
  auto& own = realm.newPlayer();
  own.record.player = {1, "dev", 23}, own.record.name = "刘备", own.record.lev = 20;
  own.tellChanges();
  const auto everybody = realm.everybody();
  ASSERT_GT(everybody.size(), 300u);
  std::map<uint32_t, int> ids;
  std::set<std::string> names;
  for (auto* lord : everybody) {
    const U10000& is = lord->record;
    ++ids[is.player.id], names.insert(is.name);
    EXPECT_EQ(realm.find(is.player), lord);
    EXPECT_TRUE(armyOf(*lord).army.back().cardId) << is.name << " has a place free";
    EXPECT_TRUE(is.fight && is.coin <= is.coinMax && buildingLevel(*lord, BuildId::FARM)) << is.name;
  }
  EXPECT_EQ(names.size(), everybody.size());
  // Three lords, the player's own among them, have id 1 and differ in the rest of their key. The
  // search below therefore finds nobody for id 1 with a server that has none.
  EXPECT_EQ(ids[1], 3) << "an id alone says nothing";
  EXPECT_EQ(realm.find({1, "dev", 7}), nullptr);

  for (const auto* rival : around(own, 5, &U10000::lev)) EXPECT_NEAR(rival->record.lev, 20, 3);
  EXPECT_GE(ranked(realm)[0]->record.fight, ranked(realm)[1]->record.fight);
}

TEST_F(StandinLords, WhatHasHappenedToThemOutlivesTheServerAndNothingElseIsKept) {
  std::map<PlayerId, std::string> before;
  {
    Realm realm(Settings{.state = file});
    before = all(realm);
    realm.save();
    // More than 300 lords in less than 1000 bytes is about three bytes each, so the untouched ones
    // cannot have been written out.
    EXPECT_LT(std::filesystem::file_size(file), 1000u);
    auto& robbed = *realm.find({7, "dev", 14});
    // A single coin less is enough to make this lord differ from how he began, and it has to be
    // kept.
    robbed.gain({GoodsType::COIN, -1});
    before[robbed.record.player] = known(robbed);
    realm.save();
  }
  {
    // Saves without having looked at the lords, which must not drop the change made above.
    Realm(Settings{.state = file}).save();
  }  // of a server whom nobody has asked for them
  Realm realm(Settings{.state = file});
  EXPECT_EQ(all(realm), before);

  uint32_t levels = 0, grown = 0;
  for (const auto* lord : realm.everybody()) levels += lord->record.lev;
  command(realm, "live 3000");
  for (const auto* lord : realm.everybody()) grown += lord->record.lev;
  // Compares the sum of all levels, since it is not said which lords rise.
  EXPECT_GT(grown, levels + 20);
}

TEST_F(StandinLords, AClockThatIsSetBackKeepsNobodyWaitingForDays) {
  constexpr uint32_t day = 86400, began = 1800000000;
  {
    Realm realm(Settings{.state = file, .pace = 1, .began = {began}});
    realm.pass(60), realm.turn();
  }
  // Set back nine days, the clock goes on from the time saved; set back by a third of a day, which
  // is eight hours, or forward by a day, it follows the new setting. The 60 seconds passed before
  // the save are added in each case.
  for (const auto& [set, shown] :
       {std::pair(began - 9 * day, began), {began - day / 3, began - day / 3}, {began + day, began + day}}) {
    // Each case works on its own copy, so that none starts from what the one before has saved.
    std::filesystem::copy_file(file, file + ".later");
    Realm realm(Settings{.state = file + ".later", .pace = 1, .began = {set}});
    EXPECT_NEAR(realm.now().seconds, shown + 60, 5);
    std::filesystem::remove(file + ".later");
  }
}
