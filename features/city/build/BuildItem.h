/*
 * Declares the building card and the tree of parts that it is made of. The locked and the open
 * part are separate groups, and the open one has a front and a back, so BuildItem changes state by
 * showing and hiding groups rather than single parts.
 */
#pragma once
#include "features/city/BuildCapacityView.h"
#include "features/city/CityBuildVo.h"
#include "game/ui/UITools.h"

// Each initialiser creates a part and adds it to its parent, in the order of declaration. A parent
// therefore has to stand above its children, and what comes later lies on top.
struct BuildItemUi {
  // Has to be a finished sprite: BuildItem passes itself, whose Sprite base is built before its
  // members.
  Sprite& at;
  Image& background = at.add(UITools::createImage("build/bg_PannelBuild"));
  Image& title = at.add(make<Image>());

  Sprite& open = at.add(make<Sprite>());
  Sprite& front = open.add(make<Sprite>());
  Image& picture = front.add(make<Image>());
  Image& levelPlate = front.add(UITools::createImage("common/window/nameBg", {.x = 10, .y = 156}));
  GameText& level = front.add(UITools::createTxt("", {.x = 10, .y = 156, .w = 120, .h = 28}, Style::body.middle().level()));
  BuildCapacityView& bars = front.add(make<BuildCapacityView>());
  GameText& hall = front.add(UITools::createAutoTxt("", {.x = 16, .y = 196, .w = 220, .h = 160}, Style::note.level()));
  // Label, icon and amount in one group, so that they vanish together at the highest level.
  Sprite& price = front.add(make<Sprite>());
  GameText& costLabel =
      price.add(UITools::createTxt("消耗：", {.x = 30, .y = 365, .w = 60, .h = 26}, Style::body.in(ColorUtils::GREY)));
  Image& costIcon = price.add(make<Image>());
  GameText& cost = price.add(UITools::createTxt("", {.x = 122, .y = 365, .w = 110, .h = 26}, Style::body));
  BitmapButton& upgrade = front.add(UITools::createBitmapButton("build/btn_up", {.x = 51, .y = 392}));

  Sprite& back = open.add(make<Sprite>());
  Image& tattoo = back.add(UITools::createImage("common/window/tattoo_bg", {.x = 44, .y = 194, .scale = 0.68f}));
  GameText& description = back.add(UITools::createAutoTxt("", {.x = 16, .y = 104, .w = 220, .h = 90}, Style::body));
  // Hangs on the open part and not on a face, so it stays in reach to turn the card either way.
  BitmapButton& info = open.add(UITools::createBitmapButton("build/btn_BuildInfo", {.x = 204, .y = 54}));

  Sprite& closed = at.add(make<Sprite>());
  Image& lock = closed.add(UITools::createImage("build/not_open", {.x = 51, .y = 120}));
  GameText& opening =
      closed.add(UITools::createTxt("", {.x = 10, .y = 300, .w = 232, .h = 30}, Style::body.middle().in(ColorUtils::RED)));
};

// One building's card: what it gives now and with the next level, and what that costs.
class BuildItem : public Sprite {
 public:
  BuildItem();
  void update(int building);  // a BuildId
  int building() const { return building_; }
  const char* kind() const override { return "BuildItem"; }

 private:
  void showLevel(const CityBuildVo& building);
  void turn(bool toBack);
  void saveGuideId();

  BuildItemUi ui;
  // 0 until the first update(), and afterwards what the buttons and the panel's refreshes go by.
  int building_ = 0;
};
