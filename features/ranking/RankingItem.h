#pragma once
#include "game/card/PlayerItem.h"

// A row of any ranking: how far it has moved since the day before, and its columns.
class RankingItem : public PlayerItem {
 public:
  static constexpr Point size{906, 66};

 protected:
  explicit RankingItem(const Box& name) : PlayerItem(size, {.accent = Accent::ranks, .name = name, .choosesFirst = true}) {}
  GameText& column(float x, float width, const LabelStyle& style);
  void reDrawRank(uint32_t last, uint32_t current);  // last 0: it is new here

 private:
  Image& point_ = add(UITools::createImage("", {.x = 84, .y = 12}));
  GameText& places_ =
      add(UITools::createTxt("", {.x = 76, .y = 34, .w = 38, .h = 24}, Style::note.middle().in(ColorUtils::GREEN)));
};

// The strip above a list that names its columns, and the one below it about the player himself.
namespace RankingUi {
inline constexpr Box list{.x = 24, .y = 156, .w = 908, .h = 406}, longList{.x = 24, .y = 156, .w = 908, .h = 466};
void addBanner(Sprite& at);
void addHead(Sprite& at, const char* words, float x, float width);  // over a column
void addOwnStrip(Sprite& at);
GameText& addOwn(Sprite& at, float x, float width);
}  // namespace RankingUi
