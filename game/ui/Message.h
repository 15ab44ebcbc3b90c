#pragma once
#include <string_view>

// Toasts: red for a failure (ret 0), blue for a success (ret 1).
namespace Message {
void show(std::string_view text, int ret = 0);
}  // namespace Message
