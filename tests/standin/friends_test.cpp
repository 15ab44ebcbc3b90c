/*
 * Follows friendships from the request to the parting, with lords whom the server itself plays.
 * They answer only when time passes, which is why an order to pass some seconds stands between a
 * request and the news of its effect.
 */
#include "game/protocol/Friend.h"
#include "tests/standin/TestClient.h"

namespace {
struct StandinFriends : NewLord {
  // An empty id stands for nobody found and counts as false, so callers can assert on it.
  PlayerId find(const std::string& name) {
    const auto& found = client.ask<U11020>(P11020{.frename = name}).names;
    return found.empty() ? PlayerId() : found[0].player;
  }
};
}  // namespace

TEST_F(StandinFriends, WhoIsAskedBecomesAFriendAndAnswers) {
  const PlayerId crane = find("柳望舒");
  ASSERT_TRUE(crane);
  client.ask<U11000>(P11000());
  EXPECT_EQ(client.ask<U11021>(P11021{.player = crane, .msg = "你好"}).ret, 0u) << "not yet";
  EXPECT_EQ(client.ask<U11010>(P11010{.player = crane}).ret, 1u);
  order("pass 3");
  EXPECT_EQ(client.hears<U11001>().friendList.at(0).player, crane);
  EXPECT_EQ(client.ask<U11010>(P11010{.player = crane}).msg, "你们已经是好友了");
  // The message has 102 characters; the short one after it shows that length alone was the
  // obstacle.
  EXPECT_EQ(client.ask<U11021>(P11021{.player = crane, .msg = std::string(102, 'x')}).ret, 0u) << "too long";
  EXPECT_EQ(client.ask<U11021>(P11021{.player = crane, .msg = "你好"}).ret, 1u);
  order("pass 3");
  EXPECT_EQ(client.hears<U11022>().player, crane);

  client.ask<U11031>(P11031());
  order("friend leaves 柳望舒");
  server("pass 1");
  EXPECT_EQ(client.hears<U11032>().friendList.at(0).online, 0u);
  EXPECT_EQ(client.ask<U11021>(P11021{.player = crane, .msg = "在吗"}).ret, 0u);
  EXPECT_EQ(client.ask<U11013>(P11013{.player = crane}).player, crane);
  // The first removal names the friend removed, the second names nobody, as there is no one left
  // to remove.
  EXPECT_FALSE(client.ask<U11013>(P11013{.player = crane}).player);
  EXPECT_TRUE(client.ask<U11000>(P11000()).friendList.empty());
}

TEST_F(StandinFriends, ARequestIsAnsweredOnceAndByBoth) {
  order("friend asks 司马知秋");
  const PlayerId asks = client.hears<U11011>().player;
  EXPECT_EQ(client.ask<U11012>(P11012{.isAgree = 1, .player = asks}).ret, 1u);
  EXPECT_EQ(client.hears<U11001>().friendList.at(0).player, asks);
  // The request is used up by the first answer, so agreeing again does nothing.
  EXPECT_EQ(client.ask<U11012>(P11012{.isAgree = 1, .player = asks}).ret, 0u);
}
