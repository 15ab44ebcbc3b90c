#include "features/ranking/RankingItem.h"

void RankingItem::reDrawRank(uint32_t last, uint32_t current) {
  const bool fell = last && last < current, stays = last == current;
  UITools::setTexture(point_, stays ? "ranking/pointNoChange" : fell ? "ranking/pointDown" : "ranking/pointUp");
  point_.moveTo(84, !last || stays ? 22 : 12);  // alone, or above its number
  places_.setText(!last || stays ? "" : std::to_string(fell ? current - last : last - current));
}
