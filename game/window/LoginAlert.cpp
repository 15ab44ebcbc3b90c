#include "game/window/LoginAlert.h"

#include <optional>

#include "game/core/GameManager.h"
#include "game/platform/AneFace.h"
#include "game/ui/LayerManager.h"
#include "game/ui/ScrollView.h"
#include "game/ui/UITools.h"
#include "game/window/BaseWindow.h"
#include "game/window/LoadingWindow.h"

namespace {
constexpr float frameW = 411, frameH = 280, middle = frameW / 2;

class Window : public BaseWindow {
 public:
  Window(const std::string& text, const Alert::Answer& ok, const std::string& okLabel,
         const std::optional<LoginAlert::Cancel>& cancel)
      : BaseWindow({.close = false, .type = WindowType::BASIC_SECOND_SMALL, .w = frameW, .h = frameH}) {
    setTitleImage("common/title/tipsTitle", 7);
    showWords(text);
    moveTo((GameManager::viewRect.w - frameW) / 2, (GameManager::viewRect.h - frameH) / 2);
    sure_ = &addButton(okLabel, cancel ? middle - 150 : middle - 65, "执行了弹出窗口的确定操作", ok);
    if (!cancel) return;
    cancel_ = &addButton(cancel->label, middle + 20, "执行了弹出窗口的取消操作", cancel->answer);
    cancel_->setMuted();
  }

  void press(bool yes) { (yes || !cancel_ ? sure_ : cancel_)->click({}); }

 private:
  // The server's notices are as long as they like.
  void showWords(const std::string& text) {
    constexpr float wide = frameW - 60, high = 110, bar = ScrollBar::width;
    ScrollView& view = content().add(
        UITools::createScroll({.x = 30 - bar, .y = 70, .w = wide + 2 * bar, .h = high}, {.stillIfFits = true, .bar = true}));
    GameText& words = view.content().add(make<Sprite>()).add(UITools::createTxt(text, {.w = wide}, Style::name.middle()));
    words.setGrow(Grow::Down);
    words.moveTo(bar, std::max(0.f, std::floor((high - words.height()) / 2)));
    view.stack();
  }
  BitmapButton& addButton(const std::string& label, float x, const char* note, const Alert::Answer& answer) {
    BitmapButton2& button = content().add(UITools::createBitmapButton2("", {.x = x, .y = 204, .w = 130, .h = 47}));
    button.setLabel(label, 24);
    button.onClick = [note, answer] {
      AneFace::logcat(note);
      LoginAlert::close();
      answer();
    };
    return button;
  }

  BitmapButton *sure_ = nullptr, *cancel_ = nullptr;
};

Ref<Sprite> shown;
WeakRef<Window> question;

void place(const Ref<Window>& window) {
  AneFace::logcat("弹出窗口被打开创建");
  LoginAlert::close();
  shown = make<Sprite>();
  const Rect& view = GameManager::viewRect;
  shown->add(UITools::createScale9Image("login/blackBg2", {.w = view.w, .h = view.h})).setAlpha(0.8f);
  shown->add(window);
  question = window;
  LayerManager::loginLayer->add(shown);
}
}  // namespace

void LoginAlert::show(const std::string& text, const Alert::Answer& ok, const std::string& okLabel) {
  LoadingWindow::close();
  place(make<Window>(text, ok, okLabel, std::nullopt));
}
void LoginAlert::show(const std::string& text, const Alert::Answer& ok, const Cancel& cancel, const std::string& okLabel) {
  place(make<Window>(text, ok, okLabel, cancel));
  LayerManager::loadingLayer->setVisible(false);  // what the player waited for is still on its way
}

bool LoginAlert::answer(bool yes) {
  const Ref<Window> asked = question.lock();
  if (!shown || !asked) return false;
  asked->press(yes);
  return true;
}

void LoginAlert::close() {
  const Ref<Sprite> old = std::exchange(shown, {});
  if (!old) return;
  AneFace::logcat("关闭了弹出窗口");
  old->removeFromParent();
  LayerManager::loadingLayer->setVisible(true);
}
