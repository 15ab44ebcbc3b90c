#pragma once
#include <algorithm>

#include "game/core/GameManager.h"

// How the logical screen compares with those that layouts are drawn for.
namespace ScreenType {
inline float W_1138() { return GameManager::viewRect.w / 1138; }
inline float H_640() { return GameManager::viewRect.h / 640; }
inline float H_768() { return GameManager::viewRect.h / 768; }
inline float scale_1138_768() { return std::max(W_1138(), H_768()); }
inline float scale_1138_640() { return std::max(W_1138(), H_640()); }
}  // namespace ScreenType
