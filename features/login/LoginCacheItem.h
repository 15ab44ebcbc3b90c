/*
 * Draws one remembered account as a list row; update reads the row's record and shows a fixed
 * label for a device login.
 */
#pragma once
#include "features/login/LoginSharedObject.h"
#include "game/ui/ScrollScreen.h"

// A remembered account in the login page's list.
struct LoginCacheItem : ListRender {
  static constexpr Point size{343, 48};
  GameText& name = add(UITools::createTxt("", {.x = 12, .w = 319, .h = 48}, Style::body.middle().level().sized(22)));
  void update() override {
    const auto& account = data<LoginSharedVo>();
    name.setText(account.isDevice() ? "设备登录" : account.useName);
  }
};
