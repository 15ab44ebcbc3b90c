#pragma once
#include "game/goods/GoodsItemVo.h"
#include "runtime/text/Html.h"

// What a tip says of an item beyond its table row.
namespace TipsTexts {
std::vector<std::string> attributes(const GoodsItemVo& item);  // "攻击 : 120", without those that it lacks
std::vector<std::string> polish(const GoodsItemVo& item);      // the last result first
Html bonds(const GoodsItemVo& item);                           // empty when it has none
std::string title(const GoodsItemVo& item);                    // its name with refine level and stars
std::string kind(const GoodsItemVo& item);                     // "类型: 武器", or the troops of a hero
}  // namespace TipsTexts
