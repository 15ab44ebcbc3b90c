#pragma once
#include "sample/Catalogue.h"

// A window's title behind the emblem of the icon that opens it.
Draw headline(const Draw& emblem, const std::string& words);
constexpr int headlineWidth(int characters) { return 60 + 33 * characters; }
