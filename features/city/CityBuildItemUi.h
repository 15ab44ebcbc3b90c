#pragma once
#include "features/city/CityDataManager.h"
#include "features/city/CityHarvestIcon.h"
#include "game/effects/BaseEffect.h"
#include "game/ui/NumberBadge.h"
#include "game/ui/NumberLabel.h"

// What stands over a building and over all who pass by: its level, and the marks that call the player.
class CityBuildItemUi : public Sprite {
 public:
  CityBuildItemUi();
  Action<> onTapIcon;
  void fit(Point half);  // of the building's picture
  int level() const { return static_cast<int>(level_->number()); }
  void setLevel(int level) { level_->setNumber(level); }
  void showMarks(const CityBuildVo& building, const CityMarks& marks);
  CityHarvestIcon* icon() const { return icon_.get(); }
  void step(Milliseconds passed);
  const char* kind() const override { return "CityBuildItemUi"; }

 private:
  void showIcon(const CityBuildVo& building, bool support);
  void showMessage(bool show);

  const Ref<Sprite> plate_ = make<Sprite>();
  const Ref<NumberBadge> badge_ = make<NumberBadge>(0xFFFFFFu);
  Ref<NumberLabel> level_;
  Ref<CityHarvestIcon> icon_;
  Ref<BaseEffect> message_;
  Point half_;
};
