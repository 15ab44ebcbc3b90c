/*
 * Declares the button that stands for a stage on a map. MatchItemUi builds the fixed set of
 * pictures and texts on the button's face, and MatchItem fills, shows or hides them for the stage
 * it is given. The same item can be given one stage after another through update().
 */
#pragma once
#include "features/match/MatchDataManager.h"
#include "game/card/HeadImage.h"
#include "game/card/StarRow.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/ui/UITools.h"

// Each initializer adds its child to the face, so the order of declaration is also the order of
// stacking: the portrait and ring lie under the frame, the signs over it.
struct MatchItemUi {
  static constexpr Point middle{70, 70};  // of the frame

  Sprite& at;
  HeadImage& head = at.add(make<HeadImage>());
  Image& ring = at.add(UITools::createImage("match/selected_image"));
  Image& frame = at.add(UITools::createImage("match/common_bg"));
  Image& picture = at.add(UITools::createImage(""));
  Image& underway = at.add(UITools::createImage("match/underway", {.x = 98, .y = -4}));
  Image& passed = at.add(UITools::createImage("match/break", {.x = 98, .y = -4}));

  Sprite& info = at.add(make<Sprite>());  // under the frame
  Image& strip = info.add(UITools::createImage("match/step_name_info"));
  GameText& name = info.add(UITools::createTxt("", {.x = 8, .y = 4, .w = 144, .h = 24}, Style::body.middle()));
  StarRow& stars = info.add(UITools::createStars("match/icon_star", "match/icon_gray_star", {10, 27}, {.pitch = 24}));
  Image& countIcon = info.add(UITools::createImage("match/fight_count", {.x = 88, .y = 28}));
  GameText& count = info.add(UITools::createTxt("", {.x = 110, .y = 28, .w = 44, .h = 22}, Style::note));

  explicit MatchItemUi(Sprite& at);
};

// A stage on its chapter's map.
class MatchItem : public BitmapButton {
 public:
  explicit MatchItem(const Ref<Sprite>& face = make<Sprite>());
  void update(const Ref<MatchStepVo>& step);  // null: there is none
  const Ref<MatchStepVo>& stepVo() const { return step_; }
  void setSelected(bool selected);                                                                     // its ring pulses
  // Fixed at 140 by 140, so neither the growing ring nor the strip below the frame changes it.
  Rect area() const override { return {0, 0, 2 * MatchItemUi::middle.x, 2 * MatchItemUi::middle.y}; }  // of its frame
  const char* kind() const override { return "MatchItem"; }

 private:
  void showFrame();
  void burst();
  void choose() const;

  MatchItemUi ui_;
  Ref<MatchStepVo> step_;
  // Doubles as the record of being selected: setSelected() asks whether it runs, and there is no
  // flag beside it.
  Tween pulse_;
};
