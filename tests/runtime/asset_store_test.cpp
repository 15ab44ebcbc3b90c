#include <nlohmann/json.hpp>
#include <pugixml.hpp>

#include "runtime/Loop.h"
#include "runtime/Screen.h"
#include "runtime/display/Shapes.h"
#include "runtime/files/AssetStore.h"
#include "runtime/files/Picture.h"
#include "runtime/text/Fonts.h"
#include "tests/support/TestFiles.h"

namespace {
struct Store : testing::Test {
  void SetUp() override {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    screen = std::make_unique<Screen>("test", 60, 40);
    screen->stage().setSize({60, 40});
    Clock::hold();
  }
  void load(std::initializer_list<const char*> names) {
    for (const char* name : names) store.addEnqueue(name);
    store.loadQueue({&store, [this](double part) { progress.push_back(part); }});
    Loop::turn();
  }
  uint32_t drawn(const char* name) {
    screen->stage().removeAll();
    screen->stage().add(make<Image>(store.getTexture(name)));
    return colour();
  }
  uint32_t colour() {
    const Pixels shot = screen->capture();
    return shot.data[0] << 16 | shot.data[1] << 8 | shot.data[2];
  }

  size_t pages() const { return TexturePage::count() - before; }

  const size_t before = TexturePage::count();
  TestFiles files;
  std::unique_ptr<Screen> screen;
  AssetStore store;
  std::vector<double> progress;
};
}  // namespace

TEST(Picture, OneThatClaimsGigabytesReachesNoDecoder) {
  const std::string png = std::string("\x89PNG\r\n\x1A\n\0\0\0\rIHDR\0\0\x75\x30\0\0\x75\x30", 24);
  const std::string jpeg = std::string(
      "\xFF\xD8\xFF\xE0\0\x04"
      "ab\xFF\xC2\0\x11\x08\xFF\xFF\xFF\xFF",
      17);
  for (const std::string& file : {png, jpeg}) {
    try {
      Picture::decode(file);
      ADD_FAILURE();
    } catch (const std::runtime_error& error) {
      EXPECT_STREQ(error.what(), "no picture of a usual size");
    }
  }
}

TEST_F(Store, LoadsABatchToItsEndWhateverFails) {
  files.picture("card/card_1.atf", 8, 6, 0xFF0000FF);
  files.write("card/broken.atf", "no picture");
  files.write("data/atk_data.dat", "bytes");
  files.write("a.json", R"({"x": 7})");
  files.write("b.xml", "<xml><item url='u'/></xml>");
  files.write("sound/coin.mp3", "no sound");
  testing::internal::CaptureStderr();
  load({"card/card_1.atf", "card/broken.atf", "none.dat", "data/atk_data.dat", "a.json", "b.xml", "sound/coin.mp3", "../x.atf"});
  const std::string log = testing::internal::GetCapturedStderr();
  for (const char* failed : {"card/broken.atf: ", "none.dat: ", "sound/coin.mp3: ", "../x.atf: "})
    EXPECT_NE(log.find(failed), log.npos) << failed;
  EXPECT_EQ(progress, (std::vector{1 / 8., 2 / 8., 3 / 8., 4 / 8., 5 / 8., 6 / 8., 7 / 8., 1.}));
  EXPECT_EQ(drawn("card_1"), 0xFF0000u);
  EXPECT_FALSE(store.getTexture("broken"));
  EXPECT_FALSE(store.getSound("coin"));
  EXPECT_EQ(store.getByteArray("none"), nullptr);
  EXPECT_EQ(*store.getByteArray("atk_data"), "bytes");
  EXPECT_EQ(store.getObject("a")->at("x"), 7);
  EXPECT_STREQ(store.getXml("b")->child("xml").child("item").attribute("url").value(), "u");
  EXPECT_THROW(store.addEnqueue("noending"), std::invalid_argument);
  progress.clear();
  load({});
  EXPECT_EQ(progress, std::vector{1.});
}

TEST_F(Store, CutsAnAtlasByItsDescription) {
  files.picture("ui/run.atf", 32, 16, 0x00FF00FF);
  files.write("ui/run.xml",
              R"(<atlas><picture name="run_10" x="0" y="0" w="4" h="4"/><picture name="run_9" x="4" y="0" w="5" h="4"/>
    <picture name="run_2" x="16" y="0" w="6" h="4" left="3" top="2" fullWidth="20" fullHeight="10"/>
    <picture name="walk" w="1" h="1"/></atlas>)");
  load({"ui/run.atf", "ui/run.xml"});
  const auto widths = [](const std::vector<Ref<Texture>>& textures) {
    std::vector<float> all;
    for (const auto& texture : textures) all.push_back(texture->width());
    return all;
  };
  EXPECT_EQ(widths(store.getTextures("run")), (std::vector<float>{20, 5, 4}));
  EXPECT_EQ(widths(store.getAtlas("run")), (std::vector<float>{20, 5, 4, 1}));
  EXPECT_EQ(store.getTexture("run_2")->trimmed(), (Rect{3, 2, 6, 4}));
  EXPECT_FALSE(store.getTexture("run"));
  EXPECT_EQ(pages(), 1u);
}

TEST_F(Store, AtlasesComeBackAfterALostContext) {
  const char* names[] = {"head_1", "head_2", "wide"};
  const uint32_t colours[] = {0xFF0000, 0x00FF00, 0x0000FF};
  for (int i = 0; i < 3; ++i) {
    files.picture(std::string("head/") + names[i] + ".atf", i == 2 ? 129 : 64, 64, colours[i] << 8 | 0xFF);
    files.write(std::string("head/") + names[i] + ".xml",
                std::string("<atlas><picture name='") + names[i] + "' x='2' y='2' w='60' h='60'/></atlas>");
  }
  load({"head/head_1.xml", "head/head_1.atf", "head/head_2.xml", "head/head_2.atf", "head/wide.xml", "head/wide.atf"});
  EXPECT_EQ(pages(), 3u);
  for (int i = 0; i < 3; ++i) EXPECT_EQ(drawn(names[i]), colours[i]);
  screen->loseContext();
  for (int i = 0; i < 3; ++i) EXPECT_EQ(drawn(names[i]), colours[i]) << "after a lost context";
  screen->stage().removeAll();
  store.purge();
  EXPECT_EQ(pages(), 0u);
}

TEST_F(Store, BindsFontsByTheirNames) {
  files.picture("font/digits.atf", 8, 8);
  files.write("font/digits.fnt",
              "<font><info size='8'/><common base='8'/><chars><char id='49' width='4' height='8' xadvance='4'/></chars></font>");
  load({"font/digits.fnt", "font/digits.atf", "font/none.ttf"});
  EXPECT_EQ(Fonts::named("digits")->glyph('1').advance, 0.5f);
  Fonts::bind("digits", BitmapFont());
}

TEST_F(Store, ItsTexturesOutliveTheContextAndTheStoreWhileTheyShow) {
  files.picture("a.png", 4, 4, 0x0000FFFF);
  load({"a.png"});
  EXPECT_EQ(drawn("a"), 0x0000FFu);
  screen->loseContext();
  EXPECT_EQ(colour(), 0x0000FFu);
  store.removeTexture("a");
  EXPECT_EQ(colour(), 0x0000FFu);
  screen->stage().removeAll();
  EXPECT_EQ(pages(), 0u);

  files.picture("a.png", 9, 9);  // an update came in between
  load({"a.png"});
  files.picture("a.png", 2, 2);
  screen->loseContext();
  EXPECT_EQ(drawn("a"), 0u);
}

TEST_F(Store, APurgeLeavesWhatIsOnItsWay) {
  files.write("old.dat", "old"), files.write("new.dat", "new"), files.write("never.dat", "never");
  load({"old.dat"});
  store.addEnqueue("new.dat");
  store.loadQueue({&store, [this](double part) { progress.push_back(part); }});
  store.addEnqueue("never.dat");
  store.purge();
  load({});
  EXPECT_EQ(progress, (std::vector{1., 1., 1.}));
  EXPECT_EQ(store.getByteArray("old"), nullptr);
  EXPECT_EQ(*store.getByteArray("new"), "new");
  EXPECT_EQ(store.getByteArray("never"), nullptr);
}
