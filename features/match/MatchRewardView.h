/*
 * Declares the star bar at the foot of the map and its chests. MatchRewardViewUi holds the bar and
 * the tips beside it, MatchRewardView adds the chests and passes each its state, and MatchBoxItem
 * draws one chest and reacts to taps.
 */
#pragma once
#include <algorithm>

#include "features/match/MatchRewardDataManager.h"
#include "game/core/GameManager.h"
#include "game/effects/EffectMark.h"
#include "game/ui/ProgressBar.h"

// A chest over the star bar. One that can be opened gleams.
class MatchBoxItem : public BitmapButton {
 public:
  explicit MatchBoxItem(const Ref<Sprite>& face = make<Sprite>());
  void update(const MatchBoxVo& box, int star);  // and the stars that the chapter has
  void stopAnime() { gleam_.show(false); }
  const char* kind() const override { return "MatchBoxItem"; }

 private:
  void open();

  Image& arrow_;
  Image& chest_;
  EffectMark& gleam_;
  // The chest as of the last update(). open() goes by this copy, so it has to be refreshed when
  // the record of emptied chests changes.
  MatchBoxVo box_;
};

struct MatchRewardViewUi {
  static constexpr float BAR_X = 180, BAR_Y = 50, height = 78;

  Sprite& at;
  // Leaves 180 to the left of the bar for the tips and 40 to the right: in a view 1000 wide it
  // runs from 180 to 960.
  const float width = GameManager::viewRect.w, barWidth = width - 220;
  const float top = GameManager::viewRect.h < 600 ? 14 : 0;  // where each line of the map counts
  // Its lower edge stays at 76 whatever top is.
  Scale9Image& ground = at.add(UITools::createScale9Image("match/box_bg", {.x = 3, .y = top, .w = width - 6, .h = 76 - top}));
  ProgressBar& starBar = at.add(UITools::createBar(UITools::createScale9Image("match/bar_bg", {.w = barWidth}),
                                                   UITools::createScale9Image("common/window/bar"), {.x = BAR_X, .y = BAR_Y},
                                                   {.left = 4, .top = 4, .right = 4, .speed = 600}));
  // Shares its corner with successGetRewardTip; updateReward() shows exactly one of the two.
  Sprite& getRewardTip = at.add(make<Sprite>());
  Image& tip = getRewardTip.add(UITools::createImage("match/step_image_2", {.x = 14, .y = std::max(10.f, top)}));
  Image& star = getRewardTip.add(UITools::createImage("match/icon_large_star", {.x = 46, .y = 32}));
  GameText& starNum =
      getRewardTip.add(UITools::createTxt("", {.x = 94, .y = 38, .w = 50, .h = 34}, Style::title.in(ColorUtils::YELLOW)));
  GameText& successGetRewardTip = at.add(UITools::createTxt("已完美通关\n请及时领取奖励", {.x = 14, .y = 14, .w = 152, .h = 52},
                                                            Style::body.middle().in(ColorUtils::YELLOW)));
};

// The stars of the chapter in focus, and the chests that they open.
class MatchRewardView : public Sprite {
 public:
  MatchRewardView();
  void updateReward(int chapterId);
  void stopAnime();

 private:
  MatchRewardViewUi ui_{*this};
  // Filled once by the constructor, the fewest stars first, and never reordered, since
  // updateReward() matches chests by index.
  std::vector<Ref<MatchBoxItem>> boxes_;
};
