#include <nlohmann/json.hpp>

#include "game/assets/ArmyAssetManager.h"
#include "game/assets/Asset.h"
#include "game/assets/ModuleAssetManager.h"
#include "game/assets/ParticleDataManager.h"
#include "game/assets/PreLoaderManager.h"
#include "game/assets/ResidentAssetManager.h"
#include "runtime/Loop.h"
#include "runtime/Screen.h"
#include "runtime/files/Zlib.h"
#include "tests/support/TestFiles.h"

namespace {
struct Assets : testing::Test {
  void SetUp() override {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    screen = std::make_unique<Screen>("test", 60, 40);
    Clock::hold();
  }
  void atlas(const std::string& name) {
    files.picture("assets/ui/" + name + ".atf", 4, 4);
    files.write("assets/ui/" + name + ".xml", "<atlas><picture name='" + name + "/bg' w='2' h='2'/></atlas>");
  }
  static std::string url(const std::string& name) { return Asset::url + "ui/" + name + Asset::SUFFIX; }
  Callback<> note(const char* word) {
    return {&heard, [this, word] { heard.text += std::string(word) + " "; }};
  }

  size_t pages() const { return TexturePage::count() - before; }

  const size_t before = TexturePage::count();
  TestFiles files;
  std::unique_ptr<Screen> screen;
  struct : Object {
    std::string text;
  } heard;
};

std::string text(const std::string& bytes) {
  return std::string{static_cast<char>(bytes.size() >> 8), static_cast<char>(bytes.size())} + bytes;
}
}  // namespace

TEST(Asset, NamesAFileWithoutFolderAndEnding) {
  const std::pair<const char*, const char*> names[] = {{"assets/ui/common.atf", "common"},
                                                       {"a\\b.c.d_1", "b.c"},
                                                       {"my%20big%20map.map", "my big map"},
                                                       {"app-storage:/assets/x.png", "x"}};
  for (const auto& [url, name] : names) EXPECT_EQ(Asset::getName(url), name);
  for (const char* url : {"common", "ui/.atf", "a.b/common", "common.", "common.atlas"})
    EXPECT_THROW(Asset::getName(url), std::invalid_argument) << url;
}

TEST_F(Assets, AListIsThereWhenAllOfItIs) {
  for (const char* name : {"a", "b", "c"}) atlas(name);
  BaseAssetManager assets;
  const auto alone = [&](const std::string& url) { heard.text += url + (assets.hasAsset(url) ? " " : "? "); };
  const auto all = [&] {
    for (const char* name : {"a/bg", "b/bg", "c/bg"}) heard.text += assets.getTexture(name) ? "in " : "missing ";
  };
  assets.loadAssets(url("c"), {&heard, alone});
  assets.loadAssetList({url("a"), url("missing"), url("b"), url("c")}, {&heard, all});
  EXPECT_EQ(heard.text, "");
  Loop::turn();
  EXPECT_EQ(heard.text, "assets/ui/c.atf in in in ");
  assets.loadAssetList({url("b"), url("b")}, note("at once"));
  assets.loadAssetList({}, note("nothing"));
  EXPECT_EQ(heard.text, "assets/ui/c.atf in in in at once nothing ");
}

TEST_F(Assets, AWindowsAtlasStaysWhileAnotherWindowHoldsIt) {
  atlas("common"), atlas("mall");
  auto& assets = ModuleAssetManager::instance();
  const auto held = [&](const char* texture) { return static_cast<bool>(assets.getTexture(texture)); };
  assets.loadAssetList({url("common"), url("mall")});
  assets.loadAssetList({url("common")});
  Loop::turn();
  for (const char* name : {"common", "mall"}) assets.disposeOneTextureAtlas(url(name));
  EXPECT_TRUE(held("common/bg"));
  EXPECT_FALSE(held("mall/bg"));
  assets.disposeOneTextureAtlas(url("common"));
  EXPECT_FALSE(held("common/bg"));

  assets.loadAssetList({url("mall")}, note("loaded"));  // given back before it is in, and asked for again
  assets.disposeOneTextureAtlas(url("mall"));
  assets.loadAssetList({url("common")}, note("loaded"));
  assets.disposeOneTextureAtlas(url("common"));
  assets.loadAssetList({url("common")}, note("loaded"));
  Loop::turn();
  EXPECT_EQ(heard.text, "loaded loaded loaded ");
  EXPECT_FALSE(held("mall/bg"));
  EXPECT_TRUE(held("common/bg"));
  assets.disposeOneTextureAtlas(url("common"));
  assets.disposeOneTextureAtlas(url("unknown"));
  EXPECT_EQ(pages(), 0u);
}

TEST_F(Assets, ATrimTakesTheLatestAndAPurgeAll) {
  auto& assets = ArmyAssetManager::instance();
  for (int i = 0; i < 15; ++i) {
    files.picture("assets/card/" + std::to_string(i) + ".atf", 1, 1);
    assets.loadAssets("assets/card/" + std::to_string(i) + ".atf");
  }
  Loop::turn();
  assets.getTexture("0");
  assets.getTextures("1");
  assets.disposeMaxLimit();
  std::string left;
  for (int i = 0; i < 15; ++i) left += assets.hasAsset("assets/card/" + std::to_string(i) + ".atf") ? "x" : "-";
  EXPECT_EQ(left, "--xxxxxxxxxxxx-");
  assets.loadAssets("assets/card/0.atf");
  assets.purge();
  Loop::turn();
  EXPECT_TRUE(assets.getTexture("0"));
  EXPECT_EQ(pages(), 1u);
  assets.purge();
  assets.loadAssetList({"assets/card/0.atf"}, note("again"));
  Loop::turn();
  EXPECT_TRUE(assets.disposeOneTexture("0"));
  EXPECT_FALSE(assets.disposeOneTexture(""));
  EXPECT_EQ(heard.text, "again ");
  EXPECT_EQ(pages(), 0u);
}

TEST_F(Assets, ResidentOnesStayAndParticlesGoToTheirEffects) {
  auto& assets = ResidentAssetManager::instance();
  files.write("assets/particle/particle.byt", Zlib::deflate(R"({"pex_1": {"x": 1}})"));
  assets.addEnqueue("assets/particle/particle.byt");
  assets.loadQueue({});
  Loop::turn();
  assets.addByteArray("atk_data", "bytes");
  assets.addByteArray("particle", "damaged");
  EXPECT_EQ(ParticleDataManager::getParticleData("pex_1").at("x"), 1);
  EXPECT_EQ(assets.getByteArray("particle"), nullptr);
  EXPECT_THROW(assets.purge(), std::logic_error);
  EXPECT_EQ(*assets.getByteArray("atk_data"), "bytes");
  assets.removeByteArray("atk_data");
  EXPECT_EQ(assets.getByteArray("atk_data"), nullptr);
}

TEST_F(Assets, UpdatedFilesAreReadFromWhereTheyWereStored) {
  VersionData versions;
  const std::string list = text("assets/a.dat") + text("1") + text("../../etc/passwd") + text("2") + text("assets/b.dat") +
                           text("2") + text("assets/b.dat") + text("3");
  versions.initOriginVersion(Zlib::deflate(list));
  EXPECT_TRUE(versions.isOriginVersion("assets/b.dat", "3"));
  EXPECT_TRUE(versions.notOriginVersion("assets/b.dat", "2"));
  EXPECT_TRUE(versions.notOriginVersion("../../etc/passwd", "2"));
  versions.cloneNewVersion("the new list");
  versions.onUpdateComplete();
  EXPECT_EQ(Files::readStored("ver.dat"), std::nullopt);
  EXPECT_FALSE(versions.isOldVersion("assets/b.dat", "3"));
  versions.cloneNewVersion("the new list");
  versions.onUpdateComplete();
  EXPECT_EQ(Files::readStored("ver.dat"), "the new list");
  for (const std::string& damaged : {Zlib::deflate(list.substr(0, list.size() - 1)), Zlib::deflate(text("a")), list}) {
    EXPECT_THROW(versions.initOldVersion(damaged), std::runtime_error);
  }

  files.write("assets/tagged.dat", "installed");
  Files::write("assets/tagged.dat", "updated");
  VersionData::instance().tagInStorage("assets/tagged.dat");
  AssetManagerVersion assets;
  assets.addEnqueue("assets/tagged.dat");
  assets.loadQueue({});
  Loop::turn();
  EXPECT_EQ(*assets.getByteArray("tagged"), "updated");
}

TEST_F(Assets, ThePreloadListEndsAlsoWhenAFileIsMissing) {
  files.picture("assets/logo.png", 7, 3);
  files.write("assets/notes.txt", "text");
  auto& loader = PreLoaderManager::getInstance();
  for (const char* url : {"assets/logo.png", "assets/missing.dat", "assets/notes.txt"}) loader.addItem(url);
  const auto item = [&](const LoaderEvent& item) {
    const bool isPicture = item.url.ends_with("png");
    heard.text += isPicture ? std::to_string(item.data.to<Ref<Texture>>()->width()) : item.data.to<std::string>();
    heard.text += " " + std::to_string(loader.proNum()) + " ";
  };
  loader.itemComplete.add({&heard, item});
  loader.loadComplete.add(note("end"));
  EXPECT_EQ(loader.proNum(), 0);
  loader.load();
  LoaderManager::getInstance().load("assets/logo.png");  // already on its way
  LoaderManager::getInstance().load("assets/notes.txt", true);
  Loop::turn();
  EXPECT_EQ(heard.text, "7.000000 0.333333 text 1.000000 end ");
  loader.load();
  EXPECT_EQ(heard.text, "7.000000 0.333333 text 1.000000 end end ");
}
