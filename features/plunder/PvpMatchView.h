/*
 * Declares the map window in two layers: one that is scaled and dragged, with the picture and the
 * cities, and one above it for the buttons and figures, which stays put.
 */
#pragma once
#include "features/plunder/PvpMatchBuildItem.h"
#include "game/core/GameManager.h"
#include "game/ui/MapDragGestures.h"
#include "game/window/BaseWindow.h"

// Fixed to the screen, whatever its size.
struct PvpMatchViewUi {
  Sprite& at;
  // Declared ahead of the widgets because their positions are computed from these.
  float w = GameManager::viewRect.w, h = GameManager::viewRect.h;
  // For a view 960 wide it is 480, or 564 if the height is below 600.
  float strip = w / 2 + (h < 600 ? 84.f : 0);  // its middle: on a low screen between the two lowest cities
  BitmapButton& changeBatchBtn = at.add(UITools::createBitmapButton("pvpMatch/changeBatch", {.x = 16, .y = h - 86}));
  // A child of the button, so its position counts from the button's corner and it moves along.
  GameText& coinNumText =
      changeBatchBtn.add(UITools::createTxt("", {.x = 50, .y = 40, .w = 96, .h = 26}, Style::body.middle().brush().level()));
  Image& fightingBg = at.add(UITools::createImage("pvpMatch/fighting_bg", {.x = strip - 150, .y = h - 54}));
  GameText& fightingTxt =
      at.add(UITools::createTxt("", {.x = strip - 10, .y = h - 50, .w = 140, .h = 44}, Style::name.brush().level()));
  BitmapButton& armingBtn = at.add(UITools::createBitmapButton("pvpMatch/armingBtn", {.x = w - 104, .y = h / 2 - 48}));
};

// The valley with the cities that may be plundered; it follows the finger.
class PvpMatchView : public BaseWindow {
 public:
  PvpMatchView();
  const char* kind() const override { return "PvpMatchView"; }

 protected:
  void open() override;

 private:
  void viewUpdate();
  void showCities();
  void showFigures();
  void showControls(bool show);
  void changeBtnStyle();
  void changeBatch();
  void openArming();
  void shake();

  // The order of these members is the order of the layers: map, then cities, then controls.
  Sprite& scaleLayer_ = content().add(make<Sprite>());
  Image& map_ = scaleLayer_.add(UITools::createImage("pvpMatch/pvpMap"));
  Sprite& buildLayer_ = scaleLayer_.add(make<Sprite>());
  Sprite& controls_ = content().add(make<Sprite>());
  // Must follow controls_, on which it builds its widgets.
  PvpMatchViewUi ui_{controls_};
  Ref<MapDragGestures> gestures_;
};
