#pragma once
#include <string>

#include "runtime/core/Callback.h"

// What the player is told in passing.
namespace Message {
void show(std::string_view html, int ret = 0);  // a toast: red for a failure (ret 0), blue for a success (1)
void showSystem(std::string_view text);         // a notice that runs three times across the top; may hold brace groups

// The on-screen log of test builds; elsewhere nobody listens.
inline Callback<const std::string&> log;
inline void showLog(const std::string& html) { log(html); }
}  // namespace Message
