#pragma once
#include <string_view>

#include "runtime/display/Sprite.h"

namespace UITools {
// A spoken message for another feature's row: a tap plays it or ends it.
Ref<Sprite> createVoice(std::string_view msg);
}  // namespace UITools
