#pragma once
#include "game/ui/GameText.h"
#include "runtime/core/Action.h"
#include "runtime/motion/Tween.h"

// A text that counts to a number.
class RollNumEffect : public GameText {
 public:
  explicit RollNumEffect(float width, float height, std::string_view text = {}, const TextFormat& format = {})
      : GameText(width, height, text, format) {
    setShrink(true);
  }
  Action<> onEnd;  // it is there

  struct Roll {
    std::optional<double> from = {};  // else from where it is
    double to = 0;
    Milliseconds time = 500;
    std::string sign = {};  // in front of the number
  };
  void play(const Roll& roll);
  void stop() { count_.stop(); }
  double number() const { return number_; }

 private:
  void show(double number);
  Tween count_;
  std::string sign_;
  double number_ = 0;
};
