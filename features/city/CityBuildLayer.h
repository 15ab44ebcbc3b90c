#pragma once
#include "features/city/CityBuildItem.h"
#include "features/city/CityPeopleItem.h"

// The buildings and the people between them. Who stands further down the map is in front.
class CityBuildLayer : public Sprite {
 public:
  CityBuildLayer() { add(ground_), add(signs_); }
  void cityBuildListInit();
  void cityBuildUpdate(const Ref<CityBuildVo>& building);  // nothing for null, or for what the player hasn't unlocked
  void addOneBuild(const Ref<CityBuildVo>& building);
  void addUnlocked();
  void addOnePeople(const Ref<CityBuildVo>& person);  // nobody walks where no street is free
  void updateMarks(int building);
  const CityBuildItem* harvested(int building);
  void step(Milliseconds passed);
  CityPeopleItem* anyone(bool (*fits)(const CityPeopleItem&)) const;  // null when nobody does
  const char* kind() const override { return "CityBuildLayer"; }

 private:
  CityBuildItem* find(int building) const;
  CityBuildItem* place(const Ref<CityBuildVo>& building);  // null when it stands already, or mustn't
  void addNew(const Ref<CityBuildVo>& building);
  void raise(const Ref<CityBuildVo>& building);
  void sequenceDepth();
  const Ref<Sprite> ground_ = make<Sprite>(), signs_ = make<Sprite>();
  std::map<int, Ref<CityBuildItem>> builds_;
  std::map<int, Ref<CityPeopleItem>> people_;
  double sorted_ = 0;  // milliseconds ago
};
