#pragma once
#include "features/ladder/Ladder.h"
#include "game/card/HeadImage.h"
#include "game/effects/EffectMark.h"
#include "game/ui/UITools.h"
#include "runtime/motion/Tween.h"

// One gate on the map: its general, and how the run stands to him.
class ThroughStepItem : public Sprite {
 public:
  ThroughStepItem();
  void show(const Ladder& ladder, const GateRow& gate);
  int gate() const { return gate_; }
  Rect area() const override { return {0, 0, 128, 133}; }
  const char* kind() const override { return "ThroughStepItem"; }

 private:
  int gate_ = 0;
  Image& lit_ = add(UITools::createImage("through/selected_image"));
  HeadImage& head_ = add(make<HeadImage>());
  Image& badge_ = add(make<Image>());
  Image& mark_ = add(make<Image>());
  GameText& number_ = add(UITools::createTxt("", {.x = 24, .y = 97, .w = 80, .h = 30}, Style::name.middle().brush().level()));
  Tween pulse_;
  EffectMark& swept_ = add(make<EffectMark>("through_attack", 25));
};

// The gates along a path that climbs without end: a picture of five places repeats itself. Four gates show at a time.
class ThroughStepView : public Sprite {
 public:
  static constexpr float width = 760, height = 600;
  explicit ThroughStepView(const Ladder& ladder);
  void update(bool settled);  // glides when the run has gone on by one gate
  const char* kind() const override { return "ThroughStepView"; }

 private:
  float scrollOf(int gate) const;
  void scrollTo(double up);
  void showGates();

  const Ladder& ladder_;
  Sprite& layer_ = add(make<Sprite>());
  Image* tiles_[2] = {&layer_.add(UITools::createImage("through/map")), &layer_.add(UITools::createImage("through/map"))};
  std::vector<Ref<ThroughStepItem>> items_;
  Tween glide_;
  int shown_ = 0;
};
