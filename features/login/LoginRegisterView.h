/*
 * Builds the registration form, three rows of label, ground and input above a button, in the
 * content of a window. The inputs are held by Ref because the view takes them off the screen for a
 * while and needs the same ones, with their text, afterwards.
 */
#pragma once
#include "game/ui/UITools.h"
#include "game/window/BaseWindow.h"

struct LoginRegisterViewUi {
  Sprite& at;
  Ref<TextInput> nameTxt = row(110, "login/userName2", "4到12位字母或数字"), pwdTxt = row(214, "login/pwdLabel", "至少6位"),
                 pwdTxt2 = row(318, "login/affirm", "再次输入密码");
  BitmapButton& registerBtn = at.add(UITools::createBitmapButton("login/registerBtn", {.x = 140, .y = 430}));

 private:
  // The input is inset by 12 on both sides of its ground: 310 wide becomes 286.
  Ref<TextInput> row(float y, std::string_view label, std::string_view prompt) {
    at.add(UITools::createImage(label, {.x = 25, .y = y + 6}));
    at.add(UITools::createScale9Image("common/window/input_bg", {.x = 120, .y = y, .w = 310, .h = 52}));
    auto field = UITools::createTxtInput("", {.x = 132, .y = y, .w = 286, .h = 52}, Style::name);
    field->setPrompt(prompt);
    return at.add(field), field;
  }
};

// Makes a new account.
class LoginRegisterView : public BaseWindow {
 public:
  LoginRegisterView();
  void open() override;
  void close() override { removeFromParent(); }

  void addInfo();
  void removeInfo();

 private:
  void regist();
  void onCloseHandler() override;

  LoginRegisterViewUi ui{content()};
  // Copied from ui, so it has to be declared after it.
  const std::array<Ref<TextInput>, 3> inputs_{ui.nameTxt, ui.pwdTxt, ui.pwdTxt2};
};
