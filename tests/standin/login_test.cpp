/*
 * Tests the way from signing up to entering the game, and what of it outlives the server. Accounts
 * are handled over HTTP with JSON, and the session they return is what the game client logs in
 * with. Later tests start servers one after another on the same state file, to see that players,
 * clock and reports come back, and that a damaged or unwritable file is noticed. Notices that the
 * server sends of its own accord are read from what the client has heard.
 */
#include <gmock/gmock.h>
#include <nlohmann/json.hpp>

#include "game/protocol/Army.h"
#include "game/protocol/BattleEnd.h"
#include "game/protocol/BattleStart.h"
#include "game/protocol/Chat.h"
#include "game/protocol/Framing.h"
#include "game/protocol/Friend.h"
#include "runtime/files/Disk.h"
#include "tests/standin/TestClient.h"
#include "tests/support/TestFiles.h"

namespace {
using nlohmann::json;
using testing::HasSubstr;

constexpr const char* appPage = "/account/www/api/app.php";
constexpr const char* regPage = "/account/www/api/reg.php";

// The request is a single form field, data, which holds the JSON as text; the reply is JSON too.
json ask(TestServer& server, const char* page, const json& data) {
  return json::parse(server.fetch(page, {{"data", data.dump()}}));
}

// On success the message is the session to log in with. A failure is not reported here, but shows
// when the login is refused.
std::string signUp(TestServer& server, const std::string& name) {
  return ask(server, regPage, {{"username", name}, {"passwd", "secret1"}})["msg"];
}
}  // namespace

TEST(StandinAccounts, CheckSignAndPassword) {
  TestServer server({.salt = "pepper"});
  const struct {
    const char* page;
    json data;
    const char *label, *text;
  } cases[] = {
      {regPage, {{"username", "ann1"}, {"passwd", "short"}}, "fail", "密码长度少于6位"},
      {regPage, {{"username", "ann|1"}, {"passwd", "secret1"}}, "fail", "名字只能输入字母或者数字"},
      {regPage, {{"username", "ann1"}, {"passwd", "secret1"}}, "success", ""},
      {regPage, {{"username", "ann1"}, {"passwd", "secret2"}}, "fail", "已被注册"},
      // The signs are the md5 of ann1secret1pepper1, of ann1secret2pepper1 and of pad7pepper4.
      {appPage,
       {{"act", "1"}, {"username", "ann1"}, {"passwd", "secret1"}, {"sign", "66e43f844354d14f3eff6359b74fd49d"}},
       "success",
       ""},
      {appPage,
       {{"act", "1"}, {"username", "ann1"}, {"passwd", "secret2"}, {"sign", "3f4ecee1c26b3d37bce22140943dbc3c"}},
       "fail",
       "账号或密码错误"},
      {appPage,
       {{"act", "1"}, {"username", "ann1"}, {"passwd", "secret1"}, {"sign", "3f4ecee1c26b3d37bce22140943dbc3c"}},
       "fail",
       "登录校验失败"},
      {appPage, {{"act", "4"}, {"dev_id", "pad7"}, {"sign", "0f977581b6a9fe44d03cdc727dd8cbf6"}}, "success", ""},
      {appPage, "no object", "fail", "未知的登录方式"},
  };
  // The data is printed with a failure, as the rows have no names of their own.
  for (const auto& [page, data, label, text] : cases) {
    const json reply = ask(server, page, data);
    EXPECT_EQ(reply["label"], label) << data;
    EXPECT_THAT(reply["msg"].get<std::string>(), HasSubstr(text)) << data;
  }
}

TEST(StandinLogin, LeadsANewAccountToANamedLord) {
  TestServer server;
  const std::string session = signUp(server, "ann1");
  TestClient client(server);
  EXPECT_EQ(client.logIn("ann1", "forged").ret, 0);
  EXPECT_EQ(client.logIn("bob1", session).ret, 0) << "the session is another's";
  // The session is good here; only the last argument differs from the login that succeeds below.
  EXPECT_THAT(client.logIn("ann1", session, 4).msg, HasSubstr("维护"));
  EXPECT_EQ(client.ask<U1101>(P1101()).ret, 0) << "not logged in yet";
  EXPECT_NE(client.logIn("ann1", session).ret, 0);
  EXPECT_NE(client.hears<U1100>().ret, 0);

  P1110 nobodys;
  // An id that does not belong to this account, so it must not open anybody's game.
  nobodys.player = {1, "dev", 23};
  EXPECT_EQ(client.ask<U1110>(nobodys).ret, 0);
  const U10000 lord = client.enter();
  EXPECT_EQ(lord.name, "");
  EXPECT_GT(lord.coinMax, lord.coin);
  EXPECT_GT(client.hears<U1198>().time.seconds, 1.7e9);

  // Refused are empty names and blanks, also the wide blank, eight characters, marks such as angle
  // brackets, commas and braces, and GM in either case.
  for (const char* name : {"", "  ", "　", "一二三四五六七八", "<b>刘备", "刘,备", "刘}备", "GM小李", "xGm"})
    EXPECT_EQ(client.name(name).ret, 0u) << name;
  // Seven characters are the longest name allowed. In UTF-8 these are 21 bytes, so the limit
  // counts characters.
  EXPECT_EQ(client.name("一二三四五六七", 2).ret, 1u);
  EXPECT_EQ(client.name("刘备").ret, 0u) << "he has a name";

  TestClient other(server);
  EXPECT_NE(other.logIn("bob1", signUp(server, "bob1")).ret, 0);
  other.enter();
  // Names are unique across accounts: this one would be valid, had the first lord not taken it.
  EXPECT_THAT(other.name("一二三四五六七").msg, HasSubstr("已被使用"));
}

TEST(StandinLogin, OneClientAtATimeAndNoticesBeforeTheEnd) {
  TestServer server;
  const std::string session = signUp(server, "ann1");
  TestClient first(server), second(server);
  first.logIn("ann1", session), first.enter();
  second.logIn("ann1", session), second.enter();
  EXPECT_THAT(first.hears<U9910>().msg, HasSubstr("别处登录"));
  // The notice arrives before the connection ends, so the test has to go on turning until the
  // client sees the close.
  EXPECT_TRUE(turnUntil([&] { return first.closed; }));

  second.logIn("ann1", session), second.enter();  // back from the login page, over the same connection
  EXPECT_EQ(server("push U10001 [7]"), "sent");
  EXPECT_EQ(second.hears<U10001>().lev, 7u);
  server("close 4 换个服务器");
  EXPECT_EQ(second.hears<U9910>().type, 4u);
  EXPECT_TRUE(turnUntil([&] { return second.closed; }));
  // With the only client gone, an order for a lord finds none to work on.
  EXPECT_EQ(server("level 3"), "nobody is in the game");

  server("maintenance on 明日再来");
  EXPECT_EQ(json::parse(server.fetch("/checkopen?platform=dev"))["open"], 0);
  // The text given with the order is what the player reads at the login.
  EXPECT_EQ(TestClient(server).logIn("ann1", session).msg, "明日再来");
}

TEST(StandinLogin, KeepsPlayersInItsFile) {
  const TestFiles files;
  const std::string file = files.folder / "city";
  // Server and client live only as long as one call, so a second call knows nothing but what the
  // file holds. The page decides whether the same data signs up or logs in.
  const auto play = [&](const char* page, auto steps) {
    TestServer server({.state = file});
    TestClient client(server);
    const json data{{"username", "ann1"}, {"passwd", "secret1"}, {"act", "1"}, {"sign", "10ef1b22a2aa249f011d48ee41069ad1"}};
    client.logIn("ann1", ask(server, page, data)["msg"]);
    steps(server, client, client.enter());
  };
  play(regPage, [](TestServer& server, TestClient& client, const U10000&) {
    client.name("刘备", 2);
    for (const char* line :
         {"level 9", "pass 100000", "attacked 400", "battle 3 60", "friend joins 柳望舒", "friend writes 柳望舒 明晚见"})
      server(line);
    // Moves the first hero to position 12, which has to be found again after the restart.
    client.ask<U10511>(P10511{.List = {{.id = 1, .posIdx = 12}}});
  });
  std::ifstream saved(file, std::ios::binary);
  // The password must not stand in the file in plain text.
  EXPECT_THAT(std::string(std::istreambuf_iterator<char>(saved), {}), testing::Not(HasSubstr("secret1")));
  play(appPage, [](TestServer& server, TestClient& client, const U10000& lord) {
    EXPECT_EQ(lord.name + std::to_string(lord.lev), "刘备9");
    // The 100000 seconds passed before the restart are kept as an advance over the real clock; the
    // bound leaves 1000 seconds of room.
    EXPECT_GT(client.hears<U1198>().time.seconds, std::time(nullptr) + 99000);
    const U10546 reports = client.ask<U10546>(P10546{.type = 2});
    ASSERT_EQ(reports.list.size(), 1u);
    EXPECT_TRUE(client.ask<U10545>(P10545{.logId = reports.list[0].id}).ret) << "it can be seen again";
    EXPECT_EQ(client.ask<U11500>(P11500()).army.at(0).atkPos, 12);
    client.ask<U11000>(P11000());
    // The message came in before the restart and is told again when the friends are asked for.
    EXPECT_EQ(client.hears<U11022>().msg, "明晚见");
    server("close");
  });
}

TEST(StandinLogin, TellsWhoseCityIsDamagedOrCantBeKept) {
  const TestFiles files;
  const std::string folder = files.folder / "storage", file = folder + "/city";
  const auto play = [&](auto steps) {
    TestServer server({.state = file});
    TestClient client(server);
    // Signing up again works in the second call because the account was lost together with both
    // copies of the city.
    client.logIn("ann1", signUp(server, "ann1"));
    steps(server, client, client.enter());
  };
  const auto damage = [](const std::string& city) {
    // Opening for reading and writing keeps the rest of the file; seven bytes from offset 99 are
    // overwritten and the length need not change.
    std::fstream(city, std::ios::in | std::ios::out | std::ios::binary).seekp(99) << "garbage";
  };
  play([&](TestServer&, TestClient& client, const U10000&) { client.name("刘备"); });
  EXPECT_THROW(TestServer({.state = folder}), std::invalid_argument) << "nor is a folder taken for a city";
  damage(file);
  EXPECT_THAT(TestServer({.state = file})("players"), HasSubstr("刘备")) << "the second copy serves";
  FrameSplitter frames;
  frames.add(Disk::read(file));
  // Cuts the file right after its first frame: four bytes of length and then the content. What is
  // left is whole in itself, so a check of single frames would not find the loss.
  std::filesystem::resize_file(file, 4 + frames.next()->size());
  EXPECT_THAT(TestServer({.state = file})("players"), HasSubstr("刘备")) << "and for one that ends with a frame, too early";
  // Now neither copy can serve, so the lord starts anew without a name and is told that the old
  // file was put aside.
  damage(file), damage(file + ".copy");
  play([&](TestServer& server, TestClient& client, const U10000& lord) {
    EXPECT_EQ(lord.name, "");
    EXPECT_THAT(client.hears<U9902>().msg, HasSubstr("已另行保存"));
    EXPECT_TRUE(std::filesystem::exists(file + ".damaged3"));
    // The notice awaited below is of the same kind as the one just read, and an old one would end
    // the wait at once.
    client.heard.clear();
    std::filesystem::remove_all(folder);
    // A plain file takes the folder's place, so nothing can be written beneath it.
    std::ofstream(folder) << "no folder";
    // The comma lets time pass on each try before looking, until a save has been attempted and has
    // failed.
    EXPECT_TRUE(turnUntil([&] { return server("pass 1"), client.heard.contains(9902); }));
    EXPECT_THAT(client.hears<U9902>().msg, HasSubstr("无法保存"));
  });
}
