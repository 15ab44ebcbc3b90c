#pragma once
#include <string>
#include <string_view>

// One line a call: on standard error, or in a file once there is one; then only warnings are on standard error too. `once` keeps
// a fault that repeats every frame to a single line.
namespace Log {
void keepIn(const std::string& file);  // it begins anew
void info(std::string_view text);
void warn(std::string_view text);
void once(std::string_view text);
}  // namespace Log
