/*
 * Talks on the channels and checks what comes back. A plain line is heard by its own speaker, a
 * shown item becomes a reference that can be looked up, and a spoken line names a clip which the
 * server hands out. Refused requests stand next to the accepted ones, so that a limit and its
 * exception are seen together.
 */
#include "game/protocol/Chat.h"
#include "game/protocol/Bag.h"
#include "runtime/sound/Wave.h"
#include "tests/standin/TestClient.h"

using StandinChat = NewLord;

TEST_F(StandinChat, EverybodyHearsWhatIsSaidAndShown) {
  client.heard.clear();
  client.say(P9901{.channel = 1, .msg = "大家好"});
  EXPECT_EQ(client.hears<U9901>().player, lord.player);
  EXPECT_FALSE(client.ask<U9903>(P9901{.channel = 2, .msg = "盟友"}).ret) << "he has no alliance";
  std::string tooLong;
  for (int i = 0; i < 51; ++i) tooLong += "汉";
  EXPECT_FALSE(client.ask<U9903>(P9901{.channel = 1, .msg = tooLong}).ret);

  const auto heroes = client.ask<U10100>(P10100()).packages.at(0).items;
  const uint32_t baseId = heroes.at(0).baseId;
  client.heard.clear();
  EXPECT_TRUE(client.ask<U10106>(P10106{.channel = 1, .packageType = 1, .id = heroes.at(0).id}).ret);
  // The message reads {show,id,... and the id lies between the first two commas: "{show,12," gives
  // 12.
  const std::string shown = client.hears<U9901>().msg, start = "{show,";
  ASSERT_TRUE(shown.starts_with(start));
  const std::string showId = shown.substr(start.size(), shown.find(',', start.size()) - start.size());
  EXPECT_EQ(client.ask<U10107>(P10107{.showId = showId}).baseId, baseId);
  EXPECT_FALSE(client.ask<U10106>(P10106{.channel = 1, .packageType = 1, .id = 9999}).ret);
}

TEST_F(StandinChat, ASpokenLineCostsADiamondAndNamesAClip) {
  const std::string file = Wave::file(Wave::hum(3));
  client.heard.clear();
  EXPECT_FALSE(client.ask<U9905>(P9905{.channel = 1, .msg = "http://evil.example/clip,3"}).ret);
  server("say 吕惊鸿 speaks 4");
  // A spoken line is an address, a comma and more. Fetching needs only the path, from /voice on.
  const std::string text = client.hears<U9901>().msg, address = text.substr(0, text.find(','));
  EXPECT_EQ(server.fetch(address.substr(address.find("/voice"))), Wave::file(Wave::hum(4)));
  EXPECT_TRUE(client.ask<U9905>(P9905{.channel = 1, .msg = text}).ret);
  // One diamond in all: the refused address above must not have cost anything.
  EXPECT_EQ(client.hears<U10002>().gold, lord.gold - 1);
}
