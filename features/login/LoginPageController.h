#pragma once
#include <span>

#include "game/core/BaseController.h"

// Opens one of the login pages by its message, built anew each time, and closes it with whichever of `next` comes first.
template <class Page>
class LoginPageController : public ViewController<Page> {
 public:
  LoginPageController(const Msg<>& show, std::span<const Msg<>> next) : ViewController<Page>(true) {
    App::gameBus.registerMsg(show, {this, [this] { this->openHandler(); }});
    for (const Msg<>& other : next) {
      if (other.name != show.name) App::gameBus.registerMsg(other, {this, [this] { this->closeHandler(); }});
    }
  }
  using ViewController<Page>::viewHears;
};
