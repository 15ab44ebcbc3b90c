/*
 * Lets the player type a letter, counts the room left while he types and sends it once it passes
 * the checks. Sending doesn't close the window: the success handler of the request calls
 * arrived(), which closes it if the text is still the one sent. A refused letter therefore stays
 * there to be sent again.
 */
#include "features/mail/MailSendView.h"

#include "features/mail/Mail.h"
#include "game/core/StringTool.h"
#include "game/tables/Words.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"

MailSendView::MailSendView() : BaseWindow({.close = false, .type = WindowType::NON, .w = frameW, .h = frameH}) {
  showClose();
  content().add(UITools::createImage("mailSend/title_send", {.x = 250, .y = 10}));
  send_.onClick = [this] { send(); };
  BitmapButton& exit = content().add(UITools::createBitmapButton("mailSend/btn_exit", {.x = 534, .y = 190}));
  exit.onClick = [this] { WindowManager::closeWindow(windowName()); };
  text_.onChange = [this] { showCount(); };
}

void MailSendView::open() {
  text_.setText("");
  // Called outright, so the counter is right even if setting the text reports no change.
  showCount();
}

// A letter takes half the room of a Chinese character.
int MailSendView::count() const { return static_cast<int>(StringTool::getStringBytesLength(text_.text()) / 2); }

void MailSendView::showCount() {
  // With 60 counted, 10 are left, in grey; with 75 the room is -5 and the text says 5 too many, in
  // red.
  const int room = MAXINPUT - count();
  left_.setText(StringTool::changeTxt(room >= 0 ? "还可以输入{0}字" : "当前已超出{0}字", std::abs(room)));
  left_.setColour(room >= 0 ? ColorUtils::GREY : ColorUtils::RED);
}

void MailSendView::send() {
  const SendMailVo* to = openData().as<SendMailVo>();
  const std::string text = text_.text();
  if (!to || StringTool::isBlank(text)) return;
  // The count is rounded down, so a measured length of 141 still gives 70 and passes.
  if (count() > MAXINPUT) return Message::show("主公，您输入的字数超过上限，请重新尝试！");
  if (!ShieldData::checkChat(text)) return Message::show("主公，您输入的文字含有非法字符哦");
  MailFacade::write.send({.player = to->player, .title = to->title, .cont = text}, &send_);
}

void MailSendView::arrived(const P10910& letter) {
  // If the player has changed the text since sending, the window stays and his new words are kept.
  if (text_.text() == letter.cont) WindowManager::closeWindow(windowName());
}
