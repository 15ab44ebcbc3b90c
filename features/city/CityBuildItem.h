#pragma once
#include "features/city/CityBuildImage.h"
#include "features/city/CityBuildItemUi.h"

// A building on the map. It belongs among the people; its signs stand above them.
class CityBuildItem : public Sprite {
 public:
  explicit CityBuildItem(const Ref<CityBuildVo>& building);
  void update(const Ref<CityBuildVo>& building);
  void updateMarks();
  void appear();  // it is new, and rises from bare ground
  void rise();    // as soon as it can be seen
  void harvested();

  const CityBuildVo& buildVo() const { return *building_; }
  const Ref<CityBuildItemUi>& signs() const { return signs_; }
  const char* kind() const override { return "CityBuildItem"; }

 protected:
  void addedToStage() override;

 private:
  void showPicture();
  void tapPicture();
  void tapIcon();
  void tellGuide();

  const std::string guideId_;
  Ref<CityBuildVo> building_;
  const Ref<CityBuildImage> image_ = make<CityBuildImage>();
  const Ref<CityBuildItemUi> signs_ = make<CityBuildItemUi>();
  int resId_ = 0;
  bool isNew_ = false, rises_ = false;
};
