/*
 * Measures the line first, then fits box, tail and pivot around it.
 */
#pragma once
#include "game/ui/UITools.h"

// A bubble over a unit's head. Its place is that of its tip.
class BattleSpeakBox : public Sprite {
 public:
  explicit BattleSpeakBox(const std::string& line) {
    constexpr float inset = 12, widest = 150;
    text_.setText(line);
    // Text 80 wide gives a box of 80 + 24 + 4 = 108, with 14 free on both sides; from 150 on the
    // box stays at 178.
    const float w = std::min(text_.textWidth(), widest) + 2 * inset + 4, h = text_.textHeight() + 2 * inset;
    box_.setSize(w, h);
    text_.moveTo(inset + 2, inset);
    tail_.moveTo((w - tail_.width()) / 2, h - 5);
    // The pivot is the lower end of the tail, so moving the bubble puts its tip there.
    setPivot(w / 2, h - 5 + tail_.height());
    setTouchable(false);
  }
  const char* kind() const override { return "BattleSpeakBox"; }

 private:
  Scale9Image& box_ = add(UITools::createScale9Image("battle/story_box"));
  Image& tail_ = add(UITools::createImage("common/task/talkBoxArray"));
  GameText& text_ = add(UITools::createAutoTxt("", {.w = 150}, Style::body.in(ColorUtils::BLACK), Grow::Down));
};
