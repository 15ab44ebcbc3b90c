#pragma once
#include "game/ui/UITools.h"

// The red mark with how many things wait there.
class NumberBadge : public Sprite {
 public:
  explicit NumberBadge(uint32_t color) {
    add(UITools::createImage("common/main/icon_Mark"));
    number_ = UITools::createTxt("", {.x = 5, .y = 1, .w = 18, .h = 26}, Style::name.middle().in(color).level());
    number_->setShrink(true);
    add(number_);
  }
  void setText(std::string_view number) { number_->setText(number); }

 private:
  Ref<GameText> number_;
};
