#pragma once
#include <functional>

#include "runtime/core/Callback.h"

// Reading and decoding files beside the main thread, one piece after another.
namespace Loading {
// `work` must not throw, and touch neither Objects nor the GPU. `done` follows in a later turn of the loop, in the same order;
// with the clock held, the next turn brings all there is.
void run(std::function<void()> work, Callback<> done);
}  // namespace Loading
