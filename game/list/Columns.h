#pragma once
#include <span>

#include "game/ui/UITools.h"

// A column of a list. The heading and the cells take their places from it.
//   static constexpr Column columns[] = {{"名次", 4, 80}, {"等级", 266, 90, Style::body.middle().brush()}};
//   GameText& level_ = cell(columnOf(columns, "等级"));
//   add(UITools::createHeads(LevelItem::columns, RankingUi::heads));
struct Column {
  std::string_view head;  // empty: it has none
  float x = 0, w = 0;     // within the row
  LabelStyle style = Style::body.middle();
  const char* icon = nullptr;  // before the text
  static constexpr float iconWidth = 44;
};

template <size_t count>
consteval Column columnOf(const Column (&columns)[count], std::string_view head) {
  for (const Column& column : columns)
    if (column.head == head) return column;
  throw "the list has no such column";
}

namespace UITools {
// On a ribbon as wide as the list below it.
Ref<Sprite> createHeads(std::span<const Column> columns, const Box& ribbon, std::string_view picture);
}  // namespace UITools

// What a ranking has around its list, in a window with tabs: the strip that names its columns, and the one about the player.
namespace RankingUi {
inline constexpr Box heads{.x = 24, .y = 114, .w = 908, .h = 38};
inline constexpr Box list{.x = 24, .y = 156, .w = 908, .h = 406}, longList{.x = 24, .y = 156, .w = 908, .h = 466};
void addOwnStrip(Sprite& at);
GameText& addOwn(Sprite& at, float x, float width);
}  // namespace RankingUi
