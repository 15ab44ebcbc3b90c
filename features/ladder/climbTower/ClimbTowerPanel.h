/*
 * Declares the tower window and the floor sign it shows five times; the window keeps the signs in
 * order and hands each its floor number in showRun().
 */
#pragma once
#include "features/ladder/LadderPanel.h"
#include "game/effects/EffectMark.h"

// One of the five floors that show.
class ClimbTowerStepItem : public Sprite {
 public:
  ClimbTowerStepItem();
  void show(const Ladder& ladder, int floor);
  const char* kind() const override { return "ClimbTowerStepItem"; }

 private:
  Image& ground_ = add(UITools::createImage("climbTower/labelBg"));
  // Empty until show() picks one of three pictures: passed, next or still ahead.
  Image& state_ = add(make<Image>());
  GameText& number_ = add(UITools::createTxt("", {.x = 40, .y = 5, .w = 66, .h = 32}, Style::name.middle().brush().level()));
  EffectMark& swept_ = add(make<EffectMark>("through_attack", 25));
};

class ClimbTowerPanel : public LadderPanel {
 public:
  ClimbTowerPanel();
  const char* kind() const override { return "ClimbTowerPanel"; }

 private:
  // Nothing glides here, so settled isn't used.
  void showRun(bool settled) override;
  void onResize() override;

  Sprite& scene_ = content().addAt(make<Sprite>(), 0);  // fills the screen, and may lose its edges
  std::vector<Ref<ClimbTowerStepItem>> floors_;         // the lowest first
};
