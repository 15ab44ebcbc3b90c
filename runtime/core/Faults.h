#pragma once
#include <exception>

#include "runtime/core/Callback.h"

// What fails in one of several steps is told here, and costs the others nothing.
namespace Faults {
inline Callback<const std::string&> heard;  // the same one, however often it comes, a few times only
void tell(const std::string& fault);
std::optional<std::string> take();  // the last since it was asked for: roads and tests end with it

void guarded(const auto& step) {
  try {
    step();
  } catch (const std::exception& error) {
    tell(error.what());
  }
}
}  // namespace Faults
