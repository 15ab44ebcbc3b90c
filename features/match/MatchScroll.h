#pragma once
#include <array>

// How the chapters' maps lie side by side: the chapter in focus with its neighbours, and beyond both ends ground without stages.
namespace MatchScroll {
inline constexpr int slots = 5, focus = 2;  // where the chapter in focus stands

// The chapters of the places from left to right. Below 0 it is only ground, -1 that of an odd chapter and -2 that of an even one.
std::array<int, slots> getChapterList(int chapterId, int lastChapter);
float slotX(int slot, int chapterId);

// Where the map comes to rest after a drag that has left it at `x`: no two chapters share the screen for long.
float getCurrentChapterX(float x, float screenWidth);
}  // namespace MatchScroll
