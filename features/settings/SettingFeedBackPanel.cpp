#include "features/settings/SettingFeedBackPanel.h"

#include <algorithm>

#include "game/report/GameHttpRequest.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"

namespace {
constexpr float frameW = 590, frameH = 420, step = 54;
constexpr const char* kinds[] = {"建议", "求助", "系统bug", "投诉", "其他"};
constexpr const char* prompt = "请输入您想要反馈的问题。";
std::string headOf(const char* kind) { return "【" + std::string(kind) + "】"; }
}  // namespace

SettingFeedBackPanel::SettingFeedBackPanel()
    : BaseWindow({.close = true, .type = WindowType::BASIC_SECOND_SMALL, .w = frameW, .h = frameH}) {
  setTitleImage("feedBack/title_feedback");
  text_.setPrompt(prompt);
  float y = 74;
  for (int type = 1; type <= 5; ++type, y += step) {
    BitmapButton& radio = content().add(UITools::createBitmapButton("feedBack/radio_bg", {.x = 22, .y = y}));
    BitmapButton& label = content().add(UITools::createBitmapButton(
        UITools::createScale9Image("common/window/btn_noneChoose", {.w = 116, .h = 46}), {.x = 66, .y = y - 4}));
    label.setLabel(kinds[type - 1], 22);
    radio.onClick = label.onClick = [this, type] { choose(type); };
  }
  ball_ = &content().add(UITools::createImage("feedBack/radio_ball"));
  ball_->setTouchable(false);
  content().add(
      UITools::createAutoTxt("我们会尽快以邮件的形式回复您所遇到的问题,感谢您的支持!\n(客服人员工作时间：周一到周六9:00——21:00)",
                             {.x = 22, .y = 346, .w = 386, .h = 66}, Style::note));
  send_.onClick = [this] { send(); };
}

void SettingFeedBackPanel::open() {
  choose(1);
  text_.setText("");
}

// Under another head stays what he has written.
void SettingFeedBackPanel::choose(int type) {
  const std::string text = text_.text(), head = headOf(kinds[type_ - 1]);
  type_ = type;
  text_.setText(headOf(kinds[type - 1]) + (text.starts_with(head) ? text.substr(head.size()) : text));
  ball_->moveTo(27, 79 + step * static_cast<float>(type - 1));
}

void SettingFeedBackPanel::send() {
  const std::string text = text_.text();
  if (text.empty() || std::ranges::any_of(kinds, [&](const char* kind) { return text == headOf(kind); }))
    return Message::show("请输入您想要反馈的问题");
  send_.setWaiting(true);
  GameHttpRequest::feedback(type_, text, {this, &SettingFeedBackPanel::sent});
}

// What didn't arrive stays written.
void SettingFeedBackPanel::sent(bool delivered) {
  send_.setWaiting(false);
  if (!delivered) return Message::show("问题反馈发送失败，请稍后再试！");
  Message::show("问题反馈发送成功，感谢您对我们的支持", 1);
  if (onStage()) onCloseHandler();
}

void SettingFeedBackPanel::onCloseHandler() {
  const std::string back = backWindow();
  BaseWindow::onCloseHandler();
  WindowManager::openBackWindow(back);
}
