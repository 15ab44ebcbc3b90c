#pragma once
#include "game/core/StringTool.h"
#include "runtime/core/Callback.h"

// The on-screen log of test builds. Elsewhere nobody listens, and lines with values aren't even put together.
namespace Message {
inline Callback<const std::string&> log;
inline void showLog(const std::string& html) { log(html); }
void showLog(std::string_view text, const auto& first, const auto&... values) {
  if (log) log(StringTool::changeTxt(text, first, values...));
}
void showFault(const std::string& text);      // in red, as it is
void logEverywhere(const std::string& text);  // in the device's log too
}  // namespace Message
