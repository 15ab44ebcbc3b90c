#pragma once
#include "game/ui/UITools.h"

// What a ranking has around its list, in a window with tabs: the strip that names its columns, and the one about the player.
namespace RankingUi {
inline constexpr Box list{.x = 24, .y = 156, .w = 908, .h = 406}, longList{.x = 24, .y = 156, .w = 908, .h = 466};
void addBanner(Sprite& at, std::string_view ribbon);
void addHead(Sprite& at, const char* words, float x, float width);  // over a column
void addOwnStrip(Sprite& at);
GameText& addOwn(Sprite& at, float x, float width);
}  // namespace RankingUi
