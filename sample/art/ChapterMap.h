#pragma once
#include "sample/art/Canvas.h"

// The campaign's ground: two maps that take turns, so that each goes on where the other ends.
void chapterMap(Canvas& to, int which);  // 0: the northern plain, 1: the land of rivers
