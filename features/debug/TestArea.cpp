#include "features/debug/TestArea.h"

#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/report/ShowLog.h"
#include "game/ui/LayerManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Adventures.h"
#include "game/window/names/Common.h"
#include "runtime/Loop.h"

TestArea::TestArea(const std::string& particleID) {
  add(buttons_);
  addButton("日志", [this] { toggleLog(); });
  addButton("测试", [] { WindowManager::openWindow(WindowName::TEST_WINDOW); });
  if (!particleID.empty()) {
    effect_ = make<ParticleEffectNew>(particleID);
    effect_->moveTo(GameManager::viewRect.w / 2, GameManager::viewRect.h / 2);
    LayerManager::loadingLayer->add(effect_);
    addButton("特效", [this] { effect_->createParticle(); });
  }
  addButton("铜雀台", [] { WindowManager::openWindow(WindowName::BRONZE_STAGE_PANEL); });
  Message::log = {log_.get(), &LogWindow::addChatData};
}

void TestArea::addButton(const char* label, std::function<void()> action) {
  const float y = 40 * static_cast<float>(buttons_->count());
  buttons_->add(UITools::createBitmapButton2(label, {.y = 200 + y, .w = 80, .h = 40})).onClick = [action] { action(); };
}

void TestArea::toggleLog() {
  const bool shown = log_->parent();
  shown ? log_->removeFromParent() : void(addAt(log_, 0));
  buttons_->setX(shown ? 0 : LogWindow::width);
}

PerformanceCounter::PerformanceCounter()
    : GameText(160, 40, "", TextFormat{.size = 18, .across = Align::End, .edge = {.outline = 1.5f}}) {
  moveTo(GameManager::viewRect.w - 164, 4);
  setTouchable(false);
}

void PerformanceCounter::addedToStage() {
  Loop::frames().add({this, &PerformanceCounter::frame});
  App::timer.doLoop(1000, {this, &PerformanceCounter::second});
}

void PerformanceCounter::second() {
  setText(StringTool::changeTxt("{0} fps {1} MB", std::exchange(frames_, 0), TexturePage::totalBytes() >> 20));
}
