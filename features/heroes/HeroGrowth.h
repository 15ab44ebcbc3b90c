#pragma once
#include <string>

#include "game/goods/GoodsItemVo.h"

// The ways to raise a hero. Each has a window, which is opened with him; where that isn't there yet, no button leads to it.
namespace HeroGrowth {
enum Way { LEVEL, ADVANCE, TROOP, STAR, QUALITY };
bool isThere(Way way);
bool canOpen(Way way, const GoodsItemVo& hero);  // else the player is told what is missing
void open(Way way, const Ref<GoodsItemVo>& hero, const std::string& backWindow);
void openFromRoster(Way way);  // for the hero who is chosen there
}  // namespace HeroGrowth
