#pragma once
#include "runtime/display/Stage.h"

// What a player would point at: the topmost visible thing with this text, else with a text that contains it, else of this name.
DisplayObject* findShown(const Sprite& root, const std::string& what);
