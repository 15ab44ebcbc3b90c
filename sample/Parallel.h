#pragma once
#include <functional>

// Spreads the jobs over all cores; the first failure ends them all.
void inParallel(size_t count, const std::function<void(size_t)>& job);
