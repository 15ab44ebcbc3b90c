/*
 * Follows quests from being offered to their reward, first the main line and then the daily ones.
 * A main quest is accepted, fulfilled, handed in and only then paid, and the tests try some of
 * these steps too early to see them refused. Progress comes from ordinary play, such as building
 * or harvesting.
 */
#include <gmock/gmock.h>

#include "game/protocol/Army.h"
#include "game/protocol/Task.h"
#include "game/tables/City.h"
#include "game/tables/Tasks.h"
#include "tests/standin/TestClient.h"

namespace {
struct StandinQuests : NewLord {
  // Reads the list that was heard, without asking for a new one.
  const U11300TaskList& main() { return client.hears<U11300>().taskList.at(0); }
};
}  // namespace

TEST_F(StandinQuests, OneFollowsTheOther) {
  EXPECT_EQ(client.ask<U11300>(P11300()).taskList.size(), 1u) << "the daily ones come later";
  EXPECT_EQ(main().id, 1u);
  EXPECT_FALSE(main().isActive);
  EXPECT_FALSE(client.ask<U11301>(P11301{.id = 1}).ret);
  client.ask<U11300>(P11302{.id = 1});
  EXPECT_TRUE(main().isActive);
  client.ask<U11300>(P11303{.id = 1});
  EXPECT_FALSE(main().isOver) << "it isn't finished";

  // Forgets the older lists, so that main() must show the one which the building work sends.
  client.heard.clear();
  client.say(P10306{.id = BuildId::HALL});
  EXPECT_TRUE(main().isFinish);
  EXPECT_EQ(main().progress, 2u);
  client.ask<U11300>(P11303{.id = 1});
  EXPECT_TRUE(main().isOver);
  const uint32_t silver = client.ask<U10000>(P10000()).coin;
  EXPECT_TRUE(client.ask<U11301>(P11301{.id = 1}).ret);
  EXPECT_EQ(client.ask<U10000>(P10000()).coin, silver + taskData.row(1).rewardList.list().at(0).val1);
  EXPECT_EQ(client.ask<U11300>(P11300()).taskList.at(0).id, 2u);
  EXPECT_FALSE(client.ask<U11301>(P11301{.id = 1}).ret) << "once";
}

TEST_F(StandinQuests, DailyOnesBeginAnewEachDay) {
  server("quest 0");
  server("level 3");
  const auto harvests = [&] {
    const U11300 list = client.ask<U11300>(P11300());
    // Quest 1002 has to be on the list, as the result of find is used unchecked.
    return *std::ranges::find(list.taskList, 1002u, &U11300TaskList::id);
  };
  for (int i = 0; i < 3; ++i) {
    server("pass 600");
    client.ask<U10320>(P10320{.id = BuildId::FARM});
  }
  EXPECT_TRUE(harvests().isFinish);
  EXPECT_TRUE(client.ask<U11301>(P11301{.id = 1002}).ret);
  EXPECT_EQ(client.ask<U11300>(P11300()).taskList.size(), 2u);
  // A day later the quest must be listed again with no progress, although its reward was taken.
  server("pass 86400");
  EXPECT_EQ(harvests().progress, 0u);
}
