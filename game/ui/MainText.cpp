#include "game/ui/MainText.h"

#include "game/core/App.h"

MainText::MainText(float x, float y, const LabelStyle& style) : GameText(300, style.size + 10, "0", style) {
  moveTo(x, y);
  setTouchable(false);
}

void MainText::setMovieTextNum(int value) {
  App::timer.clearTimer({this, &MainText::step});
  goal_ = value;
  value > num_ ? void(App::timer.doLoop(50, {this, &MainText::step})) : show(value);
}

void MainText::step() {
  const int64_t left = int64_t{goal_} - num_;
  show(static_cast<int>(num_ + (left + 4) / 5));
  if (num_ < goal_) return;
  App::timer.clearTimer({this, &MainText::step});
  onEnd();
}

void MainText::show(int value) {
  num_ = value;
  setText(std::to_string(value));
}
