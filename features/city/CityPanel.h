#pragma once
#include "features/city/CityBuildLayer.h"
#include "features/city/CityElementLayer.h"
#include "features/city/HarvestFlight.h"
#include "features/city/MapScroll.h"
#include "features/city/PeopleBubbleView.h"

// The city: a map to drag, and all that lives on it.
class CityPanel : public Sprite {
 public:
  CityPanel();
  void open();
  void close();
  void showCity();
  void hideCity();  // time stands still
  void harvested(int building);
  void showBuilding(int building);  // free of all icons, as far as the map reaches

  CityBuildLayer& buildLayer() { return *buildLayer_; }
  static Point onScreen(Point map);  // where a place on the map stands now

  void touch(Touch& touch) override;
  const char* kind() const override { return "CityPanel"; }

 private:
  void step(Seconds passed);

  const Ref<Sprite> life_ = make<Sprite>();
  const Ref<CityBuildLayer> buildLayer_ = make<CityBuildLayer>();
  const Ref<CityElementLayer> elementLayer_ = make<CityElementLayer>();
  const Ref<PeopleBubbleView> bubble_ = make<PeopleBubbleView>();
  Ref<DisplayObject> backdrop_;
  MapScroll scroll_;
  HarvestFlight flight_;

  std::optional<int> finger_;
  WeakRef<CityTarget> pressed_;
  double touched_ = 0;  // milliseconds since the finger came
  float rise_ = 0;      // its way up or down in this frame
  bool dragged_ = false;
  double silence_ = 0;  // since somebody last spoke
};
