/*
 * Fights the war of the alliances, first as a player with a client and at the end on a bare realm
 * without one. The fixture makes him the strong leader of an alliance; wage() then starts a war,
 * enters it and finds the cities that the tests march through. Commands give cities to a side,
 * queue enemies and move the clock, and the answers show where he stands, what he has won and what
 * the war leaves behind. Sides are the realms 1 and 2, which may differ from war to war, so
 * nothing relies on a fixed one.
 */
#include <cmath>

#include "game/protocol/AllianceSupport.h"
#include "game/protocol/AllianceWar.h"
#include "game/protocol/BattleEnd.h"
#include "game/protocol/BattlePlay.h"
#include "game/protocol/BattleStart.h"
#include "game/protocol/Chat.h"
#include "game/protocol/Mail.h"
#include "game/tables/AllianceWar.h"
#include "game/tables/TypeCodes.h"
#include "standin/Feature.h"
#include "standin/features/WarField.h"
#include "tests/standin/TestClient.h"
#include "tests/support/TestFiles.h"

namespace {
// A lord who leads an alliance and is strong enough.
struct Wars : NewLord {
  Wars() {
    for (const char* line : {"level 60", "buildings 60", "veterans", "alliance enters 1 20"}) order(line);
  }
  // Starts a war and fills the fields below. He must have entered before self() can find him, and
  // his side must be known before the camps can be told apart. Tests call it again for a second
  // war, which may put him on other ground.
  void wage() {
    order("war quiet");
    order("war on");
    EXPECT_TRUE(client.ask<U13010>(P13010()).ret);
    side = self().realm;
    for (const AllianceBattleCityConfig& city : clanWarCity.rows()) {
      // A camp whose first owner is his side is his base, the other one the enemy's.
      if (city.isCamp) (city.oriRealm == static_cast<int>(side) ? base : enemyBase) = static_cast<uint32_t>(city.id);
    }
    // Looks for two steps away from the base: near is its neighbour, far is a neighbour of near
    // but neither the base nor next to it. So far can be reached only by way of another city. The
    // loops run on, and the last such pair counts.
    const auto isNextTo = [](int32_t from, int32_t to) { return clanWarMove.find(from, to) != nullptr; };
    for (const int32_t first : clanWarMove.getMoveList(static_cast<int>(base))) {
      for (const int32_t second : clanWarMove.getMoveList(first)) {
        if (second != static_cast<int>(base) && !isNextTo(static_cast<int>(base), second))
          near = static_cast<uint32_t>(first), far = static_cast<uint32_t>(second);
      }
    }
  }
  // The answer names all, news that come meanwhile don't.
  template <class Reply>
  const auto& all(const auto& request, auto Reply::* list) {
    // Drops an older message of the same kind, or it would be taken for the answer.
    client.heard.erase(Reply::commandId);
    client.say(request);
    // News may carry a few entries only. For fighters 100 entries count as the whole list, as a
    // war has more than 120; the other lists must name as many as there are cities.
    const size_t enough = std::is_same_v<Reply, U13002> ? 100 : clanWarCity.rows().size();
    EXPECT_TRUE(
        turnUntil([&] { return client.heard.contains(Reply::commandId) && (client.hears<Reply>().*list).size() >= enough; }));
    return client.hears<Reply>().*list;
  }
  // Returns a copy, as city() does, so a result can be kept and compared after later requests. He
  // must be in the war, because the result of find is used unchecked.
  U13002RoleList self() {
    const auto& roles = all(P13002(), &U13002::roleList);
    return *std::ranges::find(roles, lord.player, &U13002RoleList::player);
  }
  U13003CityList city(uint32_t id) { return *std::ranges::find(all(P13003(), &U13003::cityList), id, &U13003CityList::id); }
  // Type 1 sets out for a neighbouring city, type 2 reports that he has arrived. In between he
  // stands in no city, and his cityId is 0.
  bool moves(uint32_t type, uint32_t to) { return client.ask<U13011>(P13011{.moveType = type, .toCityId = to}).ret; }
  // by is a side. 3 - side names the enemy, as it turns 1 into 2 and 2 into 1.
  void take(uint32_t id, uint32_t by) { order("war take " + std::to_string(id) + " " + std::to_string(by)); }
  void comeTo(uint32_t id, int enemies) { order("war queue " + std::to_string(id) + " " + std::to_string(enemies)); }
  uint32_t side = 0, base = 0, enemyBase = 0;
  uint32_t near = 0, far = 0;  // the next city on a way from there, and the one after it
};
}  // namespace

TEST_F(Wars, TheyComeThreeEveningsAWeekAndTheOthersSignUpBefore) {
  order("pace 20");
  const U13000 before = client.ask<U13000>(P13000());
  EXPECT_EQ(before.status, 0u);
  // Moves the time to UTC+8 and counts the days since 1970. Day 0 was a Thursday, so (0 + 4) % 7 =
  // 4 makes Sunday 0, and the allowed 2, 4 and 6 are Tuesday, Thursday and Saturday.
  const uint32_t inChina = before.ts.seconds + 8 * 3600, weekday = (inChina / 86400 + 4) % 7;
  EXPECT_TRUE(weekday == 2 || weekday == 4 || weekday == 6) << weekday;
  // 77400 seconds after midnight are 21:30.
  EXPECT_EQ(inChina % 86400, 21 * 3600u + 1800);
  order("pass 1");
  // Stops one second before the beginning, counted from the time just heard, to see that the
  // others have signed up by then. The next second opens the war.
  order("pass " + std::to_string(before.ts - client.hears<U1199>().time - 1));
  EXPECT_EQ(client.ask<U13000>(P13000()).sign.size(), 13u) << "all but the one that the player leads";
  order("pass 1");
  EXPECT_EQ(client.hears<U13000>().status, 1u);
  // While the war runs, ts tells its end, half an hour after the beginning.
  EXPECT_EQ(client.hears<U13000>().ts - before.ts, 1800);
  EXPECT_EQ(client.hears<U13000>().sign.size(), 13u);
  EXPECT_FALSE(client.ask<U13010>(P13010()).ret) << "his alliance stays at home";

  order("war off 2");
  const U13000 after = client.hears<U13000>();
  EXPECT_EQ(after.status, 0u);
  EXPECT_EQ(after.lastWinRealm, 2u);
  EXPECT_TRUE(after.sign.empty());
  // The evenings lie two or three days apart, so the next war can't be nearer than two days.
  EXPECT_GE(after.ts - before.ts, 2 * 86400);
  // At about 21:40 the half hour isn't over yet, but a war that was ended must not start again.
  order("pass 600");
  EXPECT_EQ(client.ask<U13000>(P13000()).status, 0u) << "once an evening";
}

TEST_F(Wars, TheLeaderSignsUpOnceForSupplies) {
  const auto refused = [this](const char* why) {
    const U13009 reply = client.ask<U13009>(P13009());
    EXPECT_FALSE(reply.ret) << why;
    EXPECT_FALSE(reply.msg.empty());
  };
  order("alliance post 0");
  refused("a member");
  order("alliance post 10");
  order("alliance stores 9");
  refused("too few supplies");
  // Signing up costs 10: 12 leave 2, and 9 were one too few.
  order("alliance stores 12");
  EXPECT_TRUE(client.ask<U13009>(P13009()).ret);
  EXPECT_EQ(client.hears<U10851>().coin, 2u);
  EXPECT_EQ(client.ask<U13000>(P13000()).sign.size(), 1u);
  refused("twice");
  order("war on");
  refused("while it runs");
}

TEST_F(Wars, TheSidesAreEvenAndWhoBrokeABaseDefends) {
  wage();
  // Indexed by side. Place 0 belongs to neither and must stay empty for the alliances.
  int64_t strength[3] = {}, fighters[3] = {}, alliances[3] = {};
  for (const U13002RoleList& role : client.ask<U13002>(P13002()).roleList) {
    ++fighters[role.realm];
    // He and the NPCs are left out, so that only the other lords are weighed.
    if (!role.isNpc && role.player != lord.player) strength[role.realm] += role.fight;
  }
  for (const U13001ClanList& clan : client.ask<U13001>(P13001()).clanList) ++alliances[clan.realm];
  EXPECT_GT(fighters[1] + fighters[2], 120);
  // The difference must be under an eighth of the sum: 900 against 1100 differ by 200, and 250
  // would be the limit.
  EXPECT_LT(std::abs(strength[1] - strength[2]), (strength[1] + strength[2]) / 8);
  EXPECT_LE(std::abs(alliances[1] - alliances[2]), 1);
  EXPECT_EQ(alliances[0], 0);

  for (int war = 0; war < 2; ++war) {  // otherwise they would change sides
    const std::vector<int32_t> way = clanWarPath.row(static_cast<int>(base), static_cast<int>(enemyBase)).path().front();
    // He can pass only through cities of his own side, so those between the two camps are given to
    // it first.
    for (const int32_t city : way) {
      if (!clanWarCity.row(city).isCamp) take(static_cast<uint32_t>(city), side);
    }
    // Begins at 1, since way[0] is the base where he stands. He sets out for the next city each
    // time and reports an arrival only at the last one.
    for (size_t i = 1; i < way.size(); ++i) EXPECT_TRUE(moves(1, static_cast<uint32_t>(way[i])));
    EXPECT_TRUE(moves(2, enemyBase));
    // The fall of the enemy's base ends the war within the next second, without "war off".
    take(enemyBase, side);
    order("pass 1");
    EXPECT_EQ(client.hears<U13000>().lastWinRealm, side);
    EXPECT_EQ(client.ask<U13050>(P13050()).roleList.at(1).player, lord.player);
    wage();
    // The winner gets side 2 for the next war. The second round starts from 2 and must end there
    // again, which a mere swap of sides would not do.
    EXPECT_EQ(side, 2u);
  }
}

TEST_F(Wars, AMarchGoesCityByCityAndEndsInTheLastOneReached) {
  wage();
  EXPECT_FALSE(moves(1, far)) << "no neighbour";
  EXPECT_FALSE(moves(2, near)) << "he isn't on his way there";
  EXPECT_EQ(self().cityId, base);
  EXPECT_TRUE(moves(1, near));
  EXPECT_EQ(self().cityId, 0u);
  EXPECT_TRUE(client.ask<U13011>(P13011{.moveType = 1, .toCityId = far}).msg.empty()) << "it would be a toast each time";
  EXPECT_TRUE(moves(2, far));

  // Three ways to break off the march from far to near, each with the city where he must stand
  // afterwards. If he asks to go on while the enemy holds near, he has reached it and is stopped
  // there. If he leaves or falls silent, he is still in far.
  const struct {
    const char* what;
    std::function<void()> then;
    uint32_t stands;
  } cases[] = {
      {"an enemy holds the next city", [&] { EXPECT_FALSE(moves(1, base)); }, near},
      {"he leaves the map", [&] { client.ask<U13012>(P13012()); }, far},
      {"he says nothing more", [&] { order("pass 20"); }, far},
  };
  for (const auto& [what, then, stands] : cases) {
    take(near, side);
    // Only the first case leaves him in near, so he has to walk back before the second. After the
    // others he is in far already.
    if (self().cityId != far) EXPECT_TRUE(moves(1, far) && moves(2, far)) << what;
    EXPECT_TRUE(moves(1, near)) << what;
    take(near, 3 - side);
    comeTo(near, 9);
    then();
    EXPECT_EQ(self().cityId, stands) << what;
  }

  order("war take " + std::to_string(near) + " " + std::to_string(side));
  EXPECT_TRUE(moves(1, near));
  order("close");
  order("pass 1");
  // The first connection is closed, so a second client logs in to the same account to see where he
  // was left.
  TestClient again(server);
  again.logIn("ann1", session);
  again.enter();
  const auto& all = again.ask<U13002>(P13002()).roleList;
  EXPECT_EQ(std::ranges::find(all, lord.player, &U13002RoleList::player)->cityId, far) << "the connection was lost";
}

TEST_F(Wars, WhoLosesGoesHomeAndIsRefilledFromTheBarracks) {
  wage();
  order("alliance troops 5000");
  take(near, 3 - side), take(near, side);  // its garrison is gone
  EXPECT_TRUE(moves(1, near) && moves(2, near));
  comeTo(near, 2);
  order("pass 1");
  EXPECT_GT(city(near).ts.seconds, 0u) << "they are about to fight";
  order("pass 4");
  // This copy is needed to the end of the test, as its logId is asked for again when the war is
  // long over.
  const U13003CityList fighting = city(near);
  EXPECT_EQ(fighting.status, 1u);
  EXPECT_FALSE(moves(1, base)) << "he is fighting";
  EXPECT_TRUE(client.ask<U10545>(P10545{.logId = fighting.battleLog.at(0).logId}).ret);
  EXPECT_EQ(client.hears<U10510>().type, static_cast<uint32_t>(BattleType::REPLAY));
  // Starts the replay, and the loop below asks for step after step until the message of its end
  // has come.
  client.say(P10516());
  while (!client.heard.contains(U10531::commandId)) client.ask<U10521>(P10525());
  EXPECT_EQ(client.hears<U10531>().ret, 1u) << "for his side, though it was attacked";
  order("pass 12");
  const U13002RoleList won = self();
  EXPECT_EQ(won.killNum, 1u) << "he is much stronger";
  EXPECT_LT(won.troops, won.troopsMax);
  EXPECT_GT(won.credits, 0u);

  // One enemy of the two is left. With a single soldier the player is sure to be weak enough to
  // lose to him.
  order("war troops 1");
  order("pass 16");
  const U13002RoleList beaten = self();
  EXPECT_EQ(beaten.cityId, base);
  // The barracks were given 5000, and the beaten army comes back with just these. His earlier
  // victory still counts.
  EXPECT_EQ(beaten.troops, 5000u);
  EXPECT_EQ(beaten.killNum, 1u);

  order("war troops 0");
  order("alliance troops 700");
  take(near, side);
  EXPECT_TRUE(moves(1, near) && moves(2, near));
  // An army without soldiers is sent home as well, and gets the 700 that the barracks have now.
  EXPECT_EQ(self().troops, 700u) << "an empty army defends nothing";
  order("war off");
  order("pass 200");
  EXPECT_FALSE(client.ask<U10545>(P10545{.logId = fighting.battleLog.at(0).logId}).ret) << "nobody keeps it for ever";
}

TEST_F(Wars, WhoLeavesHisAllianceLeavesTheWar) {
  wage();
  // Lords of side 1 wait in atkRole and those of side 2 in defRole, even in their own base.
  const auto defends = [&] {
    const auto& queue = side == 1 ? city(base).atkRole : city(base).defRole;
    return std::ranges::any_of(queue, [&](const auto& waiting) { return waiting.player == lord.player; });
  };
  EXPECT_TRUE(defends());
  order("alliance expels");
  // Gives the server a second to take him out of the war.
  order("pass 1");
  EXPECT_FALSE(defends());
  EXPECT_FALSE(moves(1, near));
  EXPECT_FALSE(client.ask<U13010>(P13010()).ret);
  order("alliance enters 2");
  EXPECT_FALSE(client.ask<U13010>(P13010()).ret) << "nor does he fight for another one";
  order("alliance expels");
  order("alliance enters 1");
  EXPECT_TRUE(client.ask<U13010>(P13010()).ret) << "forgiven";
  EXPECT_TRUE(defends());
}

TEST_F(Wars, AStratagemIsPaidForOnlyWhereItWorks) {
  wage();
  order("vip 0");
  order("give 2 900000");
  // Tells whether the stratagem worked and how much silver it took. Both matter, because a refused
  // one must cost 0.
  const auto use = [&](uint32_t at, uint32_t type) {
    const uint32_t before = client.ask<U10000>(P10000()).coin;
    const bool done = client.ask<U13022>(P13022{.cityId = at, .buffType = type}).ret;
    return std::pair(done, before - client.ask<U10000>(P10000()).coin);
  };
  EXPECT_EQ(use(near, 1), std::pair(false, 0u)) << "he stands elsewhere";
  EXPECT_EQ(use(base, 9), std::pair(false, 0u));
  EXPECT_EQ(use(base, 3), std::pair(false, 0u)) << "not at this VIP level";
  EXPECT_EQ(use(base, 1), std::pair(true, 50000u));
  EXPECT_EQ(city(base).buff.at(0).cnt, 1u);
  EXPECT_EQ(self().buff.at(0).cnt, 1u);
  EXPECT_EQ(use(base, 1), std::pair(false, 0u)) << "once at this VIP level";
  // A higher VIP level lifts the limit, so that the price of the second use can be seen: 100000
  // after 50000.
  order("vip 12");
  EXPECT_EQ(use(base, 1), std::pair(true, 100000u)) << "it becomes dearer";
  EXPECT_EQ(use(base, 3), std::pair(false, 0u)) << "all have their troops";
  order("pass 200");
  EXPECT_TRUE(city(base).buff.empty());
}

TEST_F(Wars, TheEndPaysWhatItPromisesAndComesLast) {
  wage();
  take(near, 3 - side);
  comeTo(near, 1);
  EXPECT_TRUE(moves(1, near) && moves(2, near));
  order("pass 20");
  // Read while the war runs, as the rewards below are reckoned from it.
  const uint32_t credits = self().credits;
  ASSERT_GT(credits, 0u);
  order("alliance given 500");
  client.hears<U10850>();
  // From here on the log holds only what the end of the war sends.
  client.order.clear();
  order("war off " + std::to_string(3 - side));
  const auto gain = client.hears<U10901>().mailList.at(0).gain;
  // The first U13000 marks the end. The lists of fighters and cities must come before it and not
  // again after it.
  const auto end = std::ranges::find(client.order, U13000::commandId);
  for (const uint16_t last : {U13002::commandId, U13003::commandId}) {
    EXPECT_NE(std::find(client.order.begin(), end, last), end);
    EXPECT_EQ(std::find(end, client.order.end(), last), client.order.end());
  }
  const auto& cities = client.hears<U13003>().cityList;
  EXPECT_EQ(std::ranges::find(cities, base, &U13003CityList::id)->realm, 3 - side);

  // Each credit adds 2 to the 500 he had given: with 30 credits it would be 560.
  EXPECT_EQ(client.hears<U10850>().donateVal, 500 + 2 * credits);
  ASSERT_EQ(gain.size(), 2u);
  EXPECT_EQ(gain[0].val1, 200 * credits);
  // The fraction is cut off. 60 to the power of 0.3495 is about 4.18, so 30 credits would give
  // 125, next to 6000 of the first gain.
  EXPECT_EQ(gain[1].val1, static_cast<uint32_t>(credits * std::pow(60, 0.3495)));
  EXPECT_EQ(client.ask<U13051>(P13051()).roleList.at(0).player, lord.player);
}

TEST_F(Wars, OnlyWhoIsThereTalksOnItsChannel) {
  const P9901 line{.channel = 5, .msg = "集合！"};
  // Before the war the same line is answered with U9903 instead of being passed on as U9901.
  client.ask<U9903>(line);
  wage();
  EXPECT_EQ(client.ask<U9901>(line).msg, line.msg);
  client.heard.clear();
  EXPECT_TRUE(client.ask<U13013>(P13013{.cityName = clanWarCity.row(static_cast<int>(near)).name}).ret);
  EXPECT_EQ(client.hears<U9902>().channel, 15u);
  EXPECT_FALSE(client.ask<U13013>(P13013{.cityName = "洛阳城外"}).ret);
}

TEST_F(Wars, TheBarracksFillBeforeHisEyes) {
  wage();
  order("alliance troops 0");
  order("war busy");
  order("pass 60");  // others give to them
  const auto& alliances = client.ask<U13001>(P13001()).clanList;
  // The alliance is found by its leader's name, which works because the player leads it. The list
  // and the message sent to him must tell the same number.
  const uint32_t troops = std::ranges::find(alliances, lord.name, &U13001ClanList::leaderName)->troops;
  EXPECT_GT(troops, 0u);
  EXPECT_EQ(client.hears<U10851>().troops, troops);
}

TEST(WarByItself, IsFoughtToAnEndAndRememberedByTheNextServer) {
  const TestFiles files;
  const std::string file = files.folder / "city";
  const TestServer features;  // enlisted with the first server
  std::string hero;
  {
    standin::Realm realm(standin::Settings{.state = file});
    standin::command(realm, "war on");
    standin::command(realm, "pass 1800");
    const standin::WarAnnals& annals = standin::annalsOf(realm);
    EXPECT_FALSE(annals.runs);
    EXPECT_GT(annals.last.lords.size(), 60u);
    EXPECT_GT(annals.last.lords.at(20).credits, 20u);
    EXPECT_GT(annals.last.honours.at(0).killNum, 5u);
    // Copied, because annals refers into a realm that is gone after the block.
    hero = annals.last.honours.at(0).name;
    realm.save();
  }
  standin::Realm realm(standin::Settings{.state = file});
  EXPECT_EQ(standin::annalsOf(realm).last.honours.at(0).name, hero);
  // Places count from 1, so the alliance at position 2 is third.
  EXPECT_EQ(standin::placeInWar(realm, standin::annalsOf(realm).last.clans.at(2).clan), 3u);

  // A war of 600 seconds is saved at its start. The next realm plays 300 of them and finds it
  // still running, and the other 300 end it.
  standin::command(realm, "war on 600");
  realm.save();
  standin::Realm next(standin::Settings{.state = file});
  standin::command(next, "pass 300");
  EXPECT_TRUE(standin::annalsOf(next).runs) << "broken off, it goes on";
  EXPECT_GT(next.state<standin::War>().fighters.size(), 100u);
  standin::command(next, "pass 300");
  EXPECT_FALSE(standin::annalsOf(next).runs);
}

TEST(WarByItself, APlayersDeedsOutlastTheServer) {
  const TestFiles files;
  const std::string file = files.folder / "city";
  // Kept outside the block, as the realm below has no client that could tell who he is.
  PlayerId self;
  {
    // Nothing is saved by command here: what he did must be in the file once the server is gone at
    // the end of the block.
    TestServer server({.state = file});
    TestClient client(server);
    const std::string data = nlohmann::json{{"username", "ann1"}, {"passwd", "secret1"}}.dump();
    client.logIn("ann1", nlohmann::json::parse(server.fetch("/account/www/api/reg.php", {{"data", data}}))["msg"]);
    self = client.enter().player;
    client.name("刘备");
    for (const char* line : {"level 60", "buildings 60", "veterans", "alliance enters 1 20", "alliance troops 0", "give 5 900"})
      server(line);
    server("war on");
    EXPECT_TRUE(client.ask<U13010>(P13010()).ret);
    EXPECT_TRUE(client.ask<U13020>(P13020{.troops = 700}).ret);
    server("pass 1");
  }
  standin::Realm realm(standin::Settings{.state = file});
  standin::command(realm, "pass 1");
  // find gives a null pointer for a lord who isn't in the war, so this is checked before his gift
  // is read.
  const standin::WarFighter* fighter = realm.state<standin::War>().find(self);
  ASSERT_TRUE(fighter) << "he is rewarded even if he doesn't come back before the end";
  EXPECT_EQ(fighter->is.donateNum, 700u);
}
