/*
 * Declares the barracks window, whose texts, bar and cards are built once and then refilled by
 * update(). The parts are references to children of content(), so they can be used from the
 * constructor's body onwards.
 */
#pragma once
#include "features/alliance/barrack/AllianceBarrack.h"
#include "game/ui/ProgressBar.h"
#include "game/window/BaseWindow.h"

class AllianceBarrackPanel : public BaseWindow {
 public:
  AllianceBarrackPanel();
  const char* kind() const override { return "AllianceBarrackPanel"; }

 protected:
  void open() override;

 private:
  void update();

  /* Filled once by the constructor in the order of the kinds; update() relies on kind k being at
     index k - 1. */
  std::vector<Ref<RecruitCard>> cards_;
  /* Initialisers run in the order of declaration, so the plate joins content() before the texts
     and the bar placed on it. */
  Scale9Image& plate_ =
      content().add(UITools::createScale9Image("common/window/resources_bg", {.x = 26, .y = 474, .w = 904, .h = 142}));
  GameText& level_ = content().add(UITools::createTxt("", {.x = 48, .y = 486, .w = 250, .h = 30}, Style::body));
  GameText& troops_ = content().add(UITools::createAutoTxt("", {.x = 48, .y = 518, .w = 380}, Style::body, Grow::Down));
  GameText& next_ = content().add(UITools::createAutoTxt("", {.x = 440, .y = 488, .w = 250}, Style::body, Grow::Down));
  ProgressBar& bar_ = content().add(UITools::createBar({.x = 48, .y = 564, .w = 600}, {.label = false}));
  Image& icon_ = content().add(UITools::createImage("common/goods/medium_materials", {.x = 716, .y = 490}));
  GameText& supplies_ =
      content().add(UITools::createTxt("", {.x = 762, .y = 490, .w = 150, .h = 40}, Style::name.brush().level()));
  BitmapButton& up_ = content().add(UITools::createBitmapButton("allianceBarrack/btn_up", {.x = 716, .y = 548}));
};
