/*
 * Compares two names piece by piece, where a run of digits counts as one number and anything else
 * as single characters.
 */
#pragma once
#include <algorithm>
#include <string_view>

// Names in the order people expect: "run_2" before "run_10".
inline bool inNaturalOrder(std::string_view a, std::string_view b) {
  const auto isDigit = [](char c) { return c >= '0' && c <= '9'; };
  const auto takeNumber = [&](std::string_view& text) {
    text.remove_prefix(std::min(text.find_first_not_of('0'), text.size()));
    const auto end = std::ranges::find_if_not(text, isDigit);
    const std::string_view number(text.begin(), end);
    text.remove_prefix(number.size());
    return number;
  };
  std::string_view x = a, y = b;
  while (!x.empty() && !y.empty()) {
    if (isDigit(x[0]) && isDigit(y[0])) {
      const std::string_view m = takeNumber(x), n = takeNumber(y);
      // Without leading zeros the longer number is the larger, so none can overflow: "2" has fewer
      // digits than "10".
      if (m != n) return m.size() != n.size() ? m.size() < n.size() : m < n;
    } else if (x[0] != y[0]) {
      return x[0] < y[0];
    } else {
      x.remove_prefix(1), y.remove_prefix(1);
    }
  }
  // "a01" and "a1" tie until here; plain comparison then puts "a01" first.
  return x.size() != y.size() ? x.size() < y.size() : a < b;
}
