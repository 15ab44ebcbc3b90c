#pragma once
#include "standin/Feature.h"

namespace standin::features {
#define FEATURE(name) void name();
#include "standin/Features.inc"
#undef FEATURE
}  // namespace standin::features
