#pragma once
#include "game/core/BaseController.h"

// Opens one of the login pages by one message, built anew each time, and closes it by another.
template <class Page>
class LoginPageController : public ViewController<Page> {
 public:
  LoginPageController(const Msg<>& show, const Msg<>& close) : ViewController<Page>(true) {
    App::gameBus.registerMsg(show, {this, [this] { this->openHandler(); }});
    App::gameBus.registerMsg(close, {this, [this] { this->closeHandler(); }});
  }
  using ViewController<Page>::viewHears;
};
