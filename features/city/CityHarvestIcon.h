#pragma once
#include "features/city/CityBuildVo.h"
#include "features/city/CityTarget.h"
#include "runtime/core/Time.h"
#include "runtime/display/Shapes.h"

// The breathing sign over a building that calls for a tap: a harvest is ripe, or allies ask for support.
class CityHarvestIcon : public CityTarget {
 public:
  CityHarvestIcon();
  void updateResource(const CityBuildVo& building);  // red when the harvest won't fit into the store
  void updateHarvest();
  void breathe(Seconds passed);

  DisplayObject* hit(Point own) override;  // also a little beside it
  const char* kind() const override { return "CityHarvestIcon"; }

 private:
  void show(std::string_view background, std::string_view sign);
  const Ref<Sprite> body_ = make<Sprite>();
  const Ref<Image> background_ = make<Image>(), sign_ = make<Image>();
  double angle_ = 0;
};
