#pragma once
#include <string_view>

// One line a call on standard error. `once` keeps a fault that repeats every frame to a single line.
namespace Log {
void info(std::string_view text);
void warn(std::string_view text);
void once(std::string_view text);
}  // namespace Log
