#pragma once
#include "game/ui/TabPanel.h"
#include "game/ui/UITools.h"

// One of the buildings on the alliance's land.
struct AllianceBuildPlace {
  int building;  // an AllianceBuildType
  const char* picture;
  Point at;
  const char* window;
};

class AllianceBuildButton : public BitmapButton {
 public:
  explicit AllianceBuildButton(const AllianceBuildPlace& place);
  void showOpen();  // or closed, with a lock

 private:
  void tapped();
  bool isOpen() const;

  const AllianceBuildPlace& place_;
  Image& lock_;
};

// The alliance's land, from which all its buildings are entered.
class AlliancePossessionPanel : public TabPanel {
 public:
  AlliancePossessionPanel();
  void panelRefresh() override;

 private:
  Image& land_ = add(UITools::createImage("alliance/possession/possessionBG", {.x = 10, .y = 95}));
  Image& plate_ = add(UITools::createImage("common/window/resources_bg_2", {.x = 30, .y = 570}));
  Image& icon_ = add(UITools::createImage("common/goods/medium_contri", {.x = 34, .y = 569}));
  GameText& personContributeText_ =
      add(UITools::createTxt("", {.x = 76, .y = 570, .w = 118, .h = 38}, Style::body.middle().sized(22).level()));
  BitmapButton& add_ = add(UITools::createBitmapButton("alliance/possession/addPossession", {.x = 210, .y = 566}));
  std::vector<Ref<AllianceBuildButton>> btnList_;
};
