/*
 * Builds the parts of the star window as it is constructed, and holds the measures that the view
 * shares with it. The parts are references that the initialisers add to the window's content in
 * the order of declaration, so this order also decides what covers what. The card, the star box,
 * the row of stars and the cost heads get their final places from the view.
 */
#pragma once
#include <array>

#include "features/growth/upQuality/UpQualityEffectControlItem.h"
#include "features/growth/upQuality/UpQualityPointsItem.h"
#include "game/card/GoodsHead.h"

// Under a night sky stands the lord; left of him what he is, right what the next star costs and gives, below him his stars.
struct UpQualityViewUi {
  // The card's left edge follows from this: 478 - 440 / 2 = 258.
  static constexpr Point middle{478, 300};  // of the lights around him
  static constexpr float cardTop = 62, cardSide = 440, headWidth = 78;

  static Ref<Scale9Image> panel(const Box& box) { return UITools::createScale9Image("heroUpQuality/panel", box); }
  static Ref<GoodsHead> head() { return UITools::createHead({.y = 116, .w = headWidth}, {.showName = true, .openTips = true}); }
  static Ref<GameText> heading(std::string_view words, float x, float y) {
    return UITools::createTxt(words, {.x = x, .y = y, .w = 262, .h = 30}, Style::body.middle().in(ColorUtils::YELLOW));
  }

  // Must stay the first member, because the initialisers below add to it.
  Sprite& at;
  Image& sky = at.add(UITools::createImage("heroUpQuality/bg", {.x = 8, .y = 57}));
  Sprite& glow = at.add(make<Sprite>());
  BigCardImage& card = at.add(make<BigCardImage>(Rect{0, 0, 512, 512}));
  // Added after the card, so it covers the card's lower part from y = 396 down.
  Image& dusk = at.add(UITools::createImage("heroUpQuality/dusk", {.x = middle.x - 200, .y = 396}));

  // Its children are placed relative to it, so the view moves panel, icon and number in one go.
  Sprite& starBox = at.add(make<Sprite>());
  Scale9Image& starPanel = starBox.add(panel({.w = 262, .h = 46}));
  Image& starIcon = starBox.add(UITools::createImage("common/card/icon_Star", {.x = 74, .y = 9}));
  GameText& stars = starBox.add(UITools::createTxt("副本星级", {.x = 112, .w = 140, .h = 46}, Style::name.level()));

  Scale9Image& attributePanel = at.add(panel({.x = 24, .y = 126, .w = 262, .h = 196}));
  GameText& attributeTitle = at.add(heading("主角属性", 24, 134));
  GameText& attributes =
      at.add(UITools::createAutoTxt("", {.x = 44, .y = 170, .w = 232, .h = 140}, Style::body.sized(22), Grow::Down));

  Scale9Image& costPanel = at.add(panel({.x = 670, .y = 70, .w = 262, .h = 166}));
  GameText& costTitle = at.add(heading("消耗", 670, 80));
  // The three start at the same place; updateCost spreads them over the panel, depending on
  // whether the third is shown.
  std::array<GoodsHead*, 3> costs{&at.add(head()), &at.add(head()), &at.add(head())};  // silver, stars, tokens

  Scale9Image& gainPanel = at.add(panel({.x = 670, .y = 248, .w = 262, .h = 56}));
  // Text and panel share one box. updateGain changes both heights together, 176 for a quality step
  // and 56 otherwise, so that the text stays centred.
  GameText& gain =
      at.add(UITools::createTxt("", {.x = 670, .y = 248, .w = 262, .h = 56}, Style::name.middle().in(ColorUtils::GREEN).level()));

  UpQualityPointsItem& points = at.add(make<UpQualityPointsItem>());
  GameText& tip = at.add(UITools::createAutoTxt("", {.x = 128, .y = 528, .w = 700, .h = 26}, Style::note.middle()));
  BitmapButton& light = at.add(UITools::createBitmapButton("heroUpQuality/start_btn", {.x = 368, .y = 558}));
  Image& lightLabel = at.add(UITools::createImage("heroUpQuality/up_quality_btn1", {.x = 368, .y = 558}));
  // Added last, so that the flying stars pass over everything else.
  UpQualityEffectControlItem& effects = at.add(make<UpQualityEffectControlItem>());
};
