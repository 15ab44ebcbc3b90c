#pragma once
#include "game/core/BaseController.h"

// Opens one of the login pages by one message, built anew each time, and closes it by another.
template <class Page>
class LoginPageController : public ViewController<Page> {
 public:
  LoginPageController(const char* show, const char* close) : ViewController<Page>(true) {
    App::gameBus.registerMsg(show, {this, [this](const Value& data) { this->openHandler(data); }});
    App::gameBus.registerMsg(close, {this, [this](const Value& data) { this->closeHandler(data); }});
  }

  // What else the page listens to while it is there.
  template <class Method>
  void hears(const char* message, Method method) {
    App::gameBus.registerMsg(message, {this, [this, method](const Value& data) {
                                         if (Page* page = this->view()) Callback<const Value&>(page, method)(data);
                                       }});
  }
};
