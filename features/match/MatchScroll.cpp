/*
 * Works out which chapter stands in each place of the map strip, where each place lies, and where
 * a drag comes to rest, from the arguments alone.
 */
#include "features/match/MatchScroll.h"

#include <cmath>

#include "game/tables/Campaign.h"
#include "game/tables/MatchItemRule.h"

std::array<int, MatchScroll::slots> MatchScroll::getChapterList(int chapterId, int lastChapter) {
  std::array<int, slots> list{};
  for (int slot = 0; slot < slots; ++slot) {
    const int chapter = chapterId + slot - focus;
    const bool isNeighbour = std::abs(slot - focus) <= 1 && chapter > 0 && (slot <= focus || chapterId != lastChapter);
    // Chapter 1 of 3 gives {-2, -2, 1, 2, -1}: places at or below zero count as even.
    list[slot] = isNeighbour ? chapter : chapter > 0 && chapter % 2 ? -1 : -2;
  }
  return list;
}

float MatchScroll::slotX(int slot, int chapterId) {
  // Chapter 1 starts at 0; any later one starts one map's width in, behind its predecessor.
  return MatchItemRule::mapSize.x * static_cast<float>(slot - (chapterId <= 1 ? focus : focus - 1));
}

float MatchScroll::getCurrentChapterX(float x, float screenWidth) {
  constexpr float page = MatchItemRule::mapSize.x;
  const float next = (std::floor(x / page) + 1) * page, shown = next - x;
  // With the next edge 100 into a screen of 400 the view goes on to that edge; at 300 it goes back
  // until the edge meets the right side.
  if (screenWidth > page || shown >= screenWidth || shown == screenWidth / 2) return x;
  return shown < screenWidth / 2 ? next : std::round(next - screenWidth);
}
