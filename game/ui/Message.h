#pragma once
#include <string_view>

#include "game/report/ShowLog.h"

// What the player is told in passing.
namespace Message {
void show(std::string_view html, int ret = 0);  // a toast: red for a failure (ret 0), blue for a success (1)
void showSystem(std::string_view text);         // a notice that runs three times across the top; may hold brace groups
}  // namespace Message
