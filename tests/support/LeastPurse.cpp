#include "tests/support/LeastPurse.h"

#include <algorithm>
#include <ranges>
#include <span>

namespace {
struct Search {
  const Holdings& all;
  const std::set<Amount>& likely;
  const std::function<bool(const Holdings&)>& isEnough;
  Holdings least = {};

  bool enough(int type, Amount amount) const {
    Holdings held = all;
    held[type] = amount;
    return isEnough(held);
  }
  void among(std::span<const int> types) {
    Holdings without = all;
    for (const int type : types) without[type] = 0;
    if (isEnough(without)) return;
    if (types.size() == 1) return void(least[types[0]] = leastOf(types[0]));
    const size_t half = types.size() / 2;
    among(types.first(half)), among(types.subspan(half));
  }
  Amount leastOf(int type) const {
    Amount little = 0, much = all.at(type);
    std::vector<Amount> between;
    std::ranges::copy_if(likely, std::back_inserter(between), [&](Amount one) { return one > little && one < much; });
    const auto first = std::ranges::partition_point(between, [&](Amount one) { return !enough(type, one); });
    if (first != between.begin()) little = *std::prev(first);
    if (first != between.end()) much = *first;
    for (Amount next = much - 1; much - little > 1; next = (little + much) / 2) (enough(type, next) ? much : little) = next;
    return much;
  }
};
}  // namespace

Holdings leastPurse(const Holdings& all, const std::set<Amount>& likely, const std::function<bool(const Holdings&)>& isEnough) {
  Search search{all, likely, isEnough};
  std::vector<int> types;
  for (const auto& [type, amount] : all)
    if (amount > 0) types.push_back(type);
  if (!types.empty()) search.among(types);
  return search.least;
}
