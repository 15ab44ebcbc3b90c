#include "game/window/AlertWindows.h"

#include "game/ui/UITools.h"
#include "game/window/NotTipsManager.h"
#include "game/window/WindowManager.h"

namespace {
constexpr float frameW = 410, frameH = 300, middle = frameW / 2;
}  // namespace

AlertBase::AlertBase() : BaseWindow({.type = WindowType::BASIC_SECOND_SMALL, .w = frameW, .h = frameH}) {
  setTitleImage("common/title/tipsTitle", 7);
  content().add(UITools::createScale9Image("common/window/item_frame_5", {.x = 9, .y = 60, .w = 392, .h = 230}));
  content().add(body_);
  eachSecond({this, &AlertBase::look});
}

void AlertBase::open() {
  clear();
  build(openData().to<AlertData>());
}

void AlertBase::look() {
  const auto* data = openData().as<AlertData>();
  if (data && !data->more.goesBy.holds()) closeThis();
}

void AlertBase::answer(const Alert::Answer& answer) {
  const Alert::Answer chosen = answer;
  look();
  if (!isOpen()) return;
  WindowManager::closeWindow(windowName());
  chosen();
}

void AlertBase::onCloseHandler() {
  const Alert::Answer close = openData().to<AlertData>().more.close;
  BaseWindow::onCloseHandler();
  close();
}

void AlertBase::addMessage(const Html& html, float top, float height) {
  auto text = UITools::createAutoTxt(html, {.x = (frameW - 350) / 2, .y = top, .w = 350, .h = height},
                                     Style::body.middle().sized(22).level());
  text->setShrink(true);
  body_->add(text);
}

void AlertBase::addNotTips(Alert::NotTips type) {
  if (type == Alert::ASK_ALWAYS) return;
  BitmapButton& box =
      body_->add(UITools::createBitmapButton("common/window/gouNone", {.x = 97, .y = 158, .scale = 0.6f}, {.showEffect = false}));
  box.add(UITools::createTxtTouchable("本次登陆不再提示", {.x = 46, .w = 200, .h = 38}, Style::name.level()));
  box.onClick = [&box, type] {
    const bool silent = !NotTipsManager::getNoTips(type);
    NotTipsManager::setNoTips(type, silent);
    box.setImageTexture(silent ? "common/window/gouHas" : "common/window/gouNone");
  };
}

BitmapButton& AlertBase::addButton(const std::string& label, const Rect& box, const Alert::Answer& chosen) {
  BitmapButton2& button = body_->add(UITools::createBitmapButton2("", {.x = box.x, .y = box.y, .w = box.w, .h = box.h}));
  if (!label.empty()) button.setLabel(label, 22, ColorUtils::WHITE);
  button.onClick = [this, chosen] { answer(chosen); };
  return button;
}

void AlertMsg1::build(const AlertData& data) {
  addMessage(data.msg, 68, data.more.notTips ? 86 : 140);
  addNotTips(data.more.notTips);
  addButton(data.more.okLabel, {middle - 150, 222, 120, 47}, data.ok);
  addButton(data.more.cancelLabel, {middle + 30, 222, 120, 47}, data.more.cancel).setMuted();
}

void AlertMsg2::build(const AlertData& data) {
  addMessage(data.msg, 68, 140);
  addButton(data.more.okLabel, {middle - 80, 218, 160, 55}, data.ok);
}
