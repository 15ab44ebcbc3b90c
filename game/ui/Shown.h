#pragma once
#include "game/core/App.h"

// What shows the player's state: a window, a panel, a row. It hears the bus and counts the seconds only while it is on the stage.
template <class Base>
class Shown : public Base {
 public:
  using Base::Base;

 protected:
  template <class... Data>
  void hearWhileShown(const Msg<Data...>& message, GameBus::Listener<Data...> answer) {
    App::gameBus.registerMsg(message, {this, [this, answer = std::move(answer)](const Data&... data) {
                                         if (this->onStage()) answer(data...);
                                       }});
  }
  void eachSecond(Callback<> tick) {  // and at once, whenever it comes into view
    tick_ = std::move(tick);
    App::timer.clearTimer({this, &Shown::second});
    if (tick_ && this->onStage()) beginSeconds();
  }

  void setOnStage(bool onStage) override {
    const bool comes = onStage && !this->onStage();
    Base::setOnStage(onStage);
    if (!onStage) App::timer.clearTimer({this, &Shown::second});
    if (comes && tick_) beginSeconds();
  }

 private:
  void beginSeconds() {
    App::timer.doLoop(1000, {this, &Shown::second});
    tick_();
  }
  void second() { tick_(); }

  Callback<> tick_;
};
