#pragma once
#include "game/ui/UITools.h"

// A plate with a resource's icon and how much of it there is.
class ResourceItem : public Sprite {
 public:
  ResourceItem(std::string_view icon, float x, float y) {
    moveTo(x, y);
    const Image& plate = add(UITools::createImage("common/window/resources_bg_2"));
    add(UITools::createImage(icon, {.x = 4, .y = -1}));
    amount_ = &add(UITools::createTxt("", {.x = 46, .w = 118, .h = plate.height()}, Style::body.middle().brush().level()));
    amount_->setShrink(true);
  }
  void show(int64_t amount) { amount_->setText(std::to_string(amount)); }
  const char* kind() const override { return "ResourceItem"; }

 private:
  GameText* amount_;
};
