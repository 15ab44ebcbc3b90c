/*
 * Declares the barracks window, whose update() is public so that the facade can refresh it when
 * free recruits arrive.
 */
#pragma once
#include "features/city/barrack/Barrack.h"
#include "game/ui/ProgressBar.h"
#include "game/window/BaseWindow.h"

class BarrackPanel : public BaseWindow {
 public:
  BarrackPanel();
  void update();
  const char* kind() const override { return "BarrackPanel"; }

 protected:
  void open() override;

 private:
  /* In the order of the kinds, with the free one in front. */
  std::vector<Ref<RecruitCard>> cards_;
  /* Declared before the text and the bar, so it is added first and lies beneath them. */
  Scale9Image& plate_ =
      content().add(UITools::createScale9Image("common/window/resources_bg", {.x = 26, .y = 480, .w = 904, .h = 130}));
  GameText& troops_ = content().add(UITools::createAutoTxt("", {.x = 60, .y = 502, .w = 836}, Style::name.middle(), Grow::Down));
  ProgressBar& bar_ = content().add(UITools::createBar({.x = 178, .y = 552, .w = 600}, {.label = false}));
};
