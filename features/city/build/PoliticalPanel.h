/*
 * Lays out the city hall window and declares the code that fills it. The layout struct adds its
 * children to the given sprite while its members are initialised, and the panel keeps it for the
 * texts and the picture it sets later.
 */
#pragma once
#include <vector>

#include "features/city/build/ResourceItem.h"
#include "game/window/BaseWindow.h"

// Members are initialised in the order they are declared, so this is also the order of drawing:
// frames first, texts after their plates. Moving a member changes what covers what.
struct PoliticalPanelUi {
  Sprite& at;
  Sprite& upper = at.add(UITools::createLaceFrame1(UITools::Lace::Wide, {.x = 14, .y = 64, .w = 632, .h = 186}));
  Sprite& lower = at.add(UITools::createLaceFrame1(UITools::Lace::Wide, {.x = 14, .y = 256, .w = 632, .h = 244}));
  Image& ground = at.add(UITools::createImage("common/window/lit_ground", {.x = 30, .y = 74, .w = 224, .h = 166}));
  Image& picture = at.add(make<Image>());
  Image& levelPlate = at.add(UITools::createImage("political/bg_levName", {.x = 77, .y = 202}));
  GameText& level = at.add(UITools::createTxt("", {.x = 77, .y = 202, .w = 130, .h = 34}, Style::body.middle().level()));
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/item_frame_4", {.x = 270, .y = 78, .w = 362, .h = 158}));
  GameText& hall = at.add(UITools::createAutoTxt("", {.x = 284, .y = 84, .w = 334, .h = 146}, Style::body.level()));
  Image& banner = at.add(UITools::createImage("political/bannerRes", {.x = 170, .y = 264}));
  GameText& heading = at.add(UITools::createTxt("当前拥有资源", {.x = 170, .y = 264, .w = 320, .h = 40},
                                                Style::body.middle().in(ColorUtils::YELLOW).level()));
};

// The city hall: what its level grants, and all that the player owns.
class PoliticalPanel : public BaseWindow {
 public:
  PoliticalPanel();
  const char* kind() const override { return "PoliticalPanel"; }

 protected:
  void open() override;

 private:
  void updateResNum();
  PoliticalPanelUi ui;
  // Children of the window's content, in the order of the resource table, which updateResNum()
  // relies on.
  std::vector<ResourceItem*> items_;
};
