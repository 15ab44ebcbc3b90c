/*
 * Builds the login form: two input rows, the buttons, and a drop-down list of accounts that covers
 * the second row. Members are built in the order of their declaration, which also sets what lies
 * on top.
 */
#pragma once
#include "features/login/LoginCacheItem.h"
#include "game/ui/DropDown.h"
#include "game/ui/UITools.h"

// The accounts that were in the game on this device.
struct LoginScrollPanel : DropDown {
  // Has to be set by the owner: closing the panel only calls this and hides nothing itself.
  Action<> onClose;
  void close() override { onClose(); }
};

struct LoginViewUi {
  Sprite& at;
  Ref<TextInput> nameTxt = input(0, "请输入账号"), pwdTxt = input(66, "请输入密码");
  BitmapButton& scrollBtn = at.add(UITools::createBitmapButton("login/lapBtn", {.x = 383, .y = 2}));
  BitmapButton& btnLogin = at.add(UITools::createBitmapButton("login/loginBtn", {.x = 447}));
  BitmapButton& btnRegist = at.add(UITools::createBitmapButton("login/btnRegist", {.x = 90, .y = 136}));
  BitmapButton& btnEnter = at.add(UITools::createBitmapButton("login/btnEnter", {.x = 267, .y = 136}));
  LoginScrollPanel& scrollPanel = at.add(make<LoginScrollPanel>());
  // Fills scrollPanel, so it must be declared after it.
  ScrollScreen& history = scrollList();

 private:
  Ref<TextInput> input(float y, std::string_view prompt) {
    // The row at 0 is the name; at another height the row gets the password label and a masked
    // field.
    const bool isName = y == 0;
    at.add(UITools::createImage(isName ? "login/userName2" : "login/pwdLabel", {.y = y + 7}));
    at.add(UITools::createImage("login/nameBg", {.x = 90, .y = y}));
    auto field = UITools::createTxtInput("", {.x = 142, .y = y + 2, .w = 241, .h = 50}, Style::name.middle().sized(25));
    field->setPrompt(prompt);
    field->setMasked(!isName);
    at.add(field);
    return field;
  }
  ScrollScreen& scrollList() {
    scrollPanel.moveTo(90, 56);
    scrollPanel.setVisible(false);
    // At (1, 1), 343 by 154 leaves an edge of 1 inside the frame of 345 by 156.
    scrollPanel.add(make<Quad>(343.f, 154.f, 0x1A1310)).moveTo(1, 1);  // what lies beneath doesn't shine through
    scrollPanel.add(UITools::createScale9Image("login/chatBg", {.w = 345, .h = 156}));
    return scrollPanel.add(UITools::createList<LoginCacheItem>({.x = 1, .y = 3, .w = 343, .h = 150},
                                                               {.stillIfFits = true, .none = "没有登录过的账号"}));
  }
};
