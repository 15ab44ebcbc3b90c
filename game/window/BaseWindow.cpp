#include "game/window/BaseWindow.h"

#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/sound/GameSoundManager.h"
#include "game/ui/LayerManager.h"
#include "game/ui/UITools.h"
#include "game/window/WindowManager.h"
#include "runtime/motion/Tween.h"

namespace {
constexpr Seconds guideLooks = 0.2;  // after an opening, once everything stands

// Short titles are spaced out over the banner.
std::string spaced(std::string_view text) {
  std::vector<std::string> letters;
  for (const char byte : text) {
    if ((byte & 0xC0) != 0x80) letters.emplace_back();
    letters.back() += byte;
  }
  if (letters.size() == 2) return letters[0] + "   " + letters[1];
  if (letters.size() == 3) return letters[0] + " " + letters[1] + " " + letters[2];
  return std::string(text);
}

void disposeParts(const Sprite& sprite) {
  std::vector<Ref<DisplayObject>> parts;
  for (size_t i = 0; i < sprite.count(); ++i) parts.emplace_back(&sprite.child(i));
  for (const auto& part : parts) {
    if (auto* own = dynamic_cast<BaseSprite*>(part.get())) own->dispose();
    else if (const auto* group = dynamic_cast<const Sprite*>(part.get())) disposeParts(*group);
  }
}
}  // namespace

void BaseSprite::dispose() {
  disposeParts(*this);
  removeAll();
}

void BasePanel::onResize() {
  const Rect& view = GameManager::viewRect;
  moveTo(std::trunc(view.w / 2 - width() / 2), std::trunc(view.h / 2 - height() / 2));
}

BaseWindow::BaseWindow()
    : BaseWindow({.close = false, .type = WindowType::NON, .w = GameManager::viewRect.w, .h = GameManager::viewRect.h}) {}

BaseWindow::BaseWindow(const WindowFrame& frame) : mw_(frame.w), mh_(frame.h), framed_(frame.type != WindowType::NON) {
  add(content_);
  if (framed_) buildFrame(frame);
  if (frame.close) showClose();
  if (!frame.back) return;
  backBtn_ = UITools::createBitmapButton("common/window/btn_Back", {.x = 10, .y = 2});
  backBtn_->leadsBack = true;
  backBtn_->onClick = [this] { goBack(); };
  content_->add(backBtn_);  // above the close button: it is the smaller step
}

void BaseWindow::buildFrame(const WindowFrame& frame) {
  const bool small = frame.type == WindowType::BASIC_SMALL, second = frame.type == WindowType::BASIC_SECOND_SMALL;
  const char* banner = small    ? "common/window/bg_WindowSmallTitle"
                       : second ? "common/window/bg_WindowSecondSmallTitle"
                                : "common/window/bg_WindowTitle";
  content_->add(UITools::createScale9Image("common/window/bg_Window", {.w = frame.w, .h = frame.h}));
  Image& title = content_->add(UITools::createImage(banner, {.y = second ? 7.f : 0.f}));
  title.setX(std::floor((frame.w - title.width()) / 2));
  title.setVisible(frame.type != WindowType::BASIC_WITHOUT_LIGHT_BG);
  content_->add(UITools::createScale9Image("common/window/panel_bg", {.x = 5, .y = 55, .w = frame.w - 10, .h = frame.h - 61}));
}

void BaseWindow::showClose() {
  if (!closeBtn_) {
    closeBtn_ = UITools::createBitmapButton("common/window/btn_Close");
    closeBtn_->setPivot(50, 30);
    closeBtn_->moveTo(mw_ - 30, 30);
    closeBtn_->playSound = false;
    closeBtn_->leadsBack = true;
    closeBtn_->onClick = [this] { onCloseHandler(); };
    closeBtn_->setName("close");
  }
  content_->add(closeBtn_);
}

void BaseWindow::setTitleImage(std::string_view texture, float y) {
  if (!titleImage_) {
    titleImage_ = UITools::createImage("");
    content_->add(titleImage_);
  }
  UITools::setTexture(*titleImage_, texture);
  titleImage_->moveTo((mw_ - titleImage_->width()) / 2, y);
}

void BaseWindow::setTitleText(std::string_view text) {
  if (!titleText_) {
    titleText_ = UITools::createTxt("", {.x = std::floor((mw_ - 300) / 2), .y = 5, .w = 300, .h = 40},
                                    Style::name.middle().in(ColorUtils::ORANGE).sized(26).level());
    content_->add(titleText_);
  }
  titleText_->setText(spaced(text));
}

// A long phone's screen is lower than some windows are high: those get smaller, so that their close button can be reached.
void BaseWindow::centre() {
  const Rect& view = GameManager::viewRect;
  if (framed_) setScale(std::min({1.f, view.w / mw_, view.h / mh_}));
  if (showEffect_) BaseWindow::onResize();
}

// Its frame stands in the middle, whatever its pictures do beyond that.
void BaseWindow::onResize() {
  const Rect& view = GameManager::viewRect;
  moveTo(std::trunc((view.w - mw_ * scaleX()) / 2), std::trunc((view.h - mh_ * scaleY()) / 2));
}

void BaseWindow::initWindowData(std::string name, Value data, bool showEffect, std::string backWindow) {
  windowName_ = std::move(name);
  openData_ = std::move(data);
  showEffect_ = showEffect;
  backWindow_ = std::move(backWindow);
  isOpen_ = true;
  openedAt_ = Clock::now();
  LayerManager::windowLayer->add(Ref<BaseWindow>(this));
  centre();
  if (backBtn_) backBtn_->setVisible(!wayBack().empty());
  open();
  if (!isOpen_) return;  // it may close itself at once
  onResize();
  after(guideLooks, {this, [] { App::gameBus.sendMsg(TaskEvent::WINDOW_TO_GUIDE); }});
}

void BaseWindow::windowClose() {
  isOpen_ = false;
  centre();
  close();
}

void BaseWindow::close() {
  if (closeBtn_ && !closeBtn_->id.empty()) App::gameBus.sendMsg(GameEvent::BUTTON_CLICK, closeBtn_->id);
  App::gameBus.sendMsg(TaskEvent::WINDOW_TO_GUIDE);
  removeFromParent();
  clear();
}

// What it came from may still lie beneath it.
void BaseWindow::goBack() {
  const std::string back = wayBack();
  WindowManager::closeWindow(windowName_);
  if (!WindowManager::isOpen(back)) WindowManager::openBackWindow(back);
}

void BaseWindow::onCloseHandler() {
  GameSoundManager::getInstance().playTempSound(SoundType::closeWindow);
  WindowManager::closeWindow(windowName_);
}
