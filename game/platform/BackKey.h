#pragma once
#include <SDL.h>

// The phone's back key; a desktop has Escape for it.
inline bool isBackKey(const SDL_Event& event) {
  return event.type == SDL_KEYDOWN && (event.key.keysym.sym == SDLK_AC_BACK || event.key.keysym.sym == SDLK_ESCAPE);
}
