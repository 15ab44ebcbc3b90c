/*
 * Draws a speaker's name, a rule between two ornaments and the spoken words in a box of fixed
 * size. A step back is passed on to onSkip, which the owner has to set.
 */
#pragma once
#include "game/ui/UITools.h"
#include "game/ui/WayBack.h"

// Who speaks in a scene, and what he says. The back key has heard enough of it.
class TaskUnitTalkBox : public Sprite, public WayBack {
 public:
  TaskUnitTalkBox() {
    rule_.setAlpha(0.8f);
    rule_.moveTo(left_.width() - 1, left_.y() + left_.height() - rule_.height());
  }
  void setMsg(const std::string& roleName, uint32_t color, bool isLeft, const std::string& msg) {
    name_.setText(roleName);
    name_.setColour(color);
    // The name of a speaker on the right ends at the box's edge: one 80 wide starts at x = 390.
    name_.setX(isLeft ? 0 : boxWidth - name_.width());
    line_.setText(msg);
  }
  static constexpr float boxWidth = 470, boxHeight = 200;
  Rect area() const override { return {0, 0, boxWidth, boxHeight}; }
  DisplayObject* hit(Point own) override { return area().contains(own) ? this : nullptr; }
  Action<> onSkip;
  bool stepBack() override { return onSkip(), true; }

 private:
  GameText& name_ = add(UITools::createTxt("", {.y = 12, .w = 80, .h = 30}, Style::body));
  // Declared ahead of right_ and line_, because both are placed by its size.
  Image& left_ = add(UITools::createImage("common/task/flower1", {.y = 45}));
  Quad& rule_ = add(make<Quad>(350.f, 2.f, 0xFFFFFF));
  Image& right_ = add(UITools::createImage("common/task/flower2", {.x = left_.width() + 348, .y = 45}));
  GameText& line_ = add(UITools::createTxt("", {.x = 30, .y = 57 + left_.height(), .w = 350, .h = 100}, Style::body));
};
