/*
 * Keeps callbacks by code and runs them at each question, so the answer is as of now. Binding a
 * code again replaces its callback.
 */
#include "game/window/Unfinished.h"

#include <algorithm>
#include <map>

namespace {
std::map<int, std::function<Amount()>> counts;
std::map<int, std::function<bool()>> promises;
}  // namespace

void Unfinished::bind(int code, std::function<Amount()> left) { counts[code] = std::move(left); }
Amount Unfinished::left(int code) {
  const auto count = counts.find(code);
  // A count below zero, such as -2, is told as 0.
  return count == counts.end() ? 0 : std::max<Amount>(0, count->second());
}

void Unfinished::bindTomorrow(int code, std::function<bool()> more) { promises[code] = std::move(more); }
bool Unfinished::hasTomorrow(int code) {
  const auto promise = promises.find(code);
  return promise != promises.end() && promise->second();
}
