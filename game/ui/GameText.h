#pragma once
#include "runtime/text/TextField.h"

using GameText = TextField;                                              // a label, plain or html
inline constexpr TextEdge onPictures{.outline = 1.5f, .rgb = 0x1A0F0A};  // keeps it readable on whatever lies below
