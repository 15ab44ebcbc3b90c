#include <gtest/gtest.h>
#include <unistd.h>

#include "features/webView/GameWebView.h"
#include "game/platform/AneFace.h"
#include "game/platform/GameEntry.h"
#include "game/platform/PlatformConsts.h"
#include "game/platform/SdkFacade.h"
#include "game/window/names/Common.h"
#include "runtime/Loop.h"
#include "runtime/device/DesktopToolkit.h"
#include "tests/support/Client.h"

TEST(Platform, LeadsTheLauncherFromTheSplashToTheStart) {
  const std::filesystem::path memory = std::filesystem::temp_directory_path() / ("toolkit" + std::to_string(getpid()));
  const Ref<Toolkit> none = std::exchange(
      Extensions::toolkit, make<DesktopToolkit>(Toolkit::Start{.hotswapUrl = "http://u/", .platform = "uc_android"}, memory));
  static std::string road;
  GameEntry::entryInit = [] {
    road += "init(" + GameEntry::resVerUrl + GameEntry::resPlat + "," + PlatformConsts::platform + "," +
            PlatformConsts::platformMedia + ") ";
    SdkFacade::sdkCalls->startInit();
  };
  GameEntry::entryStart = [] { road += "start"; };

  AneFace::init();
  AneFace::splash();
  EXPECT_EQ(PlatformConsts::platform, "dev") << "answers come in later turns";
  for (int i = 0; i < 3; ++i) Loop::turn();
  EXPECT_EQ(road, "init(http://u/,uc_android,dev) start");

  EXPECT_EQ(AneFace::getDeviceId().size(), 32);
  EXPECT_EQ(DesktopToolkit({}, memory).getDeviceInfo().deviceId, AneFace::getDeviceId()) << "the same at the next start";
  Extensions::toolkit = none;
  PlatformConsts::platform = "dev";
  std::filesystem::remove(memory);
}

struct Purchase : Client {};

TEST_F(Purchase, ItsPageGoesWithTheWindowUnderIt) {
  static std::string shown;
  struct Page : WebView {
    bool open(const std::string& url) override { return shown = url, true; }
    void close() override { shown.clear(); }
  };
  const Ref<WebView> none = std::exchange(Extensions::webView, make<Page>());
  GameWebView::init();
  for (const char* url : {"https://pay.example/1", "https://pay.example/2"}) {
    GameWebView::createWebBrowser(url);
    Loop::pass(0.1);
    EXPECT_EQ(shown, url);
    WindowManager::closeWindow(WindowName::TEST_WINDOW);
    EXPECT_EQ(shown, "");
    EXPECT_FALSE(WindowManager::isOpen(WindowName::TEST_WINDOW));
  }
  Extensions::webView = none;
}
