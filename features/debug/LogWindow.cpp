#include "features/debug/LogWindow.h"

#include "game/core/GameManager.h"

namespace {
constexpr float longest = 5000;  // of all lines; then it begins anew
std::vector<std::string> early;
}  // namespace

LogWindow::LogWindow() : lines_(UITools::createScroll({.w = width, .h = GameManager::viewRect.h}, {.bar = true})) {
  const float bottom = GameManager::viewRect.h;
  add(make<Quad>(width, bottom, 0x000000));
  add(lines_);
  BitmapButton2& clean = add(UITools::createBitmapButton2("清屏", {.x = width - 100, .y = bottom - 40, .w = 80, .h = 40}));
  clean.onClick = [this] { clear(); };
  lock_ = UITools::createBitmapButton2("锁屏", {.x = width - 100, .y = bottom - 80, .w = 80, .h = 40});
  lock_->onClick = [this] { setLocked(!locked_); };
  add(lock_);
  for (const std::string& html : std::exchange(early, {})) addChatData(html);
}

void LogWindow::keep(const std::string& html) { early.push_back(html); }

void LogWindow::addChatData(const std::string& html) {
  lines_->content().add(
      UITools::createAutoTxt(Html::markup(html), {.w = width - 24, .h = 18}, Style::note.in(0xFFFF00), Grow::Down));
  lines_->stack();
  if (!locked_) showLast();
  if (lines_->content().height() > longest) clear();
}

void LogWindow::setLocked(bool locked) {
  locked_ = locked;
  lock_->setLabel(locked ? "解屏" : "锁屏");
}

void LogWindow::removedFromStage() {
  setLocked(false);
  showLast();
}
