/*
 * Builds a black panel as high as the view, with a scrolling list of lines and two buttons, one to
 * empty it and one to hold its position. New lines go in at the end and pull the view down unless
 * it is locked.
 */
#include "game/debug/LogWindow.h"

#include "game/core/GameManager.h"

namespace {
constexpr float longest = 5000;  // of all lines; then it begins anew
}

LogWindow::LogWindow() : lines_(UITools::createScroll({.w = width, .h = GameManager::viewRect.h}, {.bar = true})) {
  const float bottom = GameManager::viewRect.h;
  add(make<Quad>(width, bottom, 0x000000));
  add(lines_);
  BitmapButton2& clean = add(UITools::createBitmapButton2("清屏", {.x = width - 100, .y = bottom - 40, .w = 80, .h = 40}));
  clean.onClick = [this] { clear(); };
  BitmapButton2& lock = add(UITools::createBitmapButton2("锁屏", {.x = width - 100, .y = bottom - 80, .w = 80, .h = 40}));
  // The label names what the next click does, not the present state.
  lock.onClick = [this, &lock] { lock.setLabel((locked_ = !locked_) ? "解屏" : "锁屏"); };
}

void LogWindow::addChatData(const std::string& html) {
  if (lines_->content().height() > longest) clear();
  lines_->content().add(UITools::createAutoTxt(html, {.w = width - 24, .h = 18}, {.color = ColorUtils::YELLOW, .size = 15}, Grow::Down));
  lines_->stack();
  // Last, so that the end it scrolls to includes the new line.
  if (!locked_) lines_->scrollToPosition(lines_->maxScrollPosition());
}
