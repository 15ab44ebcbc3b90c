/*
 * Runs the update of the game's files against a local host, with one folder standing for what the
 * application ships and another for what was stored earlier. A test writes version lists and files
 * on these sides, starts the update and waits until it completes or offers to try again. It then
 * compares the requests the host received with what is now in storage. In these tests files.write
 * fills the shipped side and Files::write the stored one.
 */
#include <gtest/gtest.h>

#include "entry/Download.h"
#include "entry/GameUpdate.h"
#include "game/assets/AssetManagerNew.h"
#include "game/platform/GameEntry.h"
#include "runtime/data/Amf3.h"
#include "runtime/files/Zlib.h"
#include "runtime/sound/Sound.h"
#include "tests/support/TestFiles.h"
#include "tests/support/UpdateHost.h"

namespace {
// Each test has an application with the tables a and b in version 1; what is loaded from storage is known for the whole run, so
// that each has files of its own.
struct Resources : testing::Test, Object {
  // Members are destroyed in reverse, so the update goes before the host it asks and the folder it
  // writes to.
  const TestFiles files;
  UpdateHost host;
  GameUpdate update;
  bool complete = false;
  std::string told;
  Callback<> tryAgain;

  Resources() {
    GameEntry::resVerUrl = host.address() + "/";
    GameEntry::loadingViewChange = {this, [this](const EntryLoadingViewEvent& event) {
                                      // A tip stays until another replaces it, while tryAgain
                                      // follows each event and is empty again as soon as one comes
                                      // without it.
                                      if (event.tip) told = *event.tip;
                                      tryAgain = event.tryAgain;
                                    }};
  }
  ~Resources() override { GameEntry::resVerUrl.clear(); }

  // An offered retry also ends the wait, so a failed update returns false at once and told says
  // why.
  bool completes() {
    update.start({this, [this] { complete = true; }});
    return turnUntil([this] { return complete || tryAgain; }) && complete;
  }
  // Only a file to be read from storage gets another path here; one that is used as shipped keeps
  // its own.
  static bool isStored(const std::string& path) { return VersionData::instance().convertUrl(path) != path; }
};
}  // namespace

TEST_F(Resources, FetchesWhatIsNeitherShippedNorStored) {
  const std::string shipped = "assets/u1/shipped", stored = "assets/u1/stored", lost = "assets/u1/lost",
                    changed = "assets/u1/changed";
  files.write("ver.dat", versionList({{shipped, "1"}, {stored, "1"}, {lost, "1"}, {changed, "1"}}));
  // Four ways to differ: shipped has the host's version in the application, stored has it in
  // storage, lost is in the stored list but not on disk, and changed is no longer in the host's
  // list. Only lost has to be fetched. The older copy of shipped in storage is not used.
  const std::string old = versionList({{shipped, "0"}, {stored, "2"}, {lost, "2"}, {changed, "2"}});
  Files::write("ver.dat", old);
  Files::write(shipped, "older");
  Files::write(stored, "2");
  host.put("/v1_3_1/ver.dat", versionList({{shipped, "1"}, {stored, "2"}, {lost, "2"}}));
  host.put("/v1_3_1/" + lost, "2");
  ASSERT_TRUE(completes()) << told;
  EXPECT_EQ(host.asked(), (std::vector<std::string>{"/v1_3_1/ver.dat", "/v1_3_1/" + lost}));
  EXPECT_EQ(Files::readStored(lost), "2");
  EXPECT_EQ(Files::readStored("ver.dat"), old) << "a lost file makes no new list";
  EXPECT_FALSE(isStored(shipped));
  EXPECT_TRUE(isStored(stored) && isStored(lost));
}

TEST_F(Resources, StoresTheListWithTheFirstUpdate) {
  const std::string same = "assets/u2/same", changed = "assets/u2/changed";
  files.write("ver.dat", versionList({{same, "1"}, {changed, "1"}}));
  const std::string latest = versionList({{same, "1"}, {changed, "2"}});
  host.put("/v1_3_1/ver.dat", latest);
  EXPECT_FALSE(completes());
  EXPECT_TRUE(told.starts_with("ioError-" + host.address() + "/v1_3_1/" + changed + "?v=")) << told;
  // Reading the requests also empties the list, so the next comparison sees only those made after
  // the retry.
  host.asked();
  host.put("/v1_3_1/" + changed, "2");
  tryAgain();
  ASSERT_TRUE(turnUntil([this] { return complete; }));
  EXPECT_EQ(host.asked(), std::vector<std::string>{"/v1_3_1/" + changed}) << "it goes on where it failed";
  EXPECT_EQ(Files::readStored("ver.dat"), latest);
  EXPECT_TRUE(isStored(changed) && !isStored(same));
}

TEST_F(Resources, ALaterUpdateFetchesWhatHasChangedSinceTheOneBefore) {
  const std::string same = "assets/u5/same", changed = "assets/u5/changed";
  files.write("ver.dat", versionList({{same, "1"}, {changed, "1"}}));
  // Both files differ from the shipped version 1, but the stored list already has them at 2. The
  // comparison must be with that list, or same would be fetched again.
  Files::write("ver.dat", versionList({{same, "2"}, {changed, "2"}}));
  for (const std::string& file : {same, changed}) Files::write(file, "2");
  const std::string latest = versionList({{same, "2"}, {changed, "3"}});
  host.put("/v1_3_1/ver.dat", latest);
  host.put("/v1_3_1/" + changed, "3");
  ASSERT_TRUE(completes()) << told;
  EXPECT_EQ(host.asked(), (std::vector<std::string>{"/v1_3_1/ver.dat", "/v1_3_1/" + changed}));
  EXPECT_EQ(Files::readStored(changed), "3");
  EXPECT_EQ(Files::readStored("ver.dat"), latest);
  EXPECT_TRUE(isStored(changed) && isStored(same));
}

TEST_F(Resources, GoesOnOnceThereIsRoomForThem) {
  const std::string file = "assets/u6/file";
  files.write("ver.dat", versionList({{file, "1"}}));
  host.put("/v1_3_1/ver.dat", versionList({{file, "2"}}));
  host.put("/v1_3_1/" + file, "2");
  const auto storage = files.folder / "storage";
  for (const std::string& path : {file, std::string("ver.dat")})
    std::filesystem::create_directories(storage / path / "in the way");
  EXPECT_FALSE(completes());
  for (const std::string& path : {file, std::string("ver.dat")}) {
    EXPECT_NE(told.find("存储空间不足"), told.npos) << told;
    std::filesystem::remove_all(storage / path);
    ASSERT_TRUE(tryAgain) << path;
    // Emptied before the call, so that the wait below ends on a new offer and not on the old one.
    std::exchange(tryAgain, {})();
    ASSERT_TRUE(turnUntil([this] { return complete || tryAgain; }));
  }
  EXPECT_TRUE(complete);
  EXPECT_EQ(Files::readStored(file), "2");
}

TEST_F(Resources, StoresNothingThatIsDamagedAndTrustsNoStoredFileThatHasBecomeSo) {
  const std::string table = "assets/data/systemOpen_data.dat", whole = Zlib::deflate(std::string(4, '\0'));
  files.write("ver.dat", versionList({{table, "1"}}));
  host.put("/v1_3_1/ver.dat", versionList({{table, "2"}}));
  // Nothing at all, a stream cut in half, a sound stream whose content doesn't fit the table, and
  // a page in place of the file. Each is refused and nothing is stored.
  for (const std::string& damaged : {std::string(), whole.substr(0, whole.size() / 2), whole, std::string("<html>")}) {
    host.put("/v1_3_1/" + table, damaged);  // the third has half a row
    tryAgain ? tryAgain() : update.start({this, [this] { complete = true; }});
    tryAgain = nullptr;
    ASSERT_TRUE(turnUntil([this] { return complete || tryAgain; }));
    EXPECT_TRUE(told.starts_with("下载的文件已损坏: " + table)) << told;
    EXPECT_FALSE(Files::readStored(table));
  }
  // An empty table, properly packed, is valid: no rows is not damage.
  host.put("/v1_3_1/" + table, Zlib::deflate(""));
  tryAgain();
  ASSERT_TRUE(turnUntil([this] { return complete; }));

  files.picture("a.png", 4, 4), files.sound("a.wav", 1);
  const std::string picture = Files::read("a.png"), map = Amf3::write(Amf3Object{"vo.MapData", {{"assetsId", 1}}});
  // The content decides and not the ending: a picture passes as atf and png, and a wav under the
  // name of an mp3.
  const std::pair<const char*, std::string> others[] = {{"1.map", map},
                                                        {"a.fnt", "<font/>"},
                                                        {"a.xml", "<atlas/>"},
                                                        {"a.atf", picture},
                                                        {"a.png", picture},
                                                        {"a.mp3", Files::read("a.wav")},
                                                        {"particle.byt", Zlib::deflate("{}")}};
  Sound::openDevice();
  for (const auto& [other, good] : others) {
    EXPECT_EQ(faultOf(other, good), "") << other;
    for (const std::string& bad : {std::string(), std::string("<html>"), Zlib::deflate("<html>")})
      EXPECT_NE(faultOf(other, bad), "") << other;
  }

  files.write("assets/u3.json", "{\"shipped\": 1}");
  // The stored copy breaks off in the middle. Loading falls back to the shipped one, so the object
  // is there, and the stored file is removed.
  Files::write("assets/u3.json", "{\"stor");
  VersionData::instance().tagInStorage("assets/u3.json");
  AssetManagerNew assets;
  bool loaded = false;
  assets.loadAssets("assets/u3.json", {this, [&] { loaded = true; }});
  ASSERT_TRUE(turnUntil([&] { return loaded; }));
  ASSERT_TRUE(assets.getObject("u3"));
  EXPECT_FALSE(Files::readStored("assets/u3.json")) << "the next start fetches it again";
}

TEST_F(Resources, WritesOnlyBelowTheAssets) {
  files.write("ver.dat", versionList({}));
  // Outside the folder, out of it by two dots, with an empty or single-dot part, without a name,
  // and absolute. The update completes but asks for the list alone and stores nothing.
  const std::vector<std::pair<std::string, std::string>> outside{
      {"game.ver", "1"}, {"assets/../game.ver", "1"}, {"assets//a", "1"}, {"assets/./a", "1"}, {"assets/", "1"}, {"/etc/a", "1"}};
  host.put("/v1_3_1/ver.dat", versionList(outside));
  EXPECT_TRUE(completes()) << told;
  EXPECT_EQ(host.asked().size(), 1);
  EXPECT_TRUE(std::filesystem::is_empty(files.folder / "storage"));
}

TEST_F(Resources, ADamagedListIsNotTaken) {
  const std::string file = "assets/u4/file";
  files.write("ver.dat", versionList({{file, "1"}}));
  host.put("/v1_3_1/ver.dat", "no list");
  EXPECT_TRUE(completes()) << "with the one that came with the application";
  EXPECT_FALSE(Files::readStored("ver.dat"));
  complete = false;
  Files::write(file, "2");
  Files::write("ver.dat", versionList({{file, "2"}}));
  // A second update, as at the next start. The host still sends no usable list, so the stored one
  // with version 2 takes the place of the shipped one.
  GameUpdate again;
  again.start({this, [this] { complete = true; }});
  EXPECT_TRUE(turnUntil([this] { return complete; })) << "with the stored one";
  EXPECT_TRUE(isStored(file));
}

TEST_F(Resources, AStoredListThatCantBeReadIsMissing) {
  files.write("ver.dat", versionList({}));
  // A folder in place of the list makes reading it fail; the update then goes by the shipped list.
  std::filesystem::create_directory(files.folder / "storage/ver.dat");
  host.put("/v1_3_1/ver.dat", versionList({}));
  EXPECT_TRUE(completes()) << told;
}

TEST_F(Resources, TellsThatTheApplicationHasNoList) {
  EXPECT_FALSE(completes());
  EXPECT_EQ(told, "readAppFile Error:ver.dat");
}
