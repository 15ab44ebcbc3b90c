#pragma once
#include "game/ui/SpriteButton.h"

// Greys what a row shows, but for its buttons and the parts named.
void greyParts(const Sprite& row, bool grey, std::initializer_list<const DisplayObject*> but);
