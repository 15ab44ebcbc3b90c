#pragma once
#include "sample/Catalogue.h"

// What the arsenals and barracks of city and alliance share.
UiPictures arsenalPictures(const std::string& atlas, const std::string& title, const Colour& accent);
UiPictures barracksPictures(const std::string& atlas, const std::string& title, const Colour& cloth);
Draw windowTitle(const std::string& words);  // of an alliance's window, behind its emblem
