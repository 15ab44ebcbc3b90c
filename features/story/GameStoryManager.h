#pragma once
#include "runtime/core/Callback.h"

// Short scenes over the whole screen, from the story tables. A new one takes the place of the one that plays, whose end is then
// told to nobody.
namespace GameStoryManager {
void play(int storyEffect, Callback<> end = {});
void clear();
}  // namespace GameStoryManager
