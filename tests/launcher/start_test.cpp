#include <gtest/gtest.h>
#include <sys/wait.h>

#include "game/tables/Table.h"
#include "runtime/data/Md5.h"
#include "runtime/files/Zlib.h"
#include "sample/tables/SampleTables.h"
#include "tests/support/TestFiles.h"
#include "tests/support/UpdateHost.h"

namespace {
constexpr const char* toTheLogin = "wait 请输入账号";

// The real program, off screen and without pictures, with the game loaded into it.
struct Start : testing::Test {
  const TestFiles files;
  UpdateHost host{{{"/qurnsf/hotswap.xml", "<version><switch>0</switch></version>"}, {"/v1_3_1/ver.dat", Zlib::deflate("")}}};
  const std::filesystem::path build = std::filesystem::read_symlink("/proc/self/exe").parent_path();
  std::string said, log;  // by the pilot, and by the client

  Start() {
    files.write("settings.xml", "<xml><resPlat>qurnsf</resPlat></xml>");
    files.write("hotswap.xml", "<version><verName>1</verName></version>");
    files.write("ver.dat", Zlib::deflate(""));
    std::string tables;
    writeTables(files.folder / "app/assets/data");
    for (const TableFile* table : TableFile::all()) tables += "<preItem url='data/" + std::string(table->name) + ".dat'/>";
    files.write("assets/assets.xml", "<xml>" + tables + "</xml>");
  }

  // Whether the pilot gets to the end of this road.
  testing::AssertionResult flies(const std::string& road) {
    files.write("road", road);
    const std::string folder = files.folder.string(),
                      options = " --assets " + folder + "/app --storage " + folder + "/storage --host " + host.address();
    const std::string command = "SDL_VIDEODRIVER=offscreen SDL_AUDIODRIVER=dummy " + (build / "launcher").string() + options +
                                " --log - --pilot " + folder + "/app/road >" + folder + "/app/said 2>" + folder + "/app/log";
    const bool arrives = std::system(command.c_str()) == 0;
    said = Files::read("said"), log = Files::read("log");
    return (arrives ? testing::AssertionSuccess() : testing::AssertionFailure()) << said << log;
  }
  bool reachesTheLogin() const { return log.find("ms: 登录") != log.npos; }

  std::string shipped() const {
    std::error_code alreadyThere;
    std::filesystem::create_symlink(build / "gameClient.so", files.folder / "app/module", alreadyThere);
    return Files::read("module");
  }
  void store(const std::string& module) const {
    Files::write("gameClient.so", module);
    Files::write("game.ver", "<version><ver>" + md5(module) + "</ver><verName>2</verName></version>");
  }
};
}  // namespace

TEST_F(Start, AModuleThatDoesntLoadMakesWayForTheShippedOne) {
  store("no module");
  EXPECT_TRUE(flies(toTheLogin));
  EXPECT_TRUE(reachesTheLogin()) << log;
  EXPECT_FALSE(Files::readStored("gameClient.so"));
}

TEST_F(Start, AModuleThatNeverReachedTheLoginIsPassedOverOnceAndThenHasASecondChance) {
  store(shipped());
  Files::write("game.trial", md5(shipped()) + " 1");  // as a crash has left it
  EXPECT_TRUE(flies(toTheLogin) && reachesTheLogin()) << log;
  EXPECT_TRUE(Files::readStored("game.trial")) << "the stored module was started";
  EXPECT_TRUE(flies(toTheLogin) && reachesTheLogin()) << log;
  EXPECT_FALSE(Files::readStored("game.trial")) << "it wasn't";
}

TEST_F(Start, AModuleThatHadItsChancesIsNeitherStartedNorFetchedAgain) {
  store(shipped());
  Files::write("game.trial", md5(shipped()) + " 3");
  host.put("/qurnsf/hotswap.xml", "<version><ver>" + md5(shipped()) + "</ver><verName>2</verName></version>");
  EXPECT_TRUE(flies(toTheLogin) && reachesTheLogin()) << log;
  EXPECT_TRUE(Files::readStored("game.trial"));
}

TEST_F(Start, TheBackKeyLeavesAtOnceWhileItLoads) {
  EXPECT_FALSE(flies("key escape\npass 0.1"));
  EXPECT_NE(said.find("the client has ended"), said.npos) << said;
}

TEST_F(Start, AModuleForAnotherLauncherMakesWayForTheShippedOne) {
  std::string other = shipped();
  other.replace(other.find("fits launcher "), 20, "fits launcher 000000");
  store(other);
  EXPECT_TRUE(flies(toTheLogin));
  EXPECT_TRUE(reachesTheLogin()) << log;
  EXPECT_FALSE(Files::readStored("gameClient.so"));
}

TEST_F(Start, TheStoredModuleRunsFromMemory) {
  store(shipped());
  Files::write("game.trial", "another 3");  // whose failed starts don't count
  std::optional<std::string> trial;
  host.heard = [&](const std::string& path) {
    if (path == "/v1_3_1/ver.dat") trial = Files::readStored("game.trial");
  };
  EXPECT_TRUE(flies(toTheLogin));
  EXPECT_TRUE(reachesTheLogin()) << log;
  EXPECT_TRUE(Files::readStored("gameClient.so"));
  EXPECT_EQ(trial, md5(shipped()) + " 1") << "should it end before the login";
  EXPECT_FALSE(Files::readStored("game.trial"));
}

TEST_F(Start, ADamagedFileIsToldUntilItIsMended) {
  const std::pair<std::string, std::string> damages[] = {{"assets/data/item_data.dat", "数据表缺失或损坏: item_data"},
                                                         {"assets/assets.xml", "游戏文件已损坏: assets/assets.xml"}};
  for (const auto& [file, fault] : damages) {
    const std::string whole = Files::read(file);
    files.write(file, "damaged");
    host.heard = [&](const std::string& path) {
      if (path == "/api/game.php") files.write(file, whole);
    };
    EXPECT_TRUE(flies("bear faults\nwait " + fault + "\ntap 点击屏幕重试\nwait 请输入账号\npass 2"));
    EXPECT_EQ(std::ranges::count(host.asked(), "/api/count.php"), 3) << "what is tried again counts once";
  }
  EXPECT_FALSE(flies("expect 进入游戏")) << "a road ends with the first line that fails";
}

TEST_F(Start, WhatAnUpdateHasStoredAndIsDamagedNowMakesWayForTheShippedOne) {
  const std::string damaged[] = {"assets/assets.xml", "assets/data/item_data.dat"};
  const auto all = [&](const char* version) { return versionList({{damaged[0], version}, {damaged[1], version}}); };
  files.write("ver.dat", all("1"));
  host.put("/v1_3_1/ver.dat", all("2"));
  Files::write("ver.dat", all("2"));
  for (const std::string& file : damaged) Files::write(file, "damaged");
  EXPECT_TRUE(flies(toTheLogin));
  for (const std::string& file : damaged) EXPECT_FALSE(Files::readStored(file)) << "the next start fetches it again";
}

TEST_F(Start, PlayTellsWhatThePilotUnderstands) {
  ASSERT_TRUE(flies("help"));
  FILE* output = popen(SOURCE_FOLDER "/play --help", "r");
  std::string help;
  for (int c; (c = std::fgetc(output)) != EOF;) help += static_cast<char>(c);
  pclose(output);
  size_t commands = 0;
  std::istringstream lines(said);
  for (std::string line; std::getline(lines, line) && line != "help this list"; ++commands)
    EXPECT_NE(help.find(" " + line + "\n"), help.npos) << line;
  EXPECT_GT(commands, 10);
}
