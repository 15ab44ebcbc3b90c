#pragma once
#include "game/effects/BmpMovieClip.h"

// Steps every clip given to it, once a frame while the client is in the foreground. A clip that dies leaves by itself.
namespace AnimationPlayer {
void add(BmpMovieClip& clip);
void remove(BmpMovieClip& clip);
}  // namespace AnimationPlayer
