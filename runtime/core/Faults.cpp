#include "runtime/core/Faults.h"

#include <bit>

namespace {
std::optional<std::string> latest;

// The first time, the second, the fourth, the eighth: one that comes with every frame would bury all others.
bool isNews(const std::string& fault) {
  constexpr size_t most = 200;  // what comes after so many different ones counts as one
  static std::map<std::string, unsigned> times;
  const bool counted = times.size() < most || times.contains(fault);
  return std::has_single_bit(++times[counted ? fault : ""]);
}
}  // namespace

void Faults::tell(const std::string& fault) {
  latest = fault;
  if (isNews(fault)) heard(fault);
}

std::optional<std::string> Faults::take() { return std::exchange(latest, std::nullopt); }
