/*
 * Counts a text to a number: play() shows the start, then a linear tween feeds show() until onEnd.
 */
#include "game/ui/RollNumEffect.h"

void RollNumEffect::play(const Roll& roll) {
  count_.stop();
  sign_ = roll.sign.empty() ? "" : roll.sign + " ";
  show(roll.from.value_or(number_));
  const Seconds time(number_ == roll.to ? Milliseconds(0) : roll.time);  // nobody waits for a count that shows nothing new
  count_ = Tween::number(number_, roll.to, time, {this, &RollNumEffect::show}).ease(Ease::linear);
  count_.onComplete({this, [this] { onEnd(); }});
}

void RollNumEffect::show(double number) {
  number_ = number;
  // The cast drops the fraction: 9.8 still reads 9.
  setText(sign_ + std::to_string(static_cast<int64_t>(number)));
}
