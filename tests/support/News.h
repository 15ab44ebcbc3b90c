#pragma once
#include "features/hud/MainFacade.h"

// How often something has been told.
struct News : Object {
  int count = 0;
  explicit News(const Msg<>& news) {
    App::gameBus.registerMsg(news, {this, [this] { ++count; }});
  }
};

// What the main screen is told of one icon.
struct Icon : Object {
  int num = 0;
  bool glows = false, gone = false;
  explicit Icon(int id) {
    using namespace MainIconMsg;
    App::gameBus.registerMsg(CHANGE_ICON_NUM, {this, [this, id](int icon, int count) { num = icon == id ? count : num; }});
    App::gameBus.registerMsg(ADD_ICON_EFFECT, {this, [this, id](int icon) { glows |= icon == id; }});
    App::gameBus.registerMsg(REMOVE_ICON_EFFECT, {this, [this, id](int icon) { glows &= icon != id; }});
    App::gameBus.registerMsg(ADD_ONE_ICON, {this, [this, id](int icon) { gone &= icon != id; }});
    App::gameBus.registerMsg(REMOVE_ONE_ICON, {this, [this, id](int icon) { gone |= icon == id; }});
  }
};
