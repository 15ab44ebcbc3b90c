/*
 * Plays raids between lords on a test server through one connected client. A P message is asked
 * and its U answer checked, while text commands to the server set level, stock, tries and clock so
 * that a rule can be reached without waiting. First the player attacks cities and snatches pieces,
 * then he joins pieces to a treasure, and at last others raid him. Commands and questions must
 * keep their order, because the checks compare with numbers read earlier.
 */
#include "game/protocol/Bag.h"
#include "game/protocol/BattleEnd.h"
#include "game/protocol/BattleStart.h"
#include "game/protocol/Growth.h"
#include "game/protocol/Mail.h"
#include "game/protocol/TreasurePlunder.h"
#include "tests/standin/TestClient.h"

struct StandinPlunder : NewLord {
  U10506 attack(const PlayerId& lord) {
    P10506 ask;
    ask.player = lord;
    return client.ask<U10506>(ask);
  }
  U11805 snatch(const PlayerId& lord, uint32_t piece) {
    P11805 ask;
    ask.player = lord, ask.chipId = piece;
    return client.ask<U11805>(ask);
  }
};

TEST_F(StandinPlunder, ABeatenCityCannotBePlunderedAgain) {
  const U10508 map = client.ask<U10508>(P10508());
  ASSERT_EQ(map.playerList.size(), 10u);
  EXPECT_EQ(attack({1, "dev", 99}).ret, 0u);
  for (const char* line : {"level 100", "buildings 100", "own 90000"}) server(line);  // he has outgrown them
  bool wonOnce = false;
  for (const U10508PlayerList& city : map.playerList) {
    server("own 90000");
    ASSERT_EQ(attack(city.player).msg, "");
    const U10530 result = fight();
    // A lost battle just moves on to the next city. wonOnce then makes the test fail if none of
    // them fell, as the checks below would have been skipped.
    if (!result.ret) continue;
    wonOnce = true;
    // idx counts from 1: the city with idx 3 stands at position 2 of the list.
    EXPECT_EQ(client.hears<U10508>().playerList.at(city.idx - 1).isFail, 1u);
    EXPECT_EQ(attack(city.player).msg, "您已经攻破过这座城池了");
    break;
  }
  EXPECT_TRUE(wonOnce);
  const U10508 others = client.ask<U10508>(P10508{.flag = 1});
  for (const U10508PlayerList& city : others.playerList) EXPECT_EQ(city.isFail, 0u);
}

TEST_F(StandinPlunder, TriesAreSpentBoughtAndComeBack) {
  constexpr uint32_t piece = 45001;
  order("level 30");
  server("own 90000");
  server("snatches 1");
  const U11801 holders = client.ask<U11801>(P11801());
  ASSERT_FALSE(holders.list.empty());
  const PlayerId holder = holders.list.front().player;
  // 31000 is refused before a try is spent, otherwise the snatch after it would fail, since only
  // one try was given.
  EXPECT_EQ(snatch(holder, 31000).msg, "没有这种秘宝碎片");
  EXPECT_EQ(snatch(holder, piece).ret, 1u);
  fight();
  EXPECT_EQ(client.hears<U11800>().cnt, 0u);
  EXPECT_EQ(snatch(holder, piece + 1).msg, "今日夺宝次数已用完");
  client.say(P11803());
  // say() hands back no answer, so the effect of buying is read with a question of its own.
  const U11800 bought = client.ask<U11800>(P11800());
  EXPECT_EQ(bought.cnt, 15u);
  EXPECT_EQ(bought.ts.seconds, 0u) << "he has all of them";
  order("snatches 2");
  server("pass 1900");
  client.heard.clear();
  // 2 tries and the one that came back within 1900 seconds make 3.
  EXPECT_EQ(client.ask<U11800>(P11800()).cnt, 3u);
}

TEST_F(StandinPlunder, ATreasureTakesOneOfEachPiece) {
  const uint32_t recipe = 1;  // of 33000
  order("item 43001 2");
  server("item 43002");
  // The refusal must leave the pieces in the bag, or the second attempt would fail too.
  EXPECT_EQ(client.ask<U10123>(P10123{.index = recipe}).msg, "您的秘宝碎片不足");
  server("item 43003");
  EXPECT_EQ(client.ask<U10123>(P10123{.index = recipe}).baseId, 33000u);
  const U10100 bag = client.ask<U10100>(P10100());
  // These count bag entries, not amounts. One 43001 of two is left, the single 43002 is gone.
  EXPECT_EQ(std::ranges::count(bag.packages.at(2).items, 33000u, &U10100Items::baseId), 1);
  EXPECT_EQ(std::ranges::count(bag.packages.at(3).items, 43001u, &U10100Items::baseId), 1);
  EXPECT_EQ(std::ranges::count(bag.packages.at(3).items, 43002u, &U10100Items::baseId), 0);
}

TEST_F(StandinPlunder, OthersComeForTheSilverButNotForATruceNorOneAfterTheOther) {
  for (const char* line : {"level 40", "buildings 40", "own 90000"}) server(line);
  const auto raids = [this] { return client.ask<U10546>(P10546{.type = 2}).list.size(); };
  server("live 3000");
  EXPECT_EQ(raids(), 0u) << "a new lord has his peace";
  server("truce 0");
  server("pass 1");
  server("live 3000");
  EXPECT_EQ(raids(), 0u) << "not within hours after it";
  const ServerTime peace = client.hears<U1199>().time;
  server("pass 70000");
  const uint32_t honour = client.ask<U10000>(P10000()).honor;
  server("live 3000");
  const U10546 reports = client.ask<U10546>(P10546{.type = 2});
  ASSERT_GT(reports.list.size(), 1u);
  EXPECT_LE(reports.list.size(), 3u);
  EXPECT_EQ(reports.newCnt, reports.list.size()) << "told together";
  // robHonor is signed, so a raid may also bring him honour. With 500 before and a sum of 12 he
  // must have 488, with -12 he has 512. A sum of 0 is ruled out because the comparison would then
  // prove nothing.
  int32_t taken = 0;
  for (const U10546List& raid : reports.list) {
    EXPECT_GT(raid.ts, peace);
    taken += raid.robHonor;
  }
  EXPECT_NE(taken, 0);
  lord = client.ask<U10000>(P10000());
  EXPECT_EQ(static_cast<int32_t>(lord.honor), static_cast<int32_t>(honour) - taken);
  const uint32_t strength = lord.fight;
  EXPECT_NEAR(reports.list[0].attacker.at(0).fight, strength, 0.5 * strength);
}

TEST_F(StandinPlunder, OthersTakePiecesByDayOnly) {
  const auto pieces = [this] { return client.ask<U10100>(P10100()).packages.at(3).items.size(); };
  // Counted before the piece is given: before + 1 means that he still has it, before that it was
  // taken.
  const size_t before = pieces();
  server("item 43001");
  server("hour 3");
  order("robbed");
  EXPECT_EQ(pieces(), before + 1);
  EXPECT_FALSE(client.heard.contains(U10901::commandId));
  server("hour 12");
  order("robbed");
  EXPECT_EQ(pieces(), before);
  EXPECT_EQ(client.hears<U10901>().mailList.front().title, "秘宝碎片被夺");
}
