#pragma once
#include "game/ui/ProgressBar.h"

// A bar with an icon at its left end and a line of text above it.
class ResourceInfoBar : public Sprite {
 public:
  ResourceInfoBar(std::string_view icon, const Box& box) {
    moveTo(box.x, box.y);
    bar_ = &add(UITools::createBar({.y = 28, .w = box.w}, {.label = false}));
    add(UITools::createImage(icon, {.x = -26, .y = 18}));
    text_ = &add(UITools::createTxt("", {.w = box.w, .h = 24}, Style::body.middle()));
  }
  void show(const std::string& text, int64_t value, int64_t max) {
    text_->setText(text);
    bar_->set(value, max);
  }
  const char* kind() const override { return "ResourceInfoBar"; }

 private:
  ProgressBar* bar_;
  GameText* text_;
};
