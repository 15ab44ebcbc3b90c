#include "features/webView/GameWebView.h"

#include "game/core/GameManager.h"
#include "game/ui/UITools.h"
#include "game/window/BaseWindow.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Common.h"
#include "runtime/device/Extensions.h"

namespace {
class SdkWindow : public BaseWindow {
 public:
  SdkWindow()
      : BaseWindow({.type = WindowType::BASIC_WITHOUT_LIGHT_BG, .w = GameManager::viewRect.w, .h = GameManager::viewRect.h}) {
    // Seen where the page opens in a browser beside the game.
    content().add(UITools::createTxt("请在网页中完成操作，然后关闭此窗口", {.y = mh() / 2, .w = mw(), .h = 40},
                                     Style::name.middle().level()));
  }

 private:
  void close() override {
    BaseWindow::close();
    Extensions::webView->close();
  }
};
}  // namespace

void GameWebView::init() { WindowManager::bind<SdkWindow>(WindowName::TEST_WINDOW); }

bool GameWebView::createWebBrowser(const std::string& url) {
  if (!Extensions::webView->open(url)) return false;
  WindowManager::openWindow(WindowName::TEST_WINDOW);
  return true;
}
