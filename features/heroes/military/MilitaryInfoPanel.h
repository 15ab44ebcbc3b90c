/*
 * Lays out the text column and its two buttons, and declares the panel that refills them on each
 * update().
 */
#pragma once
#include "features/heroes/heroInfo/HeroInfoColumn.h"

struct MilitaryInfoPanelUi {
  static constexpr float width = 322, height = 560;

  Sprite& at;
  // The full height is only a start; update() shortens the column when a button needs the row
  // beneath.
  HeroInfoColumn& column = at.add(make<HeroInfoColumn>(Box{.w = width, .h = height}, ":", "military/titleBg"));
  BitmapButton& upStar = at.add(UITools::createBitmapButton("military/btn/upStarBtn"));
  BitmapButton& troop = at.add(UITools::createBitmapButton("military/btn/troopBtn"));
};

// The chosen hero in words.
class MilitaryInfoPanel : public Sprite {
 public:
  MilitaryInfoPanel();
  void update();
  const char* kind() const override { return "MilitaryInfoPanel"; }

 private:
  MilitaryInfoPanelUi ui_{*this};
};
