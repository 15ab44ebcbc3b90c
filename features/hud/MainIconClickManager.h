#pragma once
#include "runtime/core/Callback.h"

// What a tap on an icon of the main screen does: it opens the window that the icon's row names, or what its feature has bound.
namespace MainIconClickManager {
void bind(int iconId, Callback<> action);
bool hasAction(int iconId);  // false while the feature isn't there
void onClickHandler(int iconId);
}  // namespace MainIconClickManager
