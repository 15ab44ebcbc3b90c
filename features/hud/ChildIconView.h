#pragma once
#include "features/hud/MainIconItem.h"
#include "game/window/BaseWindow.h"

// The icons that one icon of the main screen stands for; its id is what the window is opened with.
class ChildIconView : public BaseWindow {
 public:
  ChildIconView() : BaseWindow({.type = WindowType::BASIC_SECOND_SMALL, .w = 600, .h = 430}) {}
  const char* kind() const override { return "ChildIconView"; }

 protected:
  void open() override;
  void clear() override;

 private:
  Image& scene_ = content().add(UITools::createImage("", {.x = 7, .y = 57}));
  std::vector<Ref<MainIconItem>> items_;
};
