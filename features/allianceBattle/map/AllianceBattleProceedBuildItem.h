#pragma once
#include "features/allianceBattle/AllianceBattleData.h"
#include "game/effects/EffectMark.h"
#include "game/ui/NumberLabel.h"

// A stratagem that works in a city, and how often it was used there.
class AllianceBattleBuffItem : public Sprite {
 public:
  static constexpr float width = 26;
  void update(const U13003Buff& buff);

 private:
  Image& sign_ = add(UITools::createImage(""));
  NumberLabel& count_ = add(UITools::createNumber("common/number/g", {.x = 17, .y = 13, .scale = 0.6f}));
};

// A city on the war's map. It is made once and shows whatever is told of it.
class AllianceBattleProceedBuildItem : public Sprite {
 public:
  static constexpr Point size{154, 113};
  explicit AllianceBattleProceedBuildItem(const AllianceBattleCityConfig& city);
  void update(const AllianceBattleBuildVo& city);

  Action<> onTap;
  const char* kind() const override { return "AllianceBattleProceedBuildItem"; }

 private:
  void fall();
  void showState(const AllianceBattleBuildVo& city);
  void showBuffs(const std::vector<U13003Buff>& buffs);

  const Ref<Sprite> content_ = make<Sprite>();
  Image& build_;
  Image& siege_ = content_->add(UITools::createImage("allianceBattleProceed/arrow"));
  Scale9Image& plate_ =
      content_->add(UITools::createScale9Image("allianceBattleProceed/nameBg", {.x = 14, .y = 68, .w = 126, .h = 45}));
  GameText& name_ = content_->add(UITools::createTxt("", {.x = 17, .y = 69, .w = 120, .h = 43}, Style::note.middle().level()));
  Sprite& buffs_ = content_->add(make<Sprite>());
  Image& state_ = content_->add(UITools::createImage(""));
  Image& attk_ = content_->add(UITools::createImage("allianceBattleProceed/attkIcon"));
  EffectMark& blades_ = content_->add(make<EffectMark>("through_attack", 70));
  Tween bounce_;
  uint32_t holder_ = 0;  // as it was last shown
};
