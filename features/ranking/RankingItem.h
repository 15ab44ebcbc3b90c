#pragma once
#include "game/list/PlayerItem.h"

// A row of any ranking: how far it has moved since the day before, and its columns.
class RankingItem : public PlayerItem {
 public:
  static constexpr Point size{906, 66};

 protected:
  explicit RankingItem(const Column& name)
      : PlayerItem(size, {.chosen = "ranking/bg_seleted", .laurel = "ranking/num{0}Bg", .name = name, .choosesFirst = true}) {}
  void reDrawRank(uint32_t last, uint32_t current);  // last 0: it is new here

 private:
  Image& point_ = add(UITools::createImage("", {.x = 84, .y = 12}));
  GameText& places_ =
      add(UITools::createTxt("", {.x = 76, .y = 34, .w = 38, .h = 24}, Style::note.middle().in(ColorUtils::GREEN)));
};
