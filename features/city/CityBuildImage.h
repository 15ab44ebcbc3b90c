#pragma once
#include "features/city/CityTarget.h"
#include "runtime/display/Shapes.h"

// The picture of a building, which stands on its lower edge.
class CityBuildImage : public CityTarget {
 public:
  CityBuildImage() { add(picture_); }
  void setTexture(Ref<Texture> texture);
  void rise(float from);  // the share of its height that already stands

  DisplayObject* hit(Point own) override;
  const char* kind() const override { return "CityBuildImage"; }

 private:
  const Ref<Image> picture_ = make<Image>();
};
