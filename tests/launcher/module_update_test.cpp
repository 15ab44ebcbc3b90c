/*
 * Runs the whole module update against a small host inside the test: reading the description,
 * asking the player, fetching, checking, storing and starting. The fixture puts up the loading
 * view, points the client at that host and records which module is started. The tests turn the
 * loop until an expected text or start appears, then change what the host serves or tap to try
 * again.
 */
#include <gtest/gtest.h>

#include "game/platform/pilot/FindShown.h"
#include "launcher/ModuleStore.h"
#include "launcher/ModuleUpdate.h"
#include "runtime/data/Md5.h"
#include "tests/support/Client.h"
#include "tests/support/TestFiles.h"
#include "tests/support/UpdateHost.h"

namespace {
// The order of the members matters. The view is built from pictures written through files, and the
// update holds a reference to the view.
struct Updating : Client {
  const TestFiles files;
  UpdateHost host;
  const Ref<LoadingView> view = showView();
  ModuleUpdate update{*view};
  // No value means that nothing was started yet, which is different from an empty string.
  std::optional<std::string> started;  // the module, empty for the one that came with the application

  Updating() {
    GameEntry::resVerUrl = host.address() + "/";
    GameEntry::resPlat = "plat";
    describe(md5("module"));
    host.put("/module", "module");
  }
  ~Updating() override {
    // The view was added to the shared stage and the addresses are static, so both would otherwise
    // reach the next test.
    view->removeFromParent();
    GameEntry::resVerUrl = GameEntry::resPlat = "";
  }
  Ref<LoadingView> showView() const {
    std::string pictures;
    for (const char* name : {"confirmBg", "confirmBtn", "cancelBtn", "bar"})
      pictures += "<picture name='gameStart/" + std::string(name) + "' w='64' h='64'/>";
    files.write("assets/ui/gameStart.xml", "<atlas>" + pictures + "</atlas>");
    files.picture("assets/ui/gameStart.atf", 64, 64);
    const auto view = make<LoadingView>();
    screen->stage().add(view);
    // The atlas is loaded by the loop, so the view gets a moment before a test looks for its
    // buttons.
    Loop::pass(0.1);
    return view;
  }
  // The digest is given apart from the module the host serves, so that a test can make the two
  // disagree.
  void describe(const std::string& digest, const std::string& path = "/module") {
    host.put("/plat/hotswap.xml",
             "<version><ver>" + digest + "</ver><verName>2</verName><url>" + host.address() + path + "</url></version>");
  }
  void start() {
    update.start({view.get(), [this](const std::string& module) { started = module; }});
  }
  bool reads(const std::string& text) {
    return turnUntil([&] { return shows(text); });
  }
  bool starts(const std::string& module) {
    // It waits for any start and compares afterwards, so a wrong module fails at once.
    return turnUntil([&] { return started.has_value(); }) && started == module;
  }
};
}  // namespace

TEST_F(Updating, TheViewShowsHowFarTheGameIsAndGoesWhenItIsThere) {
  const auto bar = [this] {  // the part of it that is full
    float part = 0;
    const auto& panel = dynamic_cast<const Sprite&>(view->child(1));
    for (size_t i = 0; i < panel.count(); ++i)
      if (const auto clip = panel.child(i).clip()) part = clip->w / panel.child(i).width();
    return std::lround(100 * part);
  };
  view->change({.tip = "进军", .barTip = "洛阳", .loaded = 30, .total = 40});
  EXPECT_LT(bar(), 50) << "it doesn't jump";
  Loop::pass(3);
  EXPECT_EQ(bar(), 75);
  int tries = 0;
  view->change({.tip = "城门已关", .tryAgain = {view.get(), [&] { ++tries; }}});
  // The first tap uses up the offer to try again, so the second one, on the tip, must not count.
  tap("点击屏幕重试"), tap("进军");
  EXPECT_EQ(tries, 1);
  EXPECT_EQ(bar(), 75);
  EXPECT_FALSE(shows("城门已关") || shows("点击屏幕重试"));

  const auto page = make<TexturePage>(Pixels(2, 2));
  view->change({.detailType = EntryLoadingViewEvent::CHANGE_BG, .picture = make<Texture>(page)});
  Loop::pass(0.5);
  const auto& scenery = dynamic_cast<const Sprite&>(view->child(0));
  EXPECT_EQ(scenery.count(), 1u) << "only the new picture";
  // The narrowest screen leaves only 120 units beside a tip that is 680 wide.
  for (const Point size : {Point{800, 600}, Point{1138, 500}, Point{1138, 640}}) {
    screen->stage().setSize(size);
    Loop::pass(0.1);
    EXPECT_TRUE(scenery.bounds().grown(0.1f).contains(Rect{0, 0, size.x, size.y})) << "it covers a screen of any shape";
    const Rect tip = findShown(*view, "进军")->toStage().bounds({0, 0, 680, 34});
    EXPECT_TRUE((Rect{0, 0, size.x, size.y}).contains(tip));
  }
  view->change({.detailType = EntryLoadingViewEvent::HIDE_LOADING_VIEW});
  tap("进军");
  EXPECT_TRUE(view->onStage());
  Loop::pass(0.5);
  EXPECT_FALSE(view->onStage());
}

TEST_F(Updating, FetchesANewerModuleWhenThePlayerAgrees) {
  start();
  ASSERT_TRUE(reads("是否确定更新"));
  EXPECT_FALSE(ModuleStore::stored());
  const Rect button = shownPart(*findShown(screen->stage(), "confirmBtn"));
  // The finger goes down inside the button but is lifted 40 above its upper edge, which is no tap.
  drag({button.x + 5, button.y + 5}, {button.x + 5, button.y - 40}), finger(Touch::Ended, {button.x + 5, button.y - 40});
  EXPECT_TRUE(shows("是否确定更新")) << "he has thought better of it";
  tap("confirmBtn");
  EXPECT_TRUE(starts("module"));
  EXPECT_TRUE(shows("请耐心等待100%"));
  EXPECT_FALSE(shows("是否确定更新"));
  EXPECT_EQ(ModuleStore::stored().value().description.verName, "2");
  started.reset();
  start();
  EXPECT_TRUE(starts("module")) << "without a question";
  started.reset();
  GameEntry::resVerUrl = "http://updates.example/";
  start();
  // This is checked without turning the loop: the stored module starts directly, with no request
  // to wait for.
  EXPECT_EQ(started, "module") << "nor does he need the host";
}

TEST_F(Updating, EndsWithTheClientWhenHeDeclines) {
  start();
  ASSERT_TRUE(reads("是否确定更新"));
  EXPECT_FALSE(Loop::ended());
  tap("cancelBtn");
  EXPECT_TRUE(Loop::ended());
  // There is no value at all, so the shipped module wasn't started in its place either.
  EXPECT_FALSE(started || ModuleStore::stored());
}

TEST_F(Updating, StoresNothingThatIsDamagedAndTriesWhatTheHostThenNames) {
  // The host serves nothing under this path, so the description is read but the fetch fails.
  describe(md5("module"), "/moved");
  start();
  ASSERT_TRUE(reads("是否确定更新"));
  tap("confirmBtn");
  ASSERT_TRUE(reads("请检查网络是否可用"));
  // Each new attempt reads the description again. This one names a reachable module with a digest
  // that doesn't fit, so nothing may be written.
  describe(md5("another"));
  tap("点击屏幕重试");
  ASSERT_TRUE(reads("下载的文件已损坏")) << "he has agreed already";
  EXPECT_TRUE(std::filesystem::is_empty(files.folder / "storage"));
  describe(md5("module"));
  tap("点击屏幕重试");
  EXPECT_TRUE(starts("module"));
}

TEST_F(Updating, TellsThatTheDiskTakesNothing) {
  const std::filesystem::path storage = files.folder / "storage";
  std::filesystem::remove_all(storage);
  // A plain file now has the name of the folder, so nothing can be created beneath it. Once it is
  // removed, the next attempt succeeds.
  std::ofstream(storage) << "no folder";
  start();
  ASSERT_TRUE(reads("是否确定更新"));
  tap("confirmBtn");
  ASSERT_TRUE(reads("写入主文档失败"));
  EXPECT_FALSE(started);
  std::filesystem::remove(storage);
  tap("点击屏幕重试");
  EXPECT_TRUE(starts("module"));
}

TEST_F(Updating, TellsThatTheHostIsGoneAndGoesOnWhenItIsBack) {
  host.put("/plat/hotswap.xml", "<version");
  start();
  ASSERT_TRUE(reads("loaded hotswap.xml error"));
  // The platform is part of the path, and the host has nothing there yet.
  GameEntry::resPlat = "away";
  tap("点击屏幕重试");
  ASSERT_TRUE(reads("请检查网络是否可用"));
  host.put("/away/hotswap.xml", "<version><verName>2</verName></version>");
  // The update tries again by itself after about five seconds.
  Loop::pass(5.1);  // also without a tap
  EXPECT_TRUE(reads("是否确定更新"));
}

TEST_F(Updating, TakesNoCodeOverAnUnprotectedConnection) {
  GameEntry::resVerUrl = "http://updates.example/";
  start();
  // With nothing stored, the shipped module starts at once.
  EXPECT_EQ(started, "");
  GameEntry::resVerUrl = host.address() + "/";
  // What stands before the @ in a URL is user info. The real host is the name after it, although
  // the address begins like one of this machine.
  host.put("/plat/hotswap.xml", "<version><verName>2</verName><url>http://127.0.0.1@updates.example/module</url></version>");
  start();
  ASSERT_TRUE(reads("是否确定更新"));
  tap("confirmBtn");
  EXPECT_TRUE(reads("更新地址不安全"));
}
