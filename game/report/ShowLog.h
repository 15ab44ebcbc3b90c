#pragma once
#include <string>

#include "runtime/core/Callback.h"

// The on-screen log of test builds; elsewhere nobody listens.
namespace Message {
inline Callback<const std::string&> log;
inline void showLog(const std::string& html) { log(html); }
void showFault(const std::string& text);  // in red, as it is
}  // namespace Message
