#pragma once
#include <string>
#include <unordered_map>
#include <vector>

#include "runtime/display/Sprite.h"

// What a player sees there, from back to front, without places: the pictures by name, a line for each text with its colours, and
// "(grey)" before what is grey.
std::vector<std::string> describe(const DisplayObject& shown);

using PictureNames = std::unordered_map<const Texture*, std::string>;
PictureNames namesOfPictures();  // that are loaded
