#pragma once
#include "game/ui/RollNumEffect.h"
#include "game/ui/UITools.h"
#include "game/window/BaseWindow.h"

// How the war has ended for the player, and what his deeds earn him. Data: an AllianceBattleOverType.
class AllianceBattleOverPanel : public BaseWindow {
 public:
  static constexpr Point size{500, 460};
  AllianceBattleOverPanel();

 protected:
  void open() override;
  void onCloseHandler() override;
  void onResize() override;

 private:
  void showRewards();
  RollNumEffect& addReward(int goodsType, float y);
  Sprite& panel_ = content().add(make<Sprite>());
  Image& ground_ = panel_.add(UITools::createImage("allianceBattleOver/bg"));
  Image& title_ = panel_.add(UITools::createImage(""));
  GameText& text_ = panel_.add(UITools::createAutoTxt("", {.x = 50, .y = 70, .w = size.x - 100, .h = 130}, Style::body));
  RollNumEffect *contribution_, *coin_, *jewels_;
};
