/*
 * Declares the window for writing one letter. Its parts are added in the order of declaration, so
 * the sheet comes first, then the field, then the input and the counter that lie on it. The text
 * is emptied on opening, and the window closes when the sent letter is confirmed.
 */
#pragma once
#include "game/protocol/Mail.h"
#include "game/ui/UITools.h"
#include "game/window/BaseWindow.h"

// Writes one mail, to the player who comes with the window's data (a SendMailVo).
class MailSendView : public BaseWindow {
 public:
  // Measured in the units of count(), where a Chinese character is one and a Latin letter half.
  static constexpr int MAXINPUT = 70;
  MailSendView();
  void arrived(const P10910& letter);  // until then the text stays

 protected:
  void open() override;

 private:
  int count() const;
  void showCount();
  void send();

  static constexpr float frameW = 700, frameH = 320;
  Scale9Image& sheet_ = content().add(UITools::createScale9Image("mailSend/contentBG", {.w = frameW, .h = frameH}));
  Scale9Image& field_ =
      content().add(UITools::createScale9Image("common/window/input_bg", {.x = 26, .y = 60, .w = 490, .h = 226}));
  TextInput& text_ = content().add(UITools::createTxtArea("", {.x = 40, .y = 70, .w = 462, .h = 170}, Style::name));
  GameText& left_ =
      content().add(UITools::createTxt("", {.x = 250, .y = 250, .w = 250, .h = 28}, Style::body.end().in(ColorUtils::GREY)));
  BitmapButton& send_ = content().add(UITools::createBitmapButton("mailSend/btn_send", {.x = 534, .y = 100}));
};
