/*
 * Takes the login from the stored account to the chosen server: requests and answers of the
 * account service and the game centre, what is kept on the device, the rules for names and
 * passwords, and the pages on top. Servers on this machine play the remote side; their handlers
 * run beside the test, so promises and atomics carry data across and turnUntil keeps the client
 * running until an answer has arrived. Accounts, server data and device services are global, so
 * each fixture replaces them before a test and again after it.
 */
#include <gmock/gmock.h>
#include <nlohmann/json.hpp>

#include "features/login/GameCentre.h"
#include "features/login/LoginFacade.h"
#include "features/login/LoginMsg.h"
#include "features/login/LoginRule.h"
#include "features/login/creationRole/CreationRole.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/platform/GameEntry.h"
#include "game/window/LoadingWindow.h"
#include "game/window/LoginAlert.h"
#include "runtime/core/Background.h"
#include "runtime/device/Extensions.h"
#include "tests/runtime/net/LoopbackServer.h"
#include "tests/support/Client.h"
#include "tests/support/TestFiles.h"

namespace {
using nlohmann::json;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

// Gives a fixed device id and name, which the expected device request contains. An account named
// like the id counts as the device's own.
struct Phone : Toolkit {
  static inline bool diskIsFull = false;
  Info getDeviceInfo() override { return {"device7", "Phone"}; }
  bool keepsDeviceId() override { return !diskIsFull; }
};

LoginSharedObject& store() { return LoginFacade::sharedObject; }

// Forgets what is in memory but not what is in the files or the credentials, so in the middle of a
// test it acts like a restart of the client.
void startAnew() {
  LoginFacade::sharedObject = {};
  LoginFacade::dataManager = {};
}

// A device that remembers nothing yet.
struct Remembered {
  // As a member it is made before the constructor's body runs and destroyed after the
  // destructor's, so the accounts are reset while the test's folder is still there.
  TestFiles files;
  Remembered() {
    Extensions::toolkit = make<Phone>();
    Extensions::credentials = make<Credentials>();
    startAnew();
  }
  ~Remembered() {
    Extensions::toolkit = make<Toolkit>();
    startAnew();
  }
  // The raw text of the file, to look for what must not be in it.
  static std::string stored() { return Files::readStored("game_account").value_or(""); }
};
struct Login : testing::Test, Remembered {};

std::vector<std::string> names(const std::vector<LoginSharedVo>& accounts) {
  std::vector<std::string> all;
  for (const LoginSharedVo& account : accounts) all.push_back(account.useName + " " + std::to_string(account.serverId));
  return all;
}

// The length is counted in bytes, as HTTP wants it; the Chinese texts have more bytes than
// characters.
std::string http(const std::string& body) {
  return "HTTP/1.1 200 OK\r\nContent-Length: " + std::to_string(body.size()) + "\r\n\r\n" + body;
}

// Must be called before the first request, since the address needs the port of the running server.
void useAccounts(const LoopbackServer& service) {
  const std::string address = "http://127.0.0.1:" + std::to_string(service.port());
  GameEntry::SETTINGS.load_string(
      ("<xml><account>" + address + "</account><loginSalt>SALT-of-the-tests</loginSalt></xml>").c_str());
}

void useCentre(const LoopbackServer& centre) {
  GameCentre::ip = "127.0.0.1";
  GameCentre::port = std::to_string(centre.port());
}

// Twenty-three servers, ids 1 to 23, in no order.
std::string serverList(int count = 23) {
  json list = json::array();
  for (int i = 0; i < count; ++i) {
    // Steps of 7 reach each id once as long as the count is no multiple of 7: for 23 the ids begin
    // 1, 8, 15, 22, 6. With a count of 7 they would all be 1.
    const int id = (i * 7) % count + 1;
    list.push_back({{"host", "10.0.0." + std::to_string(id)},
                    {"port", "8000"},
                    {"id", id},
                    {"name", "赤壁" + std::to_string(id)},
                    {"label", "<b>火爆</b>"}});
  }
  return list.dump();
}
}  // namespace

TEST_F(Login, AsksTheAccountServiceWithASign) {
  std::vector<std::string> replies = {R"({"label":"success","msg":"s1"})", R"({"label":"fail","msg":"密码错误"})",
                                      R"({"label":"success"})", "<html>", ""};
  // Hands each request from the server's thread to the test. Like the replies and the turn, the
  // promises are declared before the server, so they outlive it and its handler.
  std::promise<std::string> requests[5];
  int turn = 0;
  LoopbackServer service([&](int client) {
    requests[turn].set_value(LoopbackServer::readHttp(client));
    // An empty reply means that the server closes without a word.
    if (!replies[turn].empty()) LoopbackServer::write(client, http(replies[turn]));
    ++turn;
  });
  useAccounts(service);
  Object listener;
  std::vector<std::string> heard;
  const AccountService::Answer answer{
      &listener, [&](const AccountReply& reply) { heard.push_back((reply.success ? "+" : "-") + reply.msg); }};
  const std::function<void()> calls[] = {
      [&] { AccountService::login("wang|wu", "secret1", answer); }, [&] { AccountService::loginDevice(answer); },
      [&] { AccountService::regist("wangwu", "a&b=%\"", answer); }, [&] { AccountService::loginDevice(answer); },
      [&] { AccountService::loginDevice(answer); }};
  // One after the other, so that the call, the request and the reply of the same number belong
  // together. If an answer fails to come, the test stops, since the rest would be out of step.
  for (const auto& call : calls) {
    const size_t before = heard.size();
    call();
    ASSERT_TRUE(turnUntil([&] { return heard.size() > before; }));
  }
  // A success without a msg is no success: like the page of HTML and the silence, it is told as a
  // failure of the network.
  const std::string broken = std::string("-") + "登录失败，请检查您的网络是否正常连接";
  EXPECT_THAT(heard, ElementsAre("+s1", "-密码错误", broken, broken, broken));

  // Waits until the request is there. A promise gives its future only once, so each request can be
  // fetched a single time.
  const auto sent = [&](int i) { return requests[i].get_future().get(); };
  const std::string password = sent(0), device = sent(1), registration = sent(2);
  EXPECT_THAT(password, testing::StartsWith("POST /account/www/api/app.php "));
  // The bar in the name arrives as %7C. The check stops at ver, whose value isn't fixed here.
  EXPECT_THAT(
      password,
      HasSubstr("data=%7B%22act%22%3A%221%22%2C%22username%22%3A%22wang%7Cwu%22%2C%22passwd%22%3A%22secret1%22%2C%22sign%22%3A%22"
                "d9e7f1b8531ba459d556f68320c65a3e%22%2C%22ver%22%3A"));
  // Compared to its very end: no name and no password, only the id and the name that Phone gives.
  EXPECT_THAT(device,
              testing::EndsWith(
                  "data=%7B%22act%22%3A%224%22%2C%22sign%22%3A%227f955ef09482b7358e4ff4e86d13cf3c%22%2C%22dev_id%22%3A%22device7"
                  "%22%2C%22dev_name%22%3A%22Phone%22%2C%22os%22%3A%222%22%7D"));
  EXPECT_THAT(registration, testing::StartsWith("POST /account/www/api/reg.php "));
  // The quote is escaped twice, first for JSON as \" and then for the form as %5C%22. Without the
  // second step the & and the = of the password would cut the field short.
  EXPECT_THAT(registration,
              HasSubstr("data=%7B%22username%22%3A%22wangwu%22%2C%22passwd%22%3A%22a%26b%3D%25%5C%22%22%2C%22ver%22"));
}

TEST_F(Login, RemembersAccountsAndKeepsTheirPasswordsApart) {
  // The names contain the bar, quotes and braces, which must not be mistaken for the borders
  // between stored accounts.
  store().flushAccount("ann|1", "secret1", 7, "10.0.0.7");
  store().flushAccount("bob\"}|{", "secret2", 9, "10.0.0.9");
  store().flushAccount("device7", "", 9, "10.0.0.9");
  store().flushAccount("ann|1", "secret1", 7, "10.0.0.7");
  EXPECT_THAT(stored(), Not(HasSubstr("secret")));
  startAnew();
  // The second flush of ann|1 has added no second entry.
  EXPECT_THAT(names(store().getHistoryAccount()), ElementsAre("ann|1 7", "bob\"}|{ 9", "device7 9"));
  // Each server is named once; 9 comes first although 7 was used last.
  EXPECT_THAT(store().getLatelyAccount(), ElementsAre(9, 7));
  EXPECT_EQ(store().getAccount()->useName, "ann|1");
  // The file has no password, so after the restart this one comes from the credentials.
  EXPECT_EQ(store().getAccount()->usePwd(), "secret1");
  EXPECT_TRUE(store().getHistoryAccount().back().isDevice());
}

TEST_F(Login, TakesOverWhatAnEarlierClientOrADamageHasLeft) {
  const std::string old = R"({"useName":"ann","usePwd":"secret1","serverId":12,"host":"h"})";
  // Accounts separated by bars, among them half an object, a number and empty pieces, which are
  // skipped. The bar in b|b stands inside a string and must not split it; having no serverId, that
  // account gets 0.
  KeyValueStore(files.folder / "storage/game_account")
      .set("history", "{\"useName\":|" + old + "|5||" + R"({"useName":"b|b","usePwd":"secret2"}|)");
  KeyValueStore(files.folder / "storage/game_account").set("accountStr", old);
  KeyValueStore(files.folder / "storage/game_account").set("lately", "x,,4");
  EXPECT_THAT(names(store().getHistoryAccount()), ElementsAre("ann 12", "b|b 0"));
  EXPECT_THAT(store().getLatelyAccount(), ElementsAre(4));
  EXPECT_EQ(store().getAccount()->usePwd(), "secret1");
  EXPECT_EQ(Extensions::credentials->find("b|b"), "secret2");
  // Nothing has been flushed here: reading the old accounts is enough to move their passwords to
  // the credentials and out of the file.
  EXPECT_THAT(stored(), Not(HasSubstr("secret")));
}

TEST_F(Login, GroupsTheServersAndKnowsTheRecentOnes) {
  LoginDataManager& data = LoginFacade::dataManager;
  ASSERT_TRUE(data.initRegionalList(serverList()));
  std::vector<std::string> groups;
  for (const LoginServerGroupVo& group : data.serverGroupList()) groups.push_back(group.name());
  EXPECT_THAT(groups, ElementsAre("21--30服", "11--20服", "1--10服"));
  // Groups are counted from the oldest, though the list above shows the newest first: index 0 is 1
  // to 10, and index 2 holds 21 to 23. The newest is chosen at the start.
  EXPECT_EQ(data.groupIndex, 2);
  EXPECT_EQ(data.serversOf(2).size(), 3);
  EXPECT_EQ(data.serversOf(1).front().regionalId, 11);
  EXPECT_THAT(data.serversOf(3), IsEmpty());
  EXPECT_EQ(data.getRegionalVo(5)->ip1, "10.0.0.5");
  EXPECT_EQ(data.getRegionalVo(5)->regionalNameLabel().markup(), "赤壁5(<b>火爆</b>)");

  const auto recent = [&] {
    std::vector<int32_t> ids;
    for (const RegionalVo& server : data.latelyRegionalList()) ids.push_back(server.regionalId);
    return ids;
  };
  // Without any account the newest server stands in.
  EXPECT_THAT(recent(), ElementsAre(23));
  store().flushAccount("ann", "", 99, "");
  store().flushAccount("ann", "", 5, "");
  // Server 99 was used as well, but isn't in the list.
  EXPECT_THAT(recent(), ElementsAre(5));
  store().flushAccount("ann", "", 9, "");
  EXPECT_THAT(recent(), ElementsAre(9, 5));
}

TEST_F(Login, EntersTheChosenServerOrTheNewest) {
  LoginDataManager& data = LoginFacade::dataManager;
  store().flushAccount("ann", "secret1", 99, "");
  data.loginInfo.setServerId(99);
  // There is no list yet to choose from.
  EXPECT_FALSE(data.updateServer());
  data.initRegionalList(serverList());
  EXPECT_TRUE(data.updateServer());
  EXPECT_EQ(store().getAccount()->serverId, 99) << "it may be listed again tomorrow";
  // As 99 isn't listed, the newest is entered instead, while the account above keeps its own
  // number.
  EXPECT_EQ(data.loginInfo.serverId(), 23);
  EXPECT_EQ(GameManager::systemVo.zoneId, 23);
  data.loginInfo.setServerId(4);
  data.updateServer();
  EXPECT_EQ(GameManager::systemVo.serverIp, "10.0.0.4");
  EXPECT_EQ(GameManager::systemVo.regionalName, "赤壁4");
}

TEST_F(Login, AGoodServerListOutlivesBadAnswers) {
  const std::string good = serverList(3);
  // Nevertheless the request expected below names another platform.
  GameManager::systemVo.setPlatform("uc_android");  // a store's channel
  // Set by the test and read by the handler in its own thread; null stands for no answer.
  std::atomic<const std::string*> reply = nullptr;
  LoopbackServer centre([&](int client) {
    const std::string request = LoopbackServer::readHttp(client);
    EXPECT_THAT(request, HasSubstr("GET /svrlist?platform=harwick&media=dev&verCode="));
    if (const std::string* body = reply) LoopbackServer::write(client, http(*body));
  });
  useCentre(centre);
  int complete = 0;
  Object listener;
  App::gameBus.registerMsg(LoginMsg::SERVER_LIST_INIT_COMPLETE, {&listener, [&] { ++complete; }});
  // Broken text, wrong types, and entries that each lack something: a port above 65535, an id that
  // is no number, no host. Then a host that isn't UTF-8, and brackets nested 100000 deep, which
  // would exhaust the stack of a parser that calls itself for each level; the last one is even
  // well-formed.
  const std::string bad[] = {"",
                             "[",
                             "{}",
                             "[]",
                             "null",
                             "[1,null,{}]",
                             R"([{"id":1,"host":"h","port":70000},{"id":"x","host":"h","port":1},{"id":2,"port":1}])",
                             "[{\"id\":1,\"host\":\"\xFF\",\"port\":1}]",
                             std::string(100000, '['),
                             "[{\"id\":" + std::string(100000, '[') + std::string(100000, ']') + "}]"};
  // Forgets the list in memory first, so the three servers found after a bad answer can only come
  // from what was stored, and no bad answer may overwrite that. Completion is reported after
  // failures, too, otherwise the wait would not end.
  const auto fetch = [&](const std::string* body) {
    startAnew();
    reply = body;
    const int before = complete;
    LoginFacade::regionalManager.initRegionalList();
    EXPECT_TRUE(turnUntil([&] { return complete > before; }));
    return LoginFacade::dataManager.regionalList().size();
  };
  // Has to come before the good list, while nothing is stored yet.
  EXPECT_EQ(fetch(&bad[0]), 0) << "the first start";
  EXPECT_EQ(fetch(&good), 3);
  for (const std::string& body : bad) EXPECT_EQ(fetch(&body), 3) << body.substr(0, 80);
  EXPECT_EQ(fetch(nullptr), 3) << "no answer at all";
}

TEST_F(Login, AsksForTheServersOnceHoweverOftenHeTaps) {
  std::atomic<int> asked = 0;
  std::promise<void> slow;
  LoopbackServer centre([&](int client) {
    LoopbackServer::readHttp(client);
    // Only the first request is held back, so that the second call surely comes while it is still
    // running. Another request would be answered at once, but counted.
    if (!asked++) slow.get_future().wait();
    LoopbackServer::write(client, http(serverList()));
  });
  useCentre(centre);
  LoginFacade::regionalManager.initRegionalList();
  ASSERT_TRUE(turnUntil([&] { return asked > 0; }));
  LoginFacade::regionalManager.initRegionalList();
  slow.set_value();
  EXPECT_TRUE(turnUntil([] { return LoginFacade::dataManager.regionalVo.has_value(); }));
  EXPECT_EQ(asked, 1);
}

TEST_F(Login, TheGameCentreSaysWhetherTheServersAreOpen) {
  std::string reply;
  std::atomic<int> turn = 0;
  LoopbackServer centre([&](int client) {
    LoopbackServer::readHttp(client);
    LoopbackServer::write(client, http(reply));
    ++turn;
  });
  useCentre(centre);
  LoginMaintainManager maintain;
  // The order matters, as the manager keeps its state. An answer that is no object changes
  // nothing, so [] leaves the closed state and the message of the case before. An object without
  // open means closed; open may be the text or the number 1, and a msg that is no text counts as
  // empty.
  const std::tuple<std::string, bool, std::string> cases[] = {{R"({"open":"0","msg":"10点开服"})", true, "10点开服"},
                                                              {"[]", true, "10点开服"},
                                                              {R"({"open":"1"})", false, ""},
                                                              {"{}", true, ""},
                                                              {R"({"open":1,"msg":7})", false, ""}};
  for (const auto& [text, closed, msg] : cases) {
    reply = text;
    const int before = turn;
    maintain.request();
    ASSERT_TRUE(turnUntil([&] { return turn > before; }));
    // The turn only says that the server has written; the client still has to read it. The result
    // is not checked here, because the lines below show what differs.
    turnUntil([&] { return maintain.isMaintaining() == closed && maintain.maintainMsg() == msg; });
    EXPECT_EQ(maintain.isMaintaining(), closed) << text;
    EXPECT_EQ(maintain.maintainMsg(), msg) << text;
  }
}

TEST(LoginRule, SaysWhatIsWrongWithANameOrPassword) {
  const std::string fifty(50, 'a');
  // The first fault found is the one told: something empty, then a wrong character, then the
  // name's length, then the password's. So a"bcd with the password x is blamed for its quote.
  // Names may have 4 to 50 characters and passwords 6 to 50. In the last case two and three
  // characters are enough, since each of these rare ones counts more than once.
  const std::tuple<std::string, std::string, std::string> cases[] = {
      {"ab", "", "名字或密码不能为空"},
      {"", "secret", "名字或密码不能为空"},
      {"ab c", "secret", "名字只能输入字母或者数字"},
      {"王五王五", "secret", "名字只能输入字母或者数字"},
      {"a\"bcd", "x", "名字只能输入字母或者数字"},
      {"abc", "secret", "名字长度少于4位，请重新尝试"},
      {"abcd", "12345", "密码长度少于6位，请重新尝试"},
      {"abcd", "123456", ""},
      {"a_b@|é", fifty, ""},
      {fifty + "a", "secret", "名字长度超过50位，请重新尝试"},
      {fifty, fifty + "a", "密码长度超过50位，请重新尝试"},
      {"𠀀𠀀", "𠀀𠀀𠀀", ""},
  };
  for (const auto& [name, password, fault] : cases) EXPECT_EQ(LoginRule::fault(name, password), fault) << name << " " << password;
  // Registering is stricter than logging in, which lets a name with a bar pass.
  EXPECT_EQ(LoginRule::registerFault("ann|1", "secret", "secret"), "名字只能输入字母或者数字");
  EXPECT_EQ(LoginRule::registerFault("anna", "secret", "secreT"), "密码不一致");
  EXPECT_EQ(LoginRule::registerFault("anna", "secret", "secret"), "");
}

TEST(CreationRoleRule, SaysWhatIsWrongWithALordsName) {
  // A Chinese character counts as two and a Latin one as one, with 14 as the limit: seven Chinese
  // ones just fit, and one digit more makes 15. A single space is accepted.
  const std::pair<std::string, std::string> cases[] = {
      {"", "游戏名字不能为空"}, {" ", ""},
      {"一二三四五六七", ""},   {"一二三四五六七1", "主公，您输入的字数超过上限，请重新尝试！"},
      {"abcdefghijklmn", ""},   {"abcdefghijklmno", "主公，您输入的字数超过上限，请重新尝试！"}};
  for (const auto& [name, fault] : cases) EXPECT_EQ(CreationRoleRule::fault(name), fault) << name;
}

namespace {
// The pages are removed in TearDown, before the destructor of Remembered resets the accounts and
// the toolkit below them.
struct LoginPages : Client, Remembered {
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    LoginFacade::init();
  }
  void TearDown() override { LayerManager::loginLayer->removeAll(); }
  // Logging off opens the login from its beginning, and with the memory cleared it goes by the
  // stored account.
  static void arrive() {
    startAnew();
    App::gameBus.sendMsg(GameEvent::LOG_OFF);
  }
  // No faster than the clock on the wall: the service needs its time, however busy the machine is.
  static bool comes(const std::string& text) {
    // The loop moves on by the same millisecond that was really waited; only the last of the three
    // expressions decides.
    return turnUntil([&] { return SDL_Delay(1), Loop::pass(0.001), shows(text); });
  }
};
}  // namespace

TEST_F(LoginPages, LogTheRememberedAccountInOrAskForWhatIsMissing) {
  std::atomic<int> logins = 0;
  std::string reply = R"({"label":"success","msg":"s1"})";
  LoopbackServer service([&](int client) {
    LoopbackServer::readHttp(client);
    LoopbackServer::write(client, http(reply));
    ++logins;
  });
  useAccounts(service);
  arrive();
  EXPECT_TRUE(comes("请输入账号"));
  const auto openAccounts = [] {
    dynamic_cast<SpriteButton&>(*findShown(screen->stage(), "login/lapBtn")).click({});
    Loop::pass(0.1);
  };
  const std::function<void()> waysOut[] = {[] { tap(Point{10, 10}); }, [] { WayBack::take(screen->stage()); }};
  // A tap beside the list and the way back must both close the list alone and leave the login page
  // open.
  for (const auto& leave : waysOut) {
    openAccounts();
    EXPECT_TRUE(shows("没有登录过的账号"));
    leave();
    EXPECT_FALSE(shows("没有登录过的账号"));
    EXPECT_TRUE(shows("请输入密码"));
  }

  // With a stored password the client logs in by itself, and the msg of the answer becomes the
  // session.
  store().flushAccount("wangwu", "secret1234", 7, "");
  arrive();
  EXPECT_TRUE(comes("点击更换"));
  EXPECT_TRUE(shows("wangwu"));
  EXPECT_FALSE(shows("请输入账号"));
  EXPECT_EQ(GameManager::systemVo.sessionId, "s1");
  EXPECT_EQ(GameManager::systemVo.zoneId, 7);

  // Without a password, but named like the device, so this logs in by itself, too.
  store().flushAccount("device7", "", 7, "");
  arrive();
  EXPECT_TRUE(comes("设备登录"));
  EXPECT_EQ(logins, 2);

  // Neither a password nor the device's name: the page fills in the name, asks for the password
  // and sends nothing.
  store().flushAccount("zhaoliu", "", 7, "");
  arrive();
  EXPECT_TRUE(comes("zhaoliu"));
  EXPECT_TRUE(shows("请输入密码"));
  EXPECT_EQ(logins, 2) << "not as this device";

  // No request is running now, so the reply can be changed under the server.
  reply = R"({"label":"fail","msg":"密码错误"})";
  LoginFacade::loginManager.loginGame("zhaoliu", "secret1");
  EXPECT_TRUE(comes("密码错误"));
  EXPECT_FALSE(shows("zhaoliu")) << "the inputs are away while the player reads";
  tap("确 定");
  EXPECT_TRUE(shows("zhaoliu"));
  // Seven dots for secret1, which was just refused and is still in the input; the ten below are
  // for secret1234, stored for wangwu.
  EXPECT_TRUE(shows("●●●●●●●")) << "nobody types his password again";
  openAccounts();
  tap("wangwu");
  EXPECT_TRUE(shows("●●●●●●●●●●")) << "the other's";
  for (const Msg<>& page : {LoginMsg::SHOW_LOGIN_REGISTER_VIEW, LoginMsg::SHOW_LOGIN_VIEW}) App::gameBus.sendMsg(page);
  EXPECT_TRUE(shows("wangwu") && shows("●●●●●●●●●●")) << "also when he comes back";
}

TEST_F(LoginPages, OneFollowsTheOtherAndTheVeilStaysUntilTheAnswer) {
  // The replies go out in the order of the requests: the failure belongs to the first login, the
  // success to the second.
  const std::string veil(LoadingWindow::loadingText),
      replies[] = {R"({"label":"fail","msg":"密码错误"})", R"({"label":"success","msg":"s1"})"};
  std::promise<void> slowLine;
  int turn = 0;
  LoopbackServer service([&](int client) {
    LoopbackServer::readHttp(client);
    // Holds the first answer back until both logins have been started.
    if (!turn) slowLine.get_future().wait();
    LoopbackServer::write(client, http(replies[turn++]));
  });
  useAccounts(service);
  arrive();
  ASSERT_TRUE(comes("请输入账号"));
  LoginFacade::loginManager.loginGame("wangwu", "secret1");
  // A question hides the veil, or the player could not answer it; once it is closed, the veil
  // returns because the login is still running.
  LoginAlert::show("是否退出游戏？", {}, LoginAlert::Cancel());
  EXPECT_FALSE(shows(veil));
  tap("取 消");
  EXPECT_TRUE(shows(veil)) << "it still runs";
  LoginFacade::loginManager.loginGame("wangwu", "secret2");
  // This question is open when the answers arrive, so the next page has to appear without closing
  // it.
  LoginAlert::show("是否退出游戏？", {}, LoginAlert::Cancel());
  slowLine.set_value();
  ASSERT_TRUE(comes("点击更换"));
  EXPECT_FALSE(shows("密码错误")) << "nobody waits for the first answer any more";
  EXPECT_FALSE(shows("请输入密码"));
  tap("取 消");
  EXPECT_FALSE(shows("是否退出游戏？")) << "the page has come under the question";
  // The login is over, so closing the question doesn't bring the veil back this time.
  EXPECT_FALSE(shows(veil));
}

TEST_F(LoginPages, WhoWouldLoseHisCityIsToldBeforeHeBegins) {
  std::atomic<int> logins = 0;
  LoopbackServer service([&](int client) {
    LoopbackServer::readHttp(client);
    LoopbackServer::write(client, http(R"({"label":"success","msg":"s1"})"));
    ++logins;
  });
  useAccounts(service);
  arrive();
  ASSERT_TRUE(comes("请输入账号"));
  // The device can't keep its id now, so a player without an account would not be recognised next
  // time.
  Phone::diskIsFull = true;
  // Refusing comes first, as it leads back to the same page with nothing sent; agreeing leaves the
  // page and logs in. Both inputs stay empty, which means playing as this device.
  for (const char* answer : {"取 消", "确 定"}) {
    ASSERT_TRUE(shows("请输入账号"));
    dynamic_cast<SpriteButton&>(*findShown(screen->stage(), "login/btnEnter")).click({});
    ASSERT_TRUE(shows("找不回您的城池"));
    EXPECT_EQ(logins, 0);
    tap(answer);
  }
  EXPECT_TRUE(comes("设备登录"));
  // The flag is static and would otherwise stay set for the tests that follow.
  Phone::diskIsFull = false;
}

TEST_F(LoginPages, TheListOfServersOpensWhereItWasLeft) {
  startAnew();
  // 23 groups with the newest on top, so the chosen one is the last but one, far down the list.
  LoginFacade::dataManager.initRegionalList(serverList(230));
  // Set after the list, which chooses the newest group itself.
  LoginFacade::dataManager.groupIndex = 1;
  App::gameBus.sendMsg(LoginMsg::SHOW_LOGIN_REGIONAL_VIEW);
  Loop::pass(0.1);
  EXPECT_TRUE(shows("11--20服"));
  // With the bracket, so that servers 110 to 119 don't match.
  EXPECT_TRUE(shows("赤壁11("));
  App::gameBus.sendMsg(LoginMsg::CLOSE_LOGIN_BG_VIEW);
}

TEST_F(LoginPages, TheEnterButtonStaysVisibleWhenItsPageIsShownAgain) {
  App::gameBus.sendMsg(LoginMsg::SHOW_LOGIN_ENTER_VIEW);
  // The page is shown again in the middle of a fade, when the button may be dim; the new fade must
  // not take that for its full brightness.
  Loop::pass(1.5);  // it fades in and out
  App::gameBus.sendMsg(LoginMsg::SHOW_LOGIN_ENTER_VIEW);
  float brightest = 0;
  // Four seconds in small steps: a single look could catch the button while it is faded out.
  for (int i = 0; i < 40; ++i) {
    Loop::pass(0.1);
    brightest = std::max(brightest, findShown(screen->stage(), "login/enterGame")->alpha());
  }
  EXPECT_GT(brightest, 0.9f);
  App::gameBus.sendMsg(LoginMsg::CLOSE_LOGIN_BG_VIEW);
}
