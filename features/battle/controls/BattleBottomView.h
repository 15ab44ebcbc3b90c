#pragma once
#include "game/core/GameManager.h"
#include "game/ui/ToggleButton.h"

struct BattleBottomViewUi {
  Sprite& at;
  float right = GameManager::viewRect.w;
  BitmapButton& skipCombatBtn = at.add(UITools::createBitmapButton("battle/btn_Skip", {.x = right - 122, .y = 8}));
  Sprite& switches = at.add(make<Sprite>());  // below it: further down stand the armies
  ToggleButton& infoToggle =
      switches.add(UITools::createToggle({"battle/open_info", "battle/close_info"}, {.x = right - 92, .y = 64}));
  ToggleButton& autoToggle =
      switches.add(UITools::createToggle({"battle/open_auto", "battle/close_auto"}, {.x = right - 92, .y = 154}));
};

// The switches at the screen's edge, and the way to the end.
class BattleBottomView : public Sprite {
 public:
  BattleBottomView();
  void update();
  void clear() { ui_.skipCombatBtn.setVisible(false); }
  const char* kind() const override { return "BattleBottomView"; }

 private:
  void showFightInfo();
  void sceneChange(bool plays) { ui_.switches.setVisible(!plays); }
  BattleBottomViewUi ui_{*this};
};
