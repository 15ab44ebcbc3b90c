#pragma once
#include "features/adventures/Cover.h"
#include "features/adventures/exploration/ExplorationItem.h"
#include "game/card/GoodsHead.h"
#include "game/ui/Shown.h"

// What an exploration has come upon grows out of the dark. Each closes itself when the player lets his men explore alone.
class ExplorationPopUp : public Shown<Cover> {
 public:
  Action<> onClosed;  // by the player, or in its time
  void close() override;
  bool stepBack() override { return finish(), true; }

 protected:
  explicit ExplorationPopUp(Milliseconds patience) : Shown(0.9f), patience_(patience) {}
  void open(bool alone);
  void finish();
  bool alone() const { return alone_; }
  bool ready() const { return !pop_.running(); }

 private:
  Milliseconds patience_;
  bool alone_ = false;
  Tween pop_;
};

// A hidden stage or a shop.
class ExplorationFindView : public ExplorationPopUp {
 public:
  ExplorationFindView();
  void open(const ExplorationInfo& row, bool alone);

 private:
  static constexpr float half = ExplorationFace::width / 2;
  Image& cleft_ = middle().add(UITools::createImage("explore/slot", {.x = -half, .y = -214}));
  ExplorationFace& face_ = middle().add(make<ExplorationFace>());
  GameText& time_ = middle().add(UITools::createTxt("", {.x = -half, .y = 78, .w = 2 * half, .h = 34},
                                                    Style::body.sized(25).middle().in(ColorUtils::GREEN)));
  Image& tip_ = middle().add(make<Image>());
  BitmapButton& confirm_ = middle().add(UITools::createBitmapButton("common/btn/confirmBtn", {.x = -70, .y = 198}));
};

// A fine thing, and how it came into the player's hands.
class ExplorationEquipView : public ExplorationPopUp {
 public:
  ExplorationEquipView();
  void open(const ExplorationInfo& row, bool alone);

 private:
  Sprite& frame_ = middle().add(UITools::createLaceFrame1(UITools::Lace::Wide, {.x = -290, .y = -105, .w = 580, .h = 210}));
  GoodsHead& head_ = middle().add(UITools::createHead({.x = -262, .y = -70, .w = 88}, {.showName = true}));
  GameText& talk_ = middle().add(UITools::createAutoTxt("", {.x = -130, .y = -72, .w = 390, .h = 120}, Style::body.sized(18)));
  GameText& next_ = middle().add(
      UITools::createTxt("点击继续", {.x = 130, .y = 58, .w = 140, .h = 36}, Style::body.sized(27).end().in(ColorUtils::YELLOW)));
};
