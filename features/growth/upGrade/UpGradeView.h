#pragma once
#include <array>

#include "features/growth/upGrade/UpGradeHeroItem.h"
#include "features/growth/upGrade/UpGradeInfoPanel.h"
#include "game/card/CardCommon.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/effects/ParticleType.h"
#include "game/window/BaseWindow.h"

struct UpGradeViewUi {
  Sprite& at;
  Image& ground = at.add(UITools::createImage("heroUpGrade/ground", {.x = 10, .y = 60}));
  CardCommon& card = at.add(UITools::createCard({.x = 368, .y = 72, .scale = 0.9f}));
  ParticleEffectNew& particle = at.add(make<ParticleEffectNew>(ParticleType::HERO_LEVEL_20010));
  UpGradeInfoPanel& info = at.add(make<UpGradeInfoPanel>());
  BitmapButton& autoSelect = at.add(UITools::createBitmapButton("heroUpGrade/aotuBtn", {.x = 129, .y = 566}));
  BitmapButton& upGrade = at.add(UITools::createBitmapButton("heroUpGrade/upLevBtn", {.x = 309, .y = 566}));
  BitmapButton& autoUpGrade = at.add(UITools::createBitmapButton("heroUpGrade/autoUpLevBtn", {.x = 489, .y = 566}));
  BitmapButton& infoBtn = at.add(UITools::createBitmapButton("heroUpGrade/infoBtn", {.x = 669, .y = 566}));
};

// A hero devours up to eight others, and so gains levels. Opened with him, or with nothing for the one it last showed.
class UpGradeView : public BaseWindow {
 public:
  UpGradeView();
  const char* kind() const override { return "UpGradeView"; }

 protected:
  void open() override;
  void clear() override;

 private:
  using Heroes = UpGradeDataManager::Heroes;
  void update();
  void updateSwallowArea(const Heroes& devoured);
  void updateInfo();
  void bagUpdate();
  void lock(bool busy);
  void upgradeSuccess(const Ref<GoodsItemVo>& before);
  void upgradeLose(const Ref<GoodsItemVo>& hero);

  void tapItem(const UpGradeHeroItem& item);
  void showInfo();
  void upGradeClick();
  void askForRare();
  void autoUpGradeClick();
  bool isAtMansionLevel();  // if so, the player is offered to raise that
  void swallow(const Heroes& devoured);

  UpGradeViewUi ui_{content()};
  std::array<UpGradeHeroItem*, UpGradeDataManager::MAX_SELECT_NUM> swallowItems_;  // left and right in turn, downwards
  Ref<GoodsItemVo> hero_;
  Heroes shown_;       // those in the places, or the plan for all levels at once
  bool busy_ = false;  // from the request until its answer has been shown
  Tween devouring_;
};
