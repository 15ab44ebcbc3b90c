/*
 * Runs the whole client against a server in the same process. The suite starts both once and logs
 * in; before each test SetUp enriches the lord, lets the registered parts fill the world, and
 * waits until their answers are in. Server, files and login are shared by the suite, so what one
 * test does to the lord is still there for the next. Windows and what they open with are gathered
 * in openings_, which belongs to the single test.
 */
#include "tests/support/World.h"

#include <gmock/gmock.h>
#include <sstream>

#include "entry/gameClient.h"
#include "game/platform/GameEntry.h"
#include "game/platform/PlatformConsts.h"
#include "game/platform/pilot/Pilot.h"
#include "game/protocol/CommandCollector.h"
#include "game/protocol/Player.h"
#include "game/socket/GameSocketManager.h"
#include "launcher/Hosts.h"
#include "runtime/core/Random.h"
#include "runtime/device/Extensions.h"

namespace {
struct Phone : Toolkit {
  Info getDeviceInfo() override { return {"device7", "Phone"}; }
};

void bindFonts() {
  for (const auto& font : std::filesystem::directory_iterator("assets/assets/font"))
    Fonts::bind(font.path().stem().string(), font.path().string());
}
}  // namespace

// Parts register while static objects are being built, in no set order between files, so the map
// is made at the first call.
std::map<std::string, void (*)(World&)>& World::parts() {
  static std::map<std::string, void (*)(World&)> parts;
  return parts;
}

void World::SetUpTestSuite() {
  // SDL reads the drivers when it starts, so they must be set before the Screen is made.
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  setenv("TZ", "UTC", 1);
  Random::seed(1);
  server_.emplace(standin::Settings{.began = mondayMorning});
  files_.emplace();
  // After files_, whose constructor has set folders of its own. The art is read from the real
  // assets; what the client stores goes to the temporary folder.
  Files::setFolders("assets", files_->folder / "storage");
  Hosts::read("assets", "http://127.0.0.1:" + std::to_string(server_->server.webPort()));
  PlatformConsts::platform = GameEntry::SETTINGS.document_element().child("platform").text().get();
  Extensions::toolkit = make<Phone>();
  bindFonts();
  screen = new Screen("test", width, height);
  gameClient::getInstance().start();
  (*server_)("quest 0");  // he has long outgrown the guide
  (*server_)("sign 0");
  enter();
}

void World::enter() {
  // The same seed each time, so that the offer is the same whatever was drawn before.
  Random::seed(1);  // a new lord is offered a name and a portrait
  std::istringstream road("login");
  std::ostringstream said;
  ASSERT_TRUE(Pilot(*screen).fly(road, said)) << said.str();
}

void World::TearDownTestSuite() {
  // The client hangs up before its server is gone.
  App::socket.closeSocket();
  Client::TearDownTestSuite();
  files_.reset();
  server_.reset();
}

void World::SetUp() {
  for (const char* line : {"level 60", "vip 4", "give 1 500000", "give 2 400000", "give 3 400000"}) tell(line);
  for (const auto& [file, fill] : parts()) fill(*this);
  Loop::pass(1);
  settle();
  Loop::pass(1.5);
  WindowManager::disposeAllWindow();  // the news of a raid open by themselves
}

void World::comeAgain() {
  // The server drops the line; a second later the client's notice is up, and its button must be
  // tapped before logging in again.
  tell("close");
  Loop::pass(1);
  tap("确 定");
  enter();
}

void World::enlarge() {
  tell("enlarge");
  comeAgain();
  // Set before the parts run again, as name and amount ask for it. The openings are cleared, or
  // each would be listed twice.
  isLargest_ = true;
  openings_.clear();
  World::SetUp();
}

void World::TearDown() {
  Client::TearDown();
  // Whatever the client reported to the server as an error fails the test, even if its own checks
  // passed.
  EXPECT_THAT((*server_)("reports"), testing::HasSubstr("\"errors\":[]"));
}

void World::settle() {
  static int answers = 0;
  static const bool counts = (App::socket.addCMD<U9996>([](const U9996&) { ++answers; }), true);
  // U9996 answers P9996 after what was sent before it. If the frame is refused, time passes and it
  // is tried again; without a connection there is nothing to wait for.
  for (int before = answers; counts && App::socket.isSocketConnected() && before == answers;) {
    if (App::socket.sendFrame(CommandCollector::encode(P9996()))) EXPECT_TRUE(turnUntil([&] { return answers > before; }));
    else Loop::pass(0.1);  // there have been too many in a second
  }
  Loop::pass(0.1);
}

std::string World::tell(const std::string& line) { return (*server_)(line); }

std::vector<Value> World::openings(const std::string& window) const {
  const auto found = openings_.find(window);
  // A window nobody mentioned gets one empty Value, to be opened without data. One named by leaves
  // gets an empty list, so it isn't opened.
  return found == openings_.end() ? std::vector<Value>(1) : found->second;
}
