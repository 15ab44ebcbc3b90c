/*
 * Lays out the chosen hero's card, name, star level, strength and buttons, and declares the panel
 * that fills them. The layout creates its children in its member initialisers, so building the
 * struct builds the screen. The panel hands itself in as the parent and later changes the children
 * through the references.
 */
#pragma once
#include <array>

#include "features/heroes/HeroEquipItem.h"
#include "features/heroes/military/MilitaryHeroVo.h"
#include "game/card/HeadImage.h"
#include "game/ui/NumberLabel.h"

struct MilitaryHeroPanelUi {
  // Also used by the source file, to set the right-hand equipment places and the width of the
  // button row.
  static constexpr float width = 470;
  static constexpr Rect picture{21, 0, width, 430};

  // Must stay the first member: initialisers run in order of declaration, and the others add
  // themselves to it.
  Sprite& at;
  Image& heroBg = at.add(UITools::createImage("military/heroBg"));
  BigCardImage& card = at.add(make<BigCardImage>(picture));
  Image& nameBg = at.add(UITools::createImage("military/nameBg", {.x = 85, .y = 388}));
  GameText& name = at.add(UITools::createTxt("", {.x = 85, .y = 388, .w = 300, .h = 40}, Style::name.middle().level()));
  Image& star = at.add(UITools::createImage("military/xin", {.x = 86, .y = 440}));
  NumberLabel& starLev = at.add(UITools::createNumber("military/number/large_", {.x = 130, .y = 441}));
  Image& fightBg = at.add(UITools::createImage("military/bg_Fighting", {.x = 184, .y = 436}));
  NumberLabel& fight = at.add(UITools::createNumber("military/number/large_", {.x = 250, .y = 441}));
  BitmapButton& show = at.add(UITools::createBitmapButton("military/btn/showBtn", {.x = 388, .y = 438}));

  // These four get no position here, since which of them are visible depends on the hero; update()
  // sets them in a row.
  BitmapButton& change = at.add(UITools::createBitmapButton("military/btn/changeBtn"));
  BitmapButton& upQuality = at.add(UITools::createBitmapButton("military/btn/upQualityBtn"));
  BitmapButton& grade = at.add(UITools::createBitmapButton("military/btn/gradeBtn"));
  BitmapButton& advance = at.add(UITools::createBitmapButton("military/btn/advanceBtn"));
};

// The chosen hero with what he wears, and what can be done with him.
class MilitaryHeroPanel : public Sprite {
 public:
  MilitaryHeroPanel();
  void update();
  Action<> onChange;  // another hero is wanted in his place
  const char* kind() const override { return "MilitaryHeroPanel"; }

 private:
  void updateEquips(const MilitaryHeroVo& place);
  void tapEquip(size_t index);

  // Passing *this is possible here because the Sprite base is complete before the members are
  // built.
  MilitaryHeroPanelUi ui_{*this};
  // Filled once by the constructor. Index i in this array and in places_ means the same place, and
  // neither array owns what it points to.
  std::array<HeroEquipItem*, 6> equips_;  // as MilitaryEquipType::all
  std::array<BitmapButton*, 6> places_;
};
