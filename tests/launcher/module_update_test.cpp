#include <gtest/gtest.h>

#include "game/platform/pilot/FindShown.h"
#include "launcher/ModuleStore.h"
#include "launcher/ModuleUpdate.h"
#include "runtime/data/Md5.h"
#include "tests/support/Client.h"
#include "tests/support/TestFiles.h"
#include "tests/support/UpdateHost.h"

namespace {
struct Updating : Client {
  const TestFiles files;
  UpdateHost host;
  const Ref<LoadingView> view = showView();
  ModuleUpdate update{*view};
  std::optional<std::string> started;  // the module, empty for the one that came with the application

  Updating() {
    GameEntry::resVerUrl = host.address() + "/";
    GameEntry::resPlat = "plat";
    describe(md5("module"));
    host.put("/module", "module");
  }
  ~Updating() override {
    view->removeFromParent();
    GameEntry::resVerUrl = GameEntry::resPlat = "";
  }
  Ref<LoadingView> showView() const {
    std::string pictures;
    for (const char* name : {"confirmBg", "confirmBtn", "cancelBtn"})
      pictures += "<picture name='gameStart/" + std::string(name) + "' w='64' h='64'/>";
    files.write("assets/ui/gameStart.xml", "<atlas>" + pictures + "</atlas>");
    files.picture("assets/ui/gameStart.atf", 64, 64);
    const auto view = make<LoadingView>();
    screen->stage().add(view);
    Loop::pass(0.1);
    return view;
  }
  void describe(const std::string& digest) {
    host.put("/plat/hotswap.xml",
             "<version><ver>" + digest + "</ver><verName>2</verName><url>" + host.address() + "/module</url></version>");
  }
  void start() {
    update.start({view.get(), [this](const std::string& module) { started = module; }});
  }
  bool reads(const std::string& text) {
    return turnUntil([&] { return shows(text); });
  }
  bool starts(const std::string& module) {
    return turnUntil([&] { return started.has_value(); }) && started == module;
  }
};
}  // namespace

TEST_F(Updating, FetchesANewerModuleWhenThePlayerAgrees) {
  start();
  ASSERT_TRUE(reads("是否确定更新"));
  EXPECT_FALSE(ModuleStore::stored());
  tap("confirmBtn");
  EXPECT_TRUE(starts("module"));
  EXPECT_EQ(ModuleStore::stored().value().description.verName, "2");
  started.reset();
  start();
  EXPECT_TRUE(starts("module")) << "without a question";
}

TEST_F(Updating, EndsWithTheClientWhenHeDeclines) {
  start();
  ASSERT_TRUE(reads("是否确定更新"));
  EXPECT_FALSE(Loop::ended());
  tap("cancelBtn");
  EXPECT_TRUE(Loop::ended());
  EXPECT_FALSE(started || ModuleStore::stored());
}

TEST_F(Updating, StoresNothingThatIsDamagedAndTriesAgainWithATap) {
  describe(md5("another"));
  start();
  ASSERT_TRUE(reads("是否确定更新"));
  tap("confirmBtn");
  ASSERT_TRUE(reads("下载的文件已损坏"));
  EXPECT_TRUE(std::filesystem::is_empty(files.folder / "storage"));
  describe(md5("module"));
  tap("点击屏幕重试");
  ASSERT_TRUE(reads("是否确定更新"));
  tap("confirmBtn");
  EXPECT_TRUE(starts("module"));
}

TEST_F(Updating, TellsThatTheHostIsGoneAndGoesOnWhenItIsBack) {
  host.put("/plat/hotswap.xml", "<version");
  start();
  ASSERT_TRUE(reads("loaded hotswap.xml error"));
  GameEntry::resPlat = "away";
  tap("点击屏幕重试");
  ASSERT_TRUE(reads("请检查网络是否可用"));
  host.put("/away/hotswap.xml", "<version><verName>2</verName></version>");
  Loop::pass(5.1);  // also without a tap
  EXPECT_TRUE(reads("是否确定更新"));
}

TEST_F(Updating, TakesNoCodeOverAnUnprotectedConnection) {
  GameEntry::resVerUrl = "http://updates.example/";
  start();
  EXPECT_EQ(started, "");
  GameEntry::resVerUrl = host.address() + "/";
  host.put("/plat/hotswap.xml", "<version><verName>2</verName><url>http://127.0.0.1@updates.example/module</url></version>");
  start();
  ASSERT_TRUE(reads("是否确定更新"));
  tap("confirmBtn");
  EXPECT_TRUE(reads("更新地址不安全"));
}
