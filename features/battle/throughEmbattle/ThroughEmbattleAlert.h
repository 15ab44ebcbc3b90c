#pragma once
#include "game/ui/UITools.h"
#include "game/window/BaseWindow.h"

// Before the first fight: the ladder's army is copied from the one at home.
class ThroughEmbattleAlert : public BaseWindow {
 public:
  ThroughEmbattleAlert();

 protected:
  void open() override;
  void onCloseHandler() override;

 private:
  static constexpr float frameW = 500, frameH = 360;
  Scale9Image& ground_ = content().add(UITools::createScale9Image("throughEmbattleAlert/bg", {.w = frameW, .h = frameH}));
  Scale9Image& field_ =
      content().add(UITools::createScale9Image("common/window/input_bg", {.x = 20, .y = 70, .w = frameW - 40, .h = 194}));
  GameText& words_ = content().add(UITools::createAutoTxt("", {.x = 42, .y = 82, .w = frameW - 84, .h = 130}, Style::body));
};
