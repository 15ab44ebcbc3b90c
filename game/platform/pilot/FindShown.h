#pragma once
#include "runtime/display/Stage.h"

// What a player would point at: the topmost visible thing with this text, else with a text that contains it, else of this name.
// What is scrolled out of its list isn't there.
DisplayObject* findShown(const Sprite& root, const std::string& what);
Rect shownPart(const DisplayObject& object);  // on the stage: what no clip cuts off
