// Every window that a feature has bound, opened and closed on two screens, with the sample art. A new one is covered without a
// line here.
#include "entry/FirstEnterGame.h"
#include "game/assets/Asset.h"
#include "game/assets/ModuleAssetManager.h"
#include "game/assets/ResidentAssetManager.h"
#include "pilot/Gallery.h"
#include "runtime/core/Random.h"
#include "runtime/files/Files.h"
#include "tests/support/Client.h"

namespace {
struct Registry : Client {
  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    screen->resize(114, 64);  // nobody looks: the software driver has less to paint
    Files::setFolders("assets", testing::TempDir());
    for (const char* font : {"fzzy_GBK", "test_fzhl"}) Fonts::bind(font, std::string("assets/assets/font/") + font + ".ttf");
    for (const auto& table : std::filesystem::directory_iterator("assets/assets/data")) {
      ResidentAssetManager::instance().addByteArray(table.path().stem(),
                                                    Files::read("assets/data/" + table.path().filename().string()));
    }
    ModuleAssetManager::instance().loadAssetList({Asset::url + "ui/common.atf", Asset::url + "ui/activityResource.atf"});
    Loop::pass(0.1);
    FirstEnterGame::initGame();
    Gallery::regist();
  }

  static void openAndClose(const std::string& name) {
    Random::seed(1);
    WindowManager::openWindow(name);
    Loop::pass(0.5);
    WindowManager::closeWindow(name);
    WindowManager::disposeAllWindow();
    Loop::pass(3);  // what fades or counts down has ended
  }
};

// Texts that reach over their box, as "text: in the window".
void collectOverflow(const DisplayObject& object, std::string& found) {
  if (!object.visible()) return;
  if (const auto* text = dynamic_cast<const TextField*>(&object); text && !text->shownText().empty()) {
    if (!text->area().grown(3).contains(text->textBounds())) found += text->shownText() + "; ";
  }
  if (const auto* group = dynamic_cast<const Sprite*>(&object)) {
    for (size_t i = 0; i < group->count(); ++i) collectOverflow(group->child(i), found);
  }
}
}  // namespace

TEST_F(Registry, EveryBoundWindowFitsAndLeavesNothingBehind) {
  for (const Rect& view : {Rect{0, 0, 1138, 640}, Rect{0, 0, 1138, 525}}) {
    GameManager::viewRect = view;
    screen->stage().setSize({view.w, view.h});
    for (const std::string& name : WindowManager::boundNames()) {
      SCOPED_TRACE(name + " on a screen " + std::to_string(static_cast<int>(view.h)) + " high");
      testing::internal::CaptureStderr();
      for (int i = 0; i < 2; ++i) openAndClose(name);  // what is made once for all windows is there now
      const std::string said = testing::internal::GetCapturedStderr();
      EXPECT_EQ(said.find("no texture"), said.npos) << said;

      const size_t objects = Object::live(), listeners = App::gameBus.count();
      const int timers = App::timer.count();
      WindowManager::openWindow(name);
      Loop::pass(0.5);
      if (const BaseWindow* window = WindowManager::getWindowView(name); window && window->isOpen()) {
        std::string overflow;
        collectOverflow(*window, overflow);
        EXPECT_EQ(overflow, "");
      }
      openAndClose(name);
      EXPECT_EQ(Object::live(), objects);
      EXPECT_EQ(App::gameBus.count(), listeners);
      EXPECT_EQ(App::timer.count(), timers);
    }
  }
  GameManager::viewRect = {0, 0, 1138, 640};
}
