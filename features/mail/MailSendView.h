#pragma once
#include "game/window/BaseWindow.h"
#include "runtime/text/TextInput.h"

// Writes one mail, to the player who comes with the window's data (a SendMailVo).
class MailSendView : public BaseWindow {
 public:
  static constexpr int MAXINPUT = 70;
  MailSendView();

 protected:
  void open() override;

 private:
  int count() const;
  void showCount();
  void send();

  TextInput& text_;
  GameText& left_;
};
