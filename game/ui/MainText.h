#pragma once
#include "game/ui/UITools.h"

// A number that runs up to a new value, ever more slowly, and jumps down to a lower one.
class MainText : public GameText {
 public:
  static constexpr LabelStyle look = Style::body.middle().in(ColorUtils::BLACK).brush();
  Action<> onEnd;  // it has run up
  explicit MainText(float x = 0, float y = 0, const LabelStyle& style = look);

  void setMovieTextNum(int value);
  int num() const { return num_; }
  const char* kind() const override { return "MainText"; }

 private:
  void step();
  void show(int value);
  int num_ = 0, goal_ = 0;
};
