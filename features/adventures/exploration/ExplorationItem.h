#pragma once
#include "features/adventures/exploration/Exploration.h"
#include "game/card/HeadImage.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/ui/Countdown.h"
#include "game/ui/ListRender.h"

// Who waits in a cleft of the rock, and below it his name. Shown without a row, nobody does.
class ExplorationFace : public Sprite {
 public:
  static constexpr float width = 137;
  void show(const ExplorationInfo* row);

 private:
  HeadImage& portrait_ = add(make<HeadImage>());
  GameText& name_ = add(UITools::createTxt("", {.y = 293, .w = width, .h = 42}, Style::title.sized(26).middle()));
};

class ExplorationItem : public ListRender {
 public:
  static constexpr Point size{ExplorationFace::width, 400};
  ExplorationItem() { showEffect = true; }
  void playTween(Callback<> complete);  // it has just been found

 protected:
  void update() override;

 private:
  ExplorationFace& face_ = add(make<ExplorationFace>());
  Countdown& time_ =
      add(UITools::createCountdown("{0}", {.y = 353, .w = size.x, .h = 36}, Style::body.sized(25).middle().in(0x006600)));
  Ref<ParticleEffectNew> light_;
};
